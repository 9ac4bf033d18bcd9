namespace Ondrel;

/// <summary>For what would be in the developers' way.</summary>
public sealed class DestroyIfReleaseDebug : Component
{
    protected override void Wake()
    {
        if (GameController.Instance.IsReleaseBuildWithDebug)
            Object.Destroy();
    }
}
