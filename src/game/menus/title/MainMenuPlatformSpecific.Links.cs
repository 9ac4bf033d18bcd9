namespace Ondrel;

/// <summary>What can stand beside the ring: the ways to the patch notes and the mods, and below them a row of links to the web.</summary>
public sealed partial class MainMenuPlatformSpecific
{
    public SceneObject? PatchNotesSettingsButton { get; set; }

    public SceneObject? ModSettingsButton { get; set; }

    /// <summary>From the left, each with its <see cref="OpenUrl"/>.</summary>
    public IReadOnlyList<SceneObject> StudioLogos { get; set; } = [];

    /// <summary>The links go on to the right of the logos.</summary>
    public IReadOnlyList<SceneObject> SocialMedias { get; set; } = [];

    private SceneObject[] Links => [.. StudioLogos, .. SocialMedias];

    private bool IsBesideRing(SceneObject thing) =>
        thing == PatchNotesSettingsButton || thing == ModSettingsButton || Links.Contains(thing);

    private void MoveBesideRing(SceneObject focus, Arrow arrow)
    {
        var next =
            focus == PatchNotesSettingsButton ? FromPatchNotes(arrow)
            : focus == ModSettingsButton ? FromMods(arrow)
            : FromLink(focus, arrow);
        if (next is { IsActive: true })
            ChangeSelectedItem(next);
    }

    private SceneObject? FromPatchNotes(Arrow arrow) =>
        arrow switch
        {
            Arrow.Up or Arrow.Left => CurrentMenuItem.Object,
            Arrow.Down => ModSettingsButton,
            _ => null,
        };

    private SceneObject? FromMods(Arrow arrow) =>
        arrow switch
        {
            Arrow.Up => PatchNotesSettingsButton,
            Arrow.Left => CurrentMenuItem.Object,
            Arrow.Down => SocialMedias.FirstOrDefault(),
            _ => null,
        };

    private SceneObject? FromLink(SceneObject link, Arrow arrow)
    {
        SceneObject?[] above = SocialMedias.Contains(link) ? [ModSettingsButton, PatchNotesSettingsButton] : [];
        var index = Array.IndexOf(Links, link);
        return arrow switch
        {
            Arrow.Up => Array.Find(above, static button => button is { IsActive: true }) ?? CurrentMenuItem.Object,
            Arrow.Left => Links.ElementAtOrDefault(index - 1),
            Arrow.Right => Links.ElementAtOrDefault(index + 1),
            _ => null,
        };
    }
}
