namespace Ondrel;

/// <summary>The moving parts of the experience gauge at the end of a run: a ring round the character's face, in a sun.</summary>
public sealed class XPDial : Component
{
    public const float ZoomSeconds = .8f;

    private const float LevelUpScale = .95f,
        Swell = .18f;

    public Canvas Canvas { get; set; } = null!;

    public Image CharacterAvatar { get; set; } = null!;

    /// <summary>Turns about the dial's middle and carries a spark at the ring's radius.</summary>
    public Transform SparkArm { get; set; } = null!;

    public FadeCanvasGroup LevelBackgroundFadeCanvasGroup { get; set; } = null!;

    public FadeCanvasGroup CharacterAvatarRaysFadeCanvasGroup { get; set; } = null!;

    public Vector2 ScorePosition { get; set; }

    public Vector2 LevelUpPosition { get; set; }

    public Response OnZoomedIn { get; } = new();

    public Response OnZoomedOut { get; } = new();

    public void ShowAvatar(Character character) => CharacterAvatar.Sprite = character.LargeAvatarSprite ?? character.AvatarSprite;

    public void ZoomIn() => Swing(static time => time, OnZoomedIn);

    public void ZoomOut() => Swing(static time => 1 - time, OnZoomedOut);

    public void PulseLevelBackground() => Motions.Pop(LevelBackgroundFadeCanvasGroup.Transform);

    public void FadeLevelBackgroundAndRays(bool toggle)
    {
        LevelBackgroundFadeCanvasGroup.Fade(toggle);
        CharacterAvatarRaysFadeCanvasGroup.Fade(toggle);
    }

    /// <param name="turn">The share of a whole turn, from where the ring begins.</param>
    public void PointSpark(float turn, bool isSeen)
    {
        SparkArm.Object.SetActive(isSeen);
        SparkArm.LocalAngles = new(0, 0, -360 * turn);
    }

    private void Swing(Func<float, float> wayAt, Response ended) =>
        Run(RoutineUtility.CurveRoutine(ZoomSeconds, (time, _) => Place(Ease.InOutCubic.Apply(wayAt(time))), ended.Invoke));

    private void Place(float way)
    {
        var place = Vector2.Lerp(ScorePosition, LevelUpPosition, way);
        ((RectTransform)Transform).AnchoredPosition = place;
        ((RectTransform)CharacterAvatarRaysFadeCanvasGroup.Transform).AnchoredPosition = place;
        Transform.LocalScale = new(float.Lerp(1, LevelUpScale, way) + Swell * MathF.Sin(MathF.PI * way));
    }
}
