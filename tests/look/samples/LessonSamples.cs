namespace Ondrel.Look;

/// <summary>The lessons at their beginning. A click goes on, and so does <c>--bot</c>.</summary>
internal static class LessonSamples
{
    [Sample]
    public static void Tutorial()
    {
        SaveSystem.Instance.PlayedTutorial.Delete();
        World.Current.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
    }

    /// <summary>The same, entered with keys or a pad.</summary>
    [Sample]
    public static void PadTutorial()
    {
        Tutorial();
        World.Current.Step(2);
        InputManager.Instance.ChangeToKeyboardOrJoystick();
    }

    [Sample]
    public static void SentinelLesson() => NodeVisit.Begin("SentinelShop");

    [Sample]
    public static void ChapterLesson() => NodeVisit.Begin("BalancedChest", area: 1);
}
