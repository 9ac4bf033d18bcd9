/*
 * Builds one entry per patch note under Content when it starts, then scrolls the page while its
 * screen is open. Each step reads the vertical axis and moves the scrollbar through
 * ChangeActiveScrollBarValue. Entries come from the shared pool and go back to it before the list
 * is built again.
 */
namespace Ondrel;

/// <summary>The page that tells what each version of the game has brought. Keys and pads scroll it.</summary>
public sealed class PatchNotesCanvas : Component
{
    private const float SCROLL_SPEED_DURATION = .25f,
        ScrollStep = .05f;

    public PatchNotesList PatchNotesList { get; set; } = null!;

    public Template TemplatePatchNotesInfo { get; set; } = null!;

    public SceneObject Content { get; set; } = null!;

    public ScrollBar ActiveScrollbar { get; set; } = null!;

    public Screen Screen => field ??= Object.Get<Screen>()!;

    public bool IsOnPatchNoteCanvas => Screen.IsOpen;

    public void Initialize()
    {
        var pool = PoolHandler.Instance;
        // Looped over as a copy, because storing an entry can change the children.
        foreach (var entry in Content.Children.ToArray())
            pool.StoreObject(entry);
        foreach (var data in PatchNotesList.Data)
            pool.GetObject(TemplatePatchNotesInfo, Content).Get<PatchNotesInfo>()!.Initialize(data);
    }

    public void OnEnterPatchNotes() => Screen.Open();

    public void OnExitPatchNotes() => Screen.Close();

    public void ChangeActiveScrollBarValue(float value)
    {
        var bar = ActiveScrollbar;
        // An earlier glide would otherwise go on writing the same value. The goal is clamped: from
        // 0.98, a step up asks for 1.03 and stops at 1.
        World.Tweens.Kill(bar);
        World.Tweens.To(bar, () => bar.Value, now => bar.Value = now, Math.Clamp(value, 0, 1), SCROLL_SPEED_DURATION).Realtime();
    }

    protected override void Start() => Initialize();

    protected override void Step()
    {
        if (!IsOnPatchNoteCanvas)
            return;
        var input = InputManager.Instance;
        if (input.GetVerticalAxisUp())
            ChangeActiveScrollBarValue(ActiveScrollbar.Value + ScrollStep);
        else if (input.GetVerticalAxisDown())
            ChangeActiveScrollBarValue(ActiveScrollbar.Value - ScrollStep);
    }
}
