namespace Ondrel;

/// <summary>The bar along the top of a run's screens, and the chapter's block, which only the map shows.</summary>
public sealed class UpperHUDCanvas : Component
{
    private Routine? chapterFade;

    public float FadeDuration { get; } = .4f;

    public CanvasGroup CurrentAreaCanvasGroup { get; set; } = null!;

    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    /// <summary>The bar has made way for a scene such as the gate.</summary>
    public bool IsAway { get; private set; }

    public void OnGoToMap() => FadeChapter(1);

    public void OnStartEndOfBattleState() => HideChapter();

    public void HideChapter() => FadeChapter(0);

    /// <summary>The opening of the battle against the goddess still belongs to the map's state.</summary>
    public void OnToggleMap(bool value)
    {
        if (!value)
            HideChapter();
    }

    public void OnToggleUpperHUDFade(bool value)
    {
        IsAway = !value;
        FadeCanvasGroup.Fade(value);
    }

    private void FadeChapter(float alpha)
    {
        chapterFade?.Stop();
        chapterFade = Run(CurrentAreaCanvasGroup.FadeCanvasGroupRoutine(FadeDuration, alpha, linearCurve: false));
    }
}

/// <summary>Tells a player with a pad which buttons lead into the bar.</summary>
public sealed class UpperHUDJoystickKeyboardGlyph : Component
{
    public FadeCanvasGroup FadeCanvasGroup { get; set; } = null!;

    /// <summary>Without blessings its button leads nowhere.</summary>
    public SceneObject ToBlessings { get; set; } = null!;

    public void OnToggleUpperHUDJoystickGlyph(bool value)
    {
        ToBlessings.SetActive(InputManager.Instance.GetLeftUpperHUDHorizontalList().Count > 0);
        FadeCanvasGroup.Fade(value);
    }
}
