/*
 * Shows a sign while the game saves. A start fades it in and runs Hide, which fades it out once
 * the least time has passed and the stop signal has set canStopSave. A write that fails takes the
 * sign away at once.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The sign that the game is being saved.</summary>
public sealed class AutoSave : PersistentSingleton<AutoSave>
{
    /// <summary>Saving is quicker than anybody can see.</summary>
    private const float LeastSeconds = 1.5f;

    private bool canStopSave;
    private Routine? hiding;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    public void OnStartSave()
    {
        FadeCanvasGroup.Fade(toggle: true);
        // The last save left this true, which would end the new wait early.
        canStopSave = false;
        // An older routine would otherwise hide the sign on its own, earlier clock.
        hiding?.Stop();
        hiding = Run(Hide());
    }

    public void OnStopSave() => canStopSave = true;

    protected override void Wake()
    {
        base.Wake();
        if (Instance == this)
            Object.When(SaveSystem.Instance.OnStartSave, OnStartSave).When(SaveSystem.Instance.OnStopSave, OnStopSave);
    }

    protected override void OnActivated() => World.Storage.Troubled += OnTroubled;

    protected override void OnDeactivated() => World.Storage.Troubled -= OnTroubled;

    /// <summary>The sign would tell the player that all is well.</summary>
    private void OnTroubled(StorageTrouble trouble, string path)
    {
        if (trouble != StorageTrouble.NotWritten || hiding is not { HasEnded: false })
            return;
        hiding.Stop();
        FadeCanvasGroup.Fade(toggle: false, fadeDurationOverride: 0);
    }

    private IEnumerator Hide()
    {
        // A save of 0.2 seconds shows for 1.5, one of 4 seconds for 4.
        yield return Wait.RealSeconds(LeastSeconds);
        yield return Wait.Until(() => canStopSave);
        FadeCanvasGroup.Fade(toggle: false);
    }
}
