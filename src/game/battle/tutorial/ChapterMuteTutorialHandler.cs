namespace Ondrel;

/// <summary>The lesson that some dice are not found in every chapter. It has no words yet, and is over at once.</summary>
public sealed class ChapterMuteTutorialHandler : Component
{
    public static Template Template { get; } =
        new(nameof(ChapterMuteTutorialHandler), static thing => thing.Add<ChapterMuteTutorialHandler>());

    public void Initialize(DiceRewardPanel diceRewardPanel)
    {
        SaveSystem.Instance.SaveChapterMuteTutorialShowed(true);
        InputManager.Instance.InitializeDiceRewardJoystickInput(diceRewardPanel);
        Object.Destroy();
    }
}
