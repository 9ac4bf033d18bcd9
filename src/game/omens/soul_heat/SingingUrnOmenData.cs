/*
 * Turns lost chanting into purification, in proportion to the points lost. OnChantingLost pops up
 * at once and lets the purification follow some frames later. The description uses the same
 * multiplication through DescribeEcho, so text and effect agree.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A song that ends rings on: it purifies for each point of chanting that is lost.</summary>
public sealed class SingingUrnOmenData : OnStartOfBattleOmenData
{
    private const int FramesBeforeEcho = 2;

    public OmenLogicActionFace PurificationOmenLogicActionFace { get; init; } = null!;

    private ActionFace Echo => PurificationOmenLogicActionFace.ActionFace;

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.SingingUrnOmenAction, OnChantingLost);
    }

    public override string OmenConvertedDescription()
    {
        var chanting = ChantingAction.ChantingEffect;
        var forEach = Texts.GetLocalizedForEachFormatted(DescribeEcho(1), Texts.Format("EffectYouHave", chanting.GetEffectName()));
        var text = Lines(Texts.Format(OmenIDDescription, forEach.LowercaseFirst()), GetStartOfBattleFormatedDescription());
        // Outside a battle there are no player effects to read, so the preview line is left out.
        if (BattleHandler.InstanceOrNull?.PlayerEffects is not { } player)
            return text;
        var now = DescribeEcho(player.IsEffectActiveGetAmount(chanting)).UppercaseFirst();
        return Lines(text, Texts.Format("PreviewDescription", LanguagesIndexes.RemoveLastIfDotOrComma(now)));
    }

    /// <summary>
    /// Chanting of 4 with an ActionValue of 3 is described as 12.
    /// </summary>
    private string DescribeEcho(int chanting) => Echo.BattleAction!.GetActionDescription(chanting * Echo.ActionValue);

    private void OnChantingLost(int amount)
    {
        PopUp();
        // The lost amount is captured now, while Echo.ActionValue is read when the delayed
        // callback runs.
        RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeEcho, () =>
            PurificationOmenLogicActionFace.OmenLogic.ActivateOmen(battleAction: null, amount * Echo.ActionValue)
        );
    }
}
