namespace Ondrel;

/// <summary>An entry on the page of patch notes.</summary>
public sealed class PatchNotesInfo : Component
{
    public PatchNoteTitle PatchNoteTitle { get; set; } = null!;

    public Label Title { get; set; } = null!;

    public Label ContentText { get; set; } = null!;

    public void Initialize(PatchNotesData data)
    {
        Title.Text = data.Title;
        ContentText.Text = data.ContentText;
        this.InvokeAfterFrame(PatchNoteTitle.Initialize);
    }
}

/// <summary>The star in the margin, which the layout doesn't know, is put beside its title.</summary>
public sealed class PatchNoteTitle : Component
{
    public Transform StarIgnoreLayout { get; set; } = null!;

    public Transform StarToFollow { get; set; } = null!;

    public void Initialize() => StarIgnoreLayout.Position = StarIgnoreLayout.Position with { Y = StarToFollow.Position.Y };
}
