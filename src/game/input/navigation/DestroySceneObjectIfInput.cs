namespace Ondrel;

/// <summary>Takes away what only the mouse needs. A run is played to its end as it was entered, so one look is enough.</summary>
public sealed class DestroySceneObjectIfJoystickInput : Component
{
    protected override void Start()
    {
        if (InputManager.Instance.IsJoystickBeingUsed)
            Object.Destroy();
    }
}

/// <summary>Takes away what only keys or a pad need.</summary>
public sealed class DestroySceneObjectIfMouseInput : Component
{
    protected override void Start()
    {
        if (!InputManager.Instance.IsJoystickBeingUsed)
            Object.Destroy();
    }
}
