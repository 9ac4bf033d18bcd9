/*
 * Fills two boxes once, in Start: Effects with an icon for each effect that has a sprite, and
 * Actions with a die face for each battle action that passes IsListed. Both are set up with the
 * same ShownAmount, and no owner or die stands behind them.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The icon of every effect and of every action, to read all their tooltips.</summary>
public sealed class EffectsAndActionsDescriptionDebug : Component
{
    private const int ShownAmount = 5;

    /// <summary>The cells in which the effects stand.</summary>
    public Box Effects { get; set; } = null!;

    public Box Actions { get; set; } = null!;

    protected override void Start()
    {
        foreach (var effect in World.Assets.All<Effect>().Where(static effect => effect.EffectSprite is not null))
            UnitTemplates.EffectInstance.Create(Effects.Object).Get<EffectInstance>()!.Initialize(effect, ShownAmount, effectOwner: null!);
        foreach (var action in BattleActionsList.Instance.BattleActions.Where(IsListed))
        {
            var face = DiceFaceInstance2D.Template.Create(Actions.Object).Get<DiceFaceInstance2D>()!;
            face.Initialize(dice: null, new(action.Name, ShownAmount, action), CompendiumItemState.Discovered);
            // The forge face is switched off only after Initialize has set the face up.
            face.ForgeDiceFace.Object.SetActive(false);
        }
    }

    /// <summary>
    /// A pattern on a nested member fails on null, so an action without base data is left out too,
    /// and no error is thrown.
    /// </summary>
    private static bool IsListed(BattleAction action) =>
        action is { DontShowOnDebugList: false, BaseBattleActionData.DontShowOnDebugList: false, BattleActionSprite: not null };
}
