namespace Ondrel;

/// <summary>Explains the chapters that a card names. It only listens to hovering, so a click on it still picks the card.</summary>
public sealed class ChaptersHint : MouseOverButtons, IPointerHover
{
    public static SceneObject Add(SceneObject card, float y, float width)
    {
        var line = card.NewRect("Chapters", 0, y, width, 40).Object;
        line.Add<HitRect>();
        line.Add<ChaptersHint>(static hint => hint.ButtonDescriptionData = AssetsReference.Asset<ButtonDescriptionData>("ChaptersLine"));
        return line;
    }

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();
}
