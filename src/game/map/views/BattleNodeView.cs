namespace Ondrel;

/// <summary>A battle: corruption burns round it and a cut sways across it, until it is won.</summary>
[OnlySeen]
public class BattleNodeView : IconNodeView
{
    private const float SlashCutAngleMin = -47,
        SlashCutAngleMax = -15,
        SlashCutDuration = 8;

    private float slashCutHeadStart;

    /// <summary>Flames and cut together.</summary>
    public SceneObject Blight { get; set; } = null!;

    public Sprite? PurifySprite { get; set; }

    public Sprite? CorruptionSprite { get; set; }

    public Image CorruptionFlames { get; set; } = null!;

    public RectTransform SlashCut { get; set; } = null!;

    /// <summary>The glow of a battle that can be entered covers the flames but for their tips, which would look like splinters.</summary>
    public override void SetCurrentHighlight(bool isCurrent)
    {
        base.SetCurrentHighlight(isCurrent);
        Blight.SetActive(!isCurrent);
    }

    public override void SetVisitedHighlight(bool wasVisited)
    {
        base.SetVisitedHighlight(wasVisited);
        SlashCut.Object.SetActive(!wasVisited);
        CorruptionFlames.Sprite = wasVisited ? PurifySprite : CorruptionSprite;
    }

    protected override void Start() => slashCutHeadStart = World.Random.Looks.Float(0, SlashCutDuration);

    protected override void Step()
    {
        var thereAndBack = (float)((World.Clock.Seconds + slashCutHeadStart) / SlashCutDuration % 2);
        var progress = Ease.InOutQuad.Apply(1 - Math.Abs(thereAndBack - 1));
        SlashCut.LocalAngles = new(0, 0, float.Lerp(SlashCutAngleMin, SlashCutAngleMax, progress));
    }
}

/// <summary>A normal or a hard battle.</summary>
public sealed class EnemyNodeView : BattleNodeView;
