namespace Ondrel;

/// <summary>What a kind of node looks like and says. The history of runs knows it by its name.</summary>
public sealed class NodeViewData : ButtonDescriptionData
{
    /// <summary>Whoever chooses between nodes looks at what lies beyond them, and no longer at the row below.</summary>
    public NodeViewData() => TooltipUpAlignment = false;

    public required Sprite Icon { get; init; }

    /// <summary>The boss or oracle whose node this is.</summary>
    public CorruptedAnimalData? BossData { get; init; }

    public bool EnableOnNodePressedSFX { get; init; } = true;

    public SoundEvent? OnNodePressedSFX { get; init; }

    public void PlayOnNodePressedSFX()
    {
        if (EnableOnNodePressedSFX)
            SFXHandler.Instance.PlaySFX(OnNodePressedSFX);
    }
}
