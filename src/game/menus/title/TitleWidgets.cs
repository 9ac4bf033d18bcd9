using Tallbrook;

namespace Ondrel;

public sealed class UpdateVersionText : Component
{
    public Label VersionText { get; set; } = null!;

    public StringReference VersionTextReference { get; } =
        new(typeof(UpdateVersionText).Assembly.GetName().Version!.ToString(fieldCount: 3));

    protected override void Start()
    {
        if (GameController.Instance.IsReleaseBuildWithDebug)
            Object.SetActive(false);
        else
            VersionText.Text = VersionTextReference.Value;
    }
}

/// <summary>Switches the button on its object off, unless the player has come far enough.</summary>
public abstract class ButtonLock : Component
{
    internal const int FramesUntilProfileIsLoaded = 6;

    protected abstract bool IsLocked { get; }

    protected override void Start() => this.InvokeAfterMultipleFrames(FramesUntilProfileIsLoaded, Lock);

    /// <summary>Only what is not interactable looks shut.</summary>
    protected virtual void OnLocked()
    {
        var button = Object.Get<Button>()!;
        button.Interactable = false;
        button.Enabled = false;
    }

    private void Lock()
    {
        if (IsLocked)
            OnLocked();
    }
}

public sealed class DisableButtonBeforeOndrelIsDefeated : ButtonLock
{
    protected override bool IsLocked => !SaveSystem.Instance.IsOndrelLevelTwoUnlockedOnVevuvu();

    /// <summary>It stays in sight with question marks for a name and a padlock, so its tooltip tells how to come by it.</summary>
    protected override void OnLocked()
    {
        base.OnLocked();
        var hint = AssetsReference.Asset<ButtonDescriptionData>("LockedBeforeOndrel");
        if (Object.Get<TitleMenuItem>() is { } entry)
        {
            entry.Lock(hint);
            return;
        }
        // On its corner, for six question marks fill it in some languages.
        Object.NewPicture("controls/lock").Pinned(Vector2.UnitX, x: -4, y: 8);
        Object.Hovers(Object.Add<MouseOverButtons>(hover => hover.ButtonDescriptionData = hint));
    }
}

public sealed class DisableButtonIfFirstTimePlayer : ButtonLock
{
    protected override bool IsLocked => PlayerProgressionData.Instance.IsFirstTimePlayer();
}

public sealed class QuitButton : Component
{
    public void OnQuitButtonPressed() => World.AskToClose();
}

public sealed class OpenUrl : Component
{
    public string Url { get; } = "";

    /// <summary>The system would start a program as readily as a browser, so only web addresses are handed to it.</summary>
    public void OpenUrlButtonPressed()
    {
        if (Uri.TryCreate(Url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            SystemShell.Current.Open(address.AbsoluteUri);
    }
}
