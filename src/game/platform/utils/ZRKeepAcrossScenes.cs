namespace Ondrel;

/// <summary>Lets its object live on when the scene changes.</summary>
public sealed class ZRKeepAcrossScenes : Component
{
    protected override void Wake() => World.Scenes.Keep(Object);
}
