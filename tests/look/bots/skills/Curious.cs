namespace Ondrel.Look;

/// <summary>
/// Plays with care, but takes any reward: only so do the wins say what each piece is worth, and not what the bot thinks of it.
/// </summary>
internal sealed class Curious(RandomStream luck) : Careful(luck)
{
    public override Dice Choose(IReadOnlyList<Dice> offer) => Any(offer);

    public override OmenData Choose(IReadOnlyList<OmenData> offer) => Any(offer);

    public override RuntimeCompanion Choose(IReadOnlyList<RuntimeCompanion> offer) => Any(offer);
}
