/*
 * Raises the purification of the player's virtues by putting a modifier on the runes panel.
 * Initialize only schedules Apply, which either lets an active Empower pass the bonus on or adds
 * the song's own modifier. Removal, also at the end of battle, takes the modifiers of that kind
 * off the runes again.
 */
namespace Ondrel;

/// <summary>The player's virtues purify more, and gain from Empower as dice do.</summary>
public sealed class ReefSongEffect : Effect
{
    private const int FramesBeforeApplying = 3;

    public EmpowerEffect PurifyEmpowerEffect { get; init; } = null!;

    public int IncreaseVirtuesPurificationAmount { get; init; }

    private BattleActionInteractionEnum Kind => PurifyEmpowerEffect.BattleActionInteractionEnum;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeApplying, () => Apply(owner.Effects));

    public void ToggleActionValueModifierOnRunes(ActionValueModifier modifier, RunesPanel runesPanel)
    {
        // Modifiers of another kind are ignored, so callers may pass one in without checking it
        // first.
        if (modifier.BattleActionInteractionEnum == Kind)
            runesPanel.ToggleActionValueModifierVizuvodad(modifier);
    }

    public override void RemoveEffect(int effectAmount, SceneObject owner)
    {
        base.RemoveEffect(effectAmount, owner);
        owner.Get<PlayerEffects>()?.RemoveActionValueModifierFromRunes(Kind);
    }

    public override void OnRemoveEffectEndOfBattle(int effectAmount, SceneObject owner) => RemoveEffect(effectAmount, owner);

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) =>
        Describe(IncreaseVirtuesPurificationAmount, InText(amount));

    /// <summary>Empower passes its own amount on to the virtues together with the song's.</summary>
    private void Apply(UnitEffects effects)
    {
        // The effect may have been removed during the frames of waiting, and a late modifier would
        // then stay on the runes.
        if (!effects.IsEffectActive(this))
            return;
        // The song's amount is added separately only if Empower did not pass it on, or it would
        // count twice.
        var wasPassedOn = effects.IsEffectActiveWithActivation(PurifyEmpowerEffect);
        if (!wasPassedOn)
            ToggleActionValueModifierOnRunes(new(IncreaseVirtuesPurificationAmount, Kind), RunesPanelInitializer.Instance.RunesPanel);
    }
}
