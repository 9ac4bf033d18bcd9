/*
 * Holds what the questions over a pool share: the screen, its two answers, and whether the canvas
 * is kept or given back to the pool of objects after a yes. A subclass builds with AddScreen and
 * then AddAnswers, and calls Ask once something is picked. Confirming fades the canvas out and
 * stores it, unless OnDontStoreConfirmCanvas was raised since the last answer.
 */
namespace Ondrel;

/// <summary>Asks whether the player means the die or face that was picked in a pool. Escape cancels.</summary>
public abstract class ConfirmDestroyDuplicateForgeCanvas : Component
{
    /// <summary>
    /// Holds for one confirmation: ConfirmButton reads and clears it, and Initialize clears it for
    /// a new use.
    /// </summary>
    private bool dontStoreConfirmCanvas;

    public Screen Screen { get; private set; } = null!;

    public MouseOverButtons ConfirmButtonZoomableInstance { get; private set; } = null!;

    public MouseOverButtons CancelButtonZoomableInstance { get; private set; } = null!;

    protected static PoolEditChannels Channels => PoolEditChannels.Current;

    /// <summary>Nothing is asked until something is picked.</summary>
    public virtual void Initialize()
    {
        dontStoreConfirmCanvas = false;
        Screen.Hide();
    }

    public virtual void CancelButton()
    {
        InputManager.Instance.Lead<AllDicePanelJoystickInput>(static lead => lead.EnableUpdate());
        Screen.Close();
        ResetZoomableInstance();
    }

    public virtual void ConfirmButton()
    {
        // Read only now, because the listeners of the confirmed pick may have just set it. While
        // more dice are to be destroyed, the screen merely closes and can ask again.
        var stays = dontStoreConfirmCanvas;
        dontStoreConfirmCanvas = false;
        if (stays)
            Screen.Close();
        else
            CloseAndStore();
        ResetZoomableInstance();
    }

    public void ResetZoomableInstance()
    {
        ConfirmButtonZoomableInstance.EndHover();
        CancelButtonZoomableInstance.EndHover();
    }

    public void OnDontStoreConfirmCanvas() => dontStoreConfirmCanvas = true;

    /// <summary>The confirmed change may have opened the panel anew, which has taken this canvas back already.</summary>
    protected void CloseAndStore()
    {
        if (Screen.IsOpen)
            Screen.Fade.Fade(toggle: false, () => PoolHandler.Instance.StoreObject(Object));
    }

    protected void Ask()
    {
        Screen.Open();
        InputManager.Instance.Lead<ConfirmDestroyDuplicateForgeRewardJoystickInput>(lead => lead.Initialize(this));
    }

    /// <summary>
    /// Must come first in a subclass's Build, for the content and the answers are put on this
    /// Screen.
    /// </summary>
    protected void AddScreen()
    {
        Screen = Screen.Over("Confirmation", Layers.PoolEditQuestion, Object);
        Screen.IsQuestion = true;
        Object.When(Channels.OnDontStoreConfirmCanvas, OnDontStoreConfirmCanvas);
    }

    /// <summary>
    /// Also creates the two hover parts that ResetZoomableInstance needs, so it must run before any
    /// answer can be given.
    /// </summary>
    protected void AddAnswers(Box row)
    {
        Screen.Back = row.Button("Cancel", CancelButton);
        Screen.FirstFocus = row.Button("Confirm", ConfirmButton, isPrimary: true);
        CancelButtonZoomableInstance = Screen.Back.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
        ConfirmButtonZoomableInstance = Screen.FirstFocus.Object.Add<MouseOverButtons>(static hover => hover.ZoomScale = 1);
    }
}
