namespace Ondrel;

/// <summary>A die that a blessing leaves without a use.</summary>
public sealed class UselessDie
{
    public required PlayerDice Die { get; init; }

    /// <summary>Beside this blessing the die is of use again.</summary>
    public OmenData? UsefulWith { get; init; }

    public bool IsUseless => UsefulWith is null || !PlayerCurrentOmens.Instance.PlayerHasBlessing(UsefulWith);
}
