namespace Ondrel;

/// <summary>Effects of sentinels. Each is the one that bears its name in the content.</summary>
public sealed class CompanionEffectsList
{
    public static CompanionEffectsList Instance => World.Current.Get<CompanionEffectsList>();

    public HealbotEffect HealbotEffect => field ??= AssetsReference.Asset<HealbotEffect>();
}
