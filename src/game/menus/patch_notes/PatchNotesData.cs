namespace Ondrel;

/// <summary>One entry of the patch notes. It is shown as it is written, in every language.</summary>
[Kind("patch_notes")]
public sealed class PatchNotesData : DataAsset
{
    public string Title { get; init; } = "";

    public string ContentText { get; init; } = "";
}

[Kind("patch_note_lists")]
public sealed class PatchNotesList : DataAsset
{
    public static PatchNotesList Instance => AssetsReference.Asset<PatchNotesList>(nameof(PatchNotesList));

    /// <summary>From the top of the page down.</summary>
    public IReadOnlyList<PatchNotesData> Data { get; init; } = [];
}
