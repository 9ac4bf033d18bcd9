namespace Ondrel;

/// <summary>The shrine that the parasite has overgrown.</summary>
public sealed class SanctuaryParasiteEnvironment : LairEnvironment
{
    public void OnSanctuaryParasitePurified() => OnOwnerPurified();
}
