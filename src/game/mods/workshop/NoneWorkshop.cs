namespace Ondrel;

/// <summary>Where mods can't be: on a phone, and in a game that keeps nothing on the disk.</summary>
public sealed class NoneWorkshop : WorkshopBase
{
    public override void CreateNewLocalModFolder() { }
}
