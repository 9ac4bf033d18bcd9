namespace Ondrel;

/// <summary>Asked by the battle whenever a blessing might have a say.</summary>
public sealed class MiscOmensHandler
{
    public static MiscOmensHandler Instance => World.Current.Get<MiscOmensHandler>();

    public bool IsBottledAuroraActive() => false;
}
