namespace Ondrel;

/// <summary>What a pad has to know about the lessons.</summary>
public sealed partial class InputManager
{
    /// <summary>The virtues and the upper bar are out of a pad's reach.</summary>
    public bool IsOnBattleTutorialOne { get; set; }

    /// <summary>The upper bar is out of a pad's reach.</summary>
    public bool IsOnBattleTutorialTwo { get; set; }

    /// <summary>The turn can't end until the lit virtues are cast.</summary>
    public bool IsOnBattleTutorialTwoRuneTutorial { get; private set; }

    /// <summary>The End turn button leaves the rows with the lesson, and comes back after it.</summary>
    public void SetIsOnBattleTutorialTwoRuneTutorial(bool value)
    {
        IsOnBattleTutorialTwoRuneTutorial = value;
        IsFocusGridOutdated = true;
    }
}
