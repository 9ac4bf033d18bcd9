namespace Ondrel;

/// <summary>A star for each level above the first: gold for those that the sentinel has, blue for those it might gain.</summary>
public sealed class LevelStars
{
    private const float Apart = 42;

    private readonly Image[] stars = new Image[CompanionData.MaxLevel];

    public LevelStars(SceneObject parent)
    {
        parent.NewPicture("sentinel-cards/levels");
        for (var i = 0; i < stars.Length; i++)
            stars[i] = parent.NewPicture("sentinel-cards/star-empty", (i - (stars.Length - 1) / 2f) * Apart);
    }

    public void Show(int level, int ownLevel)
    {
        foreach (var (index, star) in stars.Index())
            star.Sprite = Gallery.Shared.Find(
                index >= level ? "sentinel-cards/star-empty"
                : index < ownLevel ? "sentinel-cards/star"
                : "sentinel-cards/star-added"
            );
    }
}
