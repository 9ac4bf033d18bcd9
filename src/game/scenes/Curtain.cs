using System.Collections;

namespace Ondrel.Scenes;

/// <summary>Opens before a scene once all of it is there, and closes over it when the player goes on to another or leaves.</summary>
public sealed class Curtain : ReferenceSingleton<Curtain>
{
    private const float ClosingSeconds = .4f,
        SecondsBeforeStar = .8f,
        SecondsBeforeGivingUp = 3;

    private FadeCanvasGroup fade = null!;
    private Func<bool>? isSet;
    private Image star = null!;

    /// <param name="isSet">Tells when everybody has come on the stage, for a scene in which that takes a while.</param>
    public static void Add(Func<bool>? isSet = null)
    {
        var screen = Widgets.NewScreen("Curtain", Layers.Curtain);
        screen.Add<CanvasGroup>();
        screen.NewRect("Cloth", 0, 0, 2200, 1300).Object.Add<Plain>(cloth => cloth.Color = Colors.Night);
        var star = screen.NewPicture("icons/star");
        star.Object.Add<Turning>(turn => turn.DegreesPerSecond = -90);
        star.Object.SetActive(false);
        var fade = screen.Add<FadeCanvasGroup>(fade =>
        {
            fade.StartFadeCanvasEnabledAndWithFullAlpha = true;
            fade.LinearCurve = true;
            fade.OverrideFadeDefaultDuration = true;
            fade.FadeDefaultDurationOverride = .6f;
        });
        screen.Add<Curtain>(curtain =>
        {
            curtain.fade = fade;
            curtain.star = star;
            curtain.isSet = isSet;
        });
    }

    /// <summary>The next scene begins behind the closed curtain, whatever time did in this one.</summary>
    public void GoTo(string scene)
    {
        // Effects that the pause has held must not be heard again, and none may outlast its scene.
        SFXHandler.InstanceOrNull?.StopAllSFX();
        fade.Fade(toggle: true, Change, ClosingSeconds);

        void Change()
        {
            SFXHandler.InstanceOrNull?.StopAllSFX();
            World.Clock.TimeScale = 1;
            World.Scenes.Load(scene);
        }
    }

    protected override void OnActivated() => World.CloseAsked += Close;

    protected override void OnDeactivated() => World.CloseAsked -= Close;

    protected override void Start() => Run(Open());

    private IEnumerator Open()
    {
        // A first start paints everything: the star tells that the game is alive.
        var waiting = InvokeAlternatives.InvokeRealtime(this, SecondsBeforeStar, () => star.Object.SetActive(true));
        yield return Wait.Frames(2);
        var givingUp = InvokeAlternatives.InvokeRealtime(this, SecondsBeforeGivingUp, GiveUp);
        if (isSet is not null)
            yield return Wait.Until(isSet);
        givingUp.Stop();
        var view = World.Get<View>();
        view.LookAgain();
        yield return Wait.Until(() => !view.IsLoading);
        waiting.Stop();
        star.Object.SetActive(false);
        GameStateManager.InstanceOrNull?.Loading = false;
        fade.Fade(toggle: false);
    }

    /// <summary>The stage is set within a few steps, unless an error has ended the routine that sets it.</summary>
    private void GiveUp()
    {
        if (World.Log.FirstFailure is not null)
            World.Scenes.Abandon();
    }

    private void Close() => fade.Fade(toggle: true, World.End, ClosingSeconds);
}
