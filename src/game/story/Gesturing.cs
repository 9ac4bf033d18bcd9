namespace Ondrel;

/// <summary>Moves a speaker's figure while a line is typed, so that in a crowd it is plain who talks.</summary>
[OnlySeen]
public sealed class Gesturing : Component
{
    private Clip? interrupted;

    public UnitDialogue Speaker { get; set; } = null!;

    public FigureRenderer Body { get; set; } = null!;

    private static Clip HeroTalks => AssetsReference.Asset<Clip>();

    protected override void Step()
    {
        if (!Speaker.TextShowed && interrupted is null)
        {
            interrupted = Body.Clip;
            Body.Play(HeroTalks, isLooping: true);
        }
        else if (Speaker.TextShowed && interrupted is not null)
        {
            Body.Play(interrupted, isLooping: true);
            interrupted = null;
        }
    }
}
