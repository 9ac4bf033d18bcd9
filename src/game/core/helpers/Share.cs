namespace Ondrel;

public static class Share
{
    /// <summary>From 0 to 1; of nothing, nothing is done.</summary>
    public static float Of(float done, float all) => all > 0 ? done / all : 0;
}
