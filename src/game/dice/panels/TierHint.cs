namespace Ondrel;

/// <summary>
/// Explains the tier that a card names, and the chapters beside it. It only listens to hovering, so a click on it still picks the card.
/// </summary>
public sealed class TierHint : MouseOverButtons, IPointerHover
{
    protected override SceneObject TooltipSurroundings => Object.GetAbove<DicePreview>()!.Object;

    public static TierHint Add(SceneObject card, Vector2 place, Vector2 size)
    {
        var line = card.NewRect("TierLine", place.X, place.Y, size.X, size.Y).Object;
        line.Add<HitRect>();
        return line.Add<TierHint>();
    }

    public void Explain(DiceTier tier, bool withChapters)
    {
        Object.SetActive(tier.Name is DiceTier.Safe or DiceTier.Balanced or DiceTier.Risky or DiceTier.Epic);
        ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>(withChapters ? "TierAndChaptersLine" : "TierLine");
    }

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    /// <summary>The die's name ends in the sign of its tier, and is explained with it.</summary>
    protected override void Wake()
    {
        base.Wake();
        var name = Object.GetAbove<DicePreview>()!.NameText;
        name.IsPointerTarget = true;
        name.Object.Add<NameHint>(hint => hint.Tier = this);
    }

    private sealed class NameHint : Component, IPointerHover
    {
        public TierHint Tier { get; set; } = null!;

        public void OnPointerEnter(PointerEvent pointer)
        {
            if (Tier.IsActive)
                Tier.BeginHover();
        }

        public void OnPointerExit(PointerEvent pointer) => Tier.EndHover();
    }
}
