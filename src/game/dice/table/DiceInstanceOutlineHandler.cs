using System.Collections;

namespace Ondrel;

/// <summary>The outline of a die: a soft silhouette behind it in the colour of its state, and a second one that lights up.</summary>
public sealed class DiceInstanceOutlineHandler : ActionInstanceOutlineHandler
{
    private Routine? fade,
        pulse;

    public SpriteRenderer Outline { get; set; } = null!;

    /// <summary>Adds its light to the outline.</summary>
    public SpriteRenderer Shine { get; set; } = null!;

    private DiceInstance Die => (DiceInstance)ActionInstance;

    private bool IsAimed => Die.DiceState == DiceState.Dragged;

    /// <summary>The die may be chosen by the action that is being cast.</summary>
    private bool IsChoice =>
        Die is { ActionEnabled: true, DiceState: not DiceState.OnBattleActionCastSpace }
        && BattleReferences.Instance.ChooseDiceAction is { } action
        && action.CheckCondition(Die);

    public override void ToggleOutline(bool toggle)
    {
        if (!Object.IsActive)
            return;
        var isOn = toggle && (Die.ActionEnabled || Die.DiceOwnerEnum != DiceOwnerEnum.COMPANION);
        if (isOn)
            ShowState();
        // Between two choices of the player its face stays as it was.
        if (isOn && GameStateManager.InstanceOrNull is { IsOnChooseActionState: true })
            Die.DiceVisuals.ToggleCompanionDice(!Die.IsUseless);
        Fade(isOn);
    }

    public override void PlayActionBrightnessAnimation()
    {
        if (Die.Discarding || IsAimed)
            return;
        Shake();
        ToggleOutline(toggle: true);
        pulse?.Stop();
        pulse = Run(Pulse());
    }

    /// <summary>The die was grabbed.</summary>
    public void SetTransitionOutlineLayer()
    {
        ShowState();
        Fade(on: true);
    }

    /// <summary>The die is set up and rolls: until it rests it has no state to tell.</summary>
    public void SetTransitionOutlineLayerNoColor() => Fade(on: false);

    /// <summary>A release would no longer cast it.</summary>
    public void UpdateTransitionOutlineLayer() => ShowState();

    /// <summary>A release would cast it here.</summary>
    public void OnSetTransitionOutlineLayerYellowHighlightColor()
    {
        if (BattleHandler.Instance.CurrentActionInstance == Die)
            Outline.Color = Outlines.Aimed.WithAlpha(Outline.Alpha);
    }

    /// <summary>Dice are pooled within their scene, so they hear its states as long as they live.</summary>
    protected override void Wake()
    {
        base.Wake();
        if (GameStateManager.InstanceOrNull is not { } states)
            return;
        foreach (var logic in World.Assets.All<DiceActionLogic_ChooseDice>())
            Object.When(logic.OnChooseDiceState, () => OfferChoice(logic.OnlyDiceOf is null || logic.OnlyDiceOf == Die.DiceOwnerEnum));
        Object
            .When(states.ChooseDiceState.OnEndStateEvent, ShowUse)
            .When(states.ChoosePlayerDiceState.OnEndStateEvent, ShowUse)
            .When(states.ChooseEnemyDiceState.OnEndStateEvent, ShowUse)
            .When(states.ChooseActionState.OnStateChangeVoid, ShowUse);
    }

    /// <summary>A die may have been stored in the middle of a pulse.</summary>
    protected override void OnActivated() => Shine.SetAlpha(0);

    private void OfferChoice(bool isAsked)
    {
        if (IsAimed)
            return;
        if (isAsked && IsChoice)
        {
            Die.DiceVisuals.ToggleCompanionDice(true);
            PlayActionBrightnessAnimation();
        }
        else
            ToggleOutline(toggle: false);
    }

    private void ShowUse() =>
        ToggleOutline(
            Die.DiceOwnerEnum == DiceOwnerEnum.PLAYER
                || Die.DiceOwnerEnum == DiceOwnerEnum.COMPANION && Die.ActionEnabled && Die.GetDiceActionLogic() is not null
        );

    private void ShowState()
    {
        Outline.Color = (MustUse ? Outlines.MustUse : Outlines.Usable).WithAlpha(Outline.Alpha);
        Shine.Color = Outline.Color.WithAlpha(Shine.Alpha);
    }

    private void Fade(bool on)
    {
        fade?.Stop();
        fade = Run(Outline.FadeSprite(on ? 1 : 0, SecondsToFade));
    }

    private IEnumerator Pulse()
    {
        yield return Shine.FadeSprite(1, SecondsToLight);
        yield return Wait.Seconds(SecondsBright);
        yield return Shine.FadeSprite(0, SecondsToDim);
    }
}
