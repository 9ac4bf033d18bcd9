namespace Ondrel;

/// <summary>One moving picture of the story. It plays from its beginning whenever its object is switched on.</summary>
public sealed class Tableau : Timeline
{
    private const float CrossFadeSeconds = .8f,
        DriftSeconds = 14,
        Drift = .04f;

    /// <summary>Holds all that is painted, and comes slowly closer.</summary>
    public SceneObject View { get; private set; } = null!;

    /// <summary>Nothing of the story is lost behind the curtain.</summary>
    protected override bool IsHeld => TransitionCanvas.InstanceOrNull?.RoutineLoadScene is not null;

    /// <summary>An empty picture, switched off.</summary>
    public static Tableau Add(SceneObject parent, string name, bool drifts = true)
    {
        var thing = parent.NewChild(name);
        thing.SetActive(false);
        thing.Add<Canvas>(Layers.Story.ApplyTo);
        var tableau = thing.Add<Tableau>();
        tableau.View = thing.NewChild("View");
        if (drifts)
            tableau.During(0, DriftSeconds, way => tableau.View.Transform.LocalScale = new(1 + Drift * way), Ease.OutSine);
        return tableau;
    }

    /// <summary>Once switched on, this picture fades in over the one before and then switches that off.</summary>
    public void Follows(Tableau before)
    {
        var group = Object.Add<CanvasGroup>();
        During(0, CrossFadeSeconds, way => group.Alpha = way);
        At(CrossFadeSeconds, () => before.OrNull()?.Object.SetActive(false));
        before.Prepares(this);
    }

    /// <summary>Has the next picture painted while this one is seen.</summary>
    public void Prepares(Tableau next)
    {
        var wings = Understudy.Add(Object, next.View);
        wings.SetActive(false);
        At(CrossFadeSeconds, () => wings.SetActive(true));
    }

    protected override void OnActivated() => Play();
}
