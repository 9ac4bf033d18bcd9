using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>For a button that puts a certain die into the hand.</summary>
public sealed class SpawnPrecisionDiceDebugButton : Component
{
    public InvokeAction InvokeAction { get; set; } = null!;

    public Dice PrecisionDebugDie { get; set; } = null!;

    public void SpawnPrecisionDiceDebugButtonPressed() => InvokeAction.Spawn3DDice(PrecisionDebugDie, diceAmount: 1);
}

/// <summary>For a switch between the mouse and keys or a pad, in a scene that only asks for it when it begins.</summary>
public sealed class JoystickToggleDebug : Component
{
    public Toggle Toggle { get; set; } = null!;

    public void ToggleIsJoystickBeingUsedBoolReference(bool value)
    {
        if (value == InputManager.Instance.IsJoystickBeingUsed)
            return;
        InputManager.Instance.SetIsJoysickBeingUsed(value);
        SaveSystem.Instance.SaveCurrentCharacter(saveAndStoreCache: false);
        SaveSystem.Instance.LoadRunData();
        World.Scenes.Load(World.Scenes.Active.Name);
    }

    protected override void OnActivated() => Toggle.Value = InputManager.Instance.IsJoystickBeingUsed;
}
