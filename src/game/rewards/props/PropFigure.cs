namespace Ondrel;

/// <summary>How props stand on the stage.</summary>
public static class PropFigure
{
    private const float Scale = .9f;

    /// <summary>On the ground line, beyond the sentinels' places.</summary>
    public static readonly Vector3 Place = new(4.3f, -.5f, 0);

    /// <summary>Makes the object a part of the stage, with a figure on it.</summary>
    public static FigureRenderer Add(SceneObject prop, out SpriteRenderer shadow)
    {
        prop.Transform.LocalPosition = Place;
        prop.Add<Canvas>(Layers.Props.ApplyTo);
        shadow = prop.NewChild("Shadow").Add<SpriteRenderer>(static sprite => sprite.Sprite = Gallery.Shared.Find("props/shadow"));
        var body = prop.NewChild("Figure");
        body.Transform.LocalScale = new(Scale);
        return body.Add<FigureRenderer>(static figure => figure.LooksRight = true);
    }

    /// <summary>Shows the figure at rest, whatever it played before.</summary>
    public static void Freeze(this FigureRenderer figure, string name)
    {
        figure.FigureName = "";
        figure.FigureName = name;
    }

    /// <summary>Plays a clip once, and gives the wait for its end.</summary>
    public static Wait PlayOnce(this FigureRenderer figure, string clipName)
    {
        var clip = AssetsReference.Asset<Clip>(clipName);
        figure.Play(clip, isLooping: false);
        return Wait.Seconds(clip.Seconds);
    }
}
