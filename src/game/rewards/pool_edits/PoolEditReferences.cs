namespace Ondrel;

/// <summary>What the rewards that edit the pool share with their panels.</summary>
public sealed class PoolEditReferences
{
    public static PoolEditReferences Instance => World.Current.Get<PoolEditReferences>();

    public SceneObjectReference DestroyDicePoolCanvas { get; } = new();

    public SceneObjectReference DuplicateDicePoolCanvas { get; } = new();

    public SceneObjectReference ForgeDicePoolCanvas { get; } = new();

    /// <summary>The forge reward that was given last.</summary>
    public ForgeDiceReward? ForgeDiceReward { get; set; }

    /// <summary>The face that was picked to be forged over.</summary>
    public TransformReference SelectedTransform { get; } = new();
}
