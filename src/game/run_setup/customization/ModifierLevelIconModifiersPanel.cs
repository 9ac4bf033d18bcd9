namespace Ondrel;

/// <summary>A modifier's icon in a list, or among those that are chosen.</summary>
public sealed class ModifierLevelIconModifiersPanel : ModifierLevelIconAndLevelPanelUpperHUD
{
    public static Template Template { get; } = new(nameof(ModifierLevelIconModifiersPanel), static thing => Add(thing)) { IsRect = true };

    public static ModifierLevelIconModifiersPanel Take(SceneObject grid, RunModifier runModifier)
    {
        var icon = PoolHandler.Instance.GetObject(Template, grid).Get<ModifierLevelIconModifiersPanel>()!;
        icon.Initialize(runModifier);
        return icon;
    }

    /// <summary>The icon fills the thing.</summary>
    public static ModifierLevelIconModifiersPanel Add(SceneObject thing)
    {
        var image = thing.Add<Image>(static image => image.PreservesAspect = true);
        thing.Add<RunModifierZoomableInstance>();
        return thing.Add<ModifierLevelIconModifiersPanel>(icon => icon.IconImage = image);
    }
}
