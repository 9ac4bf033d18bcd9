/*
 * Shows the waking scene over a battle, and two stages of the ending. The ending samples build on
 * each other: EndingPictures runs EndingTalk and skips on from there, and EndingTalk starts from
 * the goddess sample.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>Duzuv's waking and the ending. The intro is a scene of its own.</summary>
internal static class StorySamples
{
    [Sample(In = "BattleScene", After = 8)]
    public static void DuzuvWakes()
    {
        RewardChannels.Current.OnToggleUpperHUDFade.Raise(item: false);
        DuzuvScene.Template.Create();
    }

    [Sample]
    public static void EndingTalk()
    {
        GoddessSamples.GoddessTurnsPure();
        // The panel may not exist yet or may exist without offering its button. The pattern is
        // false in both cases, so stepping goes on.
        BattleSamples.StepUntil(static _ => PlayerLoseVictoryPanel.InstanceOrNull is { ContinueButton.IsOffered: true });
        PlayerLoseVictoryPanel.Instance.ContinueButtonPressed();
        BattleSamples.StepUntil(static _ => StoryTalkBot.Talk is not null);
    }

    [Sample]
    public static void EndingPictures()
    {
        EndingTalk();
        World.Current.Scenes.FindFirst<OndrelPurifiedCutsceneHandler>()!.SkipButtonPressed();
    }
}
