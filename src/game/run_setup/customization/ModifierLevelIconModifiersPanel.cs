namespace Ondrel;

/// <summary>A modifier's icon in a list, or in the strip of those that are chosen.</summary>
public sealed class ModifierLevelIconModifiersPanel : ModifierLevelIconAndLevelPanelUpperHUD
{
    public static Template Template { get; } = new(nameof(ModifierLevelIconModifiersPanel), static thing => Add(thing)) { IsRect = true };

    /// <summary>The icon fills the thing.</summary>
    public static ModifierLevelIconModifiersPanel Add(SceneObject thing)
    {
        var image = thing.Add<Image>(static image => image.PreservesAspect = true);
        thing.Add<RunModifierZoomableInstance>();
        return thing.Add<ModifierLevelIconModifiersPanel>(icon => icon.IconImage = image);
    }
}
