namespace Ondrel;

/// <summary>Another text for one kind of console. Everywhere else it takes itself off its object.</summary>
public sealed class ChangeLocalizationIDIfPS : Component
{
    public string StringReference { get; set; } = "";

    protected override void Wake() => Remove();
}
