using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Dice by the names under which runs and discoveries are saved.</summary>
public abstract class DicesList
{
    /// <summary>Names that dice no longer have; saves may still hold them.</summary>
    private static readonly (string Old, string Current)[] Renamed =
    [
        ("LinkBoostS", "LinkBoost"),
        ("LinkEmpowerS", "LinkEmpower"),
        ("LinkRockPlateS", "LinkRockPlate"),
        ("LinkVorpalPlateS", "LinkVorpalPlate"),
        ("Link:Boost", "LinkBoost"),
        ("Link:Empower", "LinkEmpower"),
        ("Link:RockPlate", "LinkRockPlate"),
        ("Link:VorpalPlate", "LinkVorpalPlate"),
        ("owl-light", "owllight"),
        ("UnstableScrapping", "EnduringScrapping"),
        ("OverloadedRepair", "EnduringRepair"),
        ("ClamourPact", "ClamorPact"),
        ("InnerPiece", "InnerPeace"),
        ("ShamanicComtemplation", "ShamanicContemplation"),
    ];

    /// <summary>The name in lower case, without blanks, and with every old name in it replaced.</summary>
    public static string ReplaceDiceNameTransformed(string name)
    {
        name = name.Replace(" ", "");
        foreach (var (old, current) in Renamed)
            name = name.Replace(old, current, StringComparison.OrdinalIgnoreCase);
        return name.ToLowerInvariant();
    }

    /// <summary>Brings a saved list of names up to date and tells whether that changed it.</summary>
    public static bool CheckDiscoveredDiceWithDiceNameTransformed(List<string> names)
    {
        var hasChanged = false;
        foreach (var (old, current) in Renamed)
        {
            if (!names.Remove(old))
                continue;
            names.Add(current);
            hasChanged = true;
        }
        return hasChanged;
    }
}

/// <inheritdoc cref="DicesList"/>
public abstract class DicesList<T> : DicesList
    where T : Dice
{
    public virtual IReadOnlyList<T> Dice => World.Current.Assets.All<T>();

    /// <summary>Made by mods; they are found before others of the same name.</summary>
    public List<T> DiceMods { get; } = [];

    public T? GetDice(string name)
    {
        var key = ReplaceDiceNameTransformed(name);
        return DiceMods.Find(die => die.Name.Replace(" ", "").Equals(key, StringComparison.OrdinalIgnoreCase))
            ?? Dice.FirstOrDefault(die => die.Name.Equals(key, StringComparison.OrdinalIgnoreCase));
    }
}

/// <summary>Every die of the game.</summary>
public sealed class AllDicesList : DicesList<Dice>
{
    public static AllDicesList Instance => World.Current.Get<AllDicesList>();
}

/// <summary>Every die that a player can own, and how many of them have been seen.</summary>
public sealed class AllPlayerDicesList : DicesList<PlayerDice>
{
    public static AllPlayerDicesList Instance => World.Current.Get<AllPlayerDicesList>();

    /// <summary>Those that the compendium has.</summary>
    public IEnumerable<PlayerDice> Counted => Dice.Where(static die => !die.Tutorial && die.DiceTier.Name != DiceTier.Debug);

    public int GetAllPlayerDiceTotalWithoutTutorialAndDebug() => Counted.Count();

    public int GetAllPlayerDiceDiscoveredTotal() => Counted.Count(IsDiscovered);

    public int GetAllPlayerDiceFromCharacterTotalWithoutTutorialAndDebug(Character character) =>
        Counted.Count(die => die.Character == character);

    public int GetAllPlayerDiceDiscoveredFromCharacterTotal(Character character) =>
        Counted.Count(die => die.Character == character && IsDiscovered(die));

    private static bool IsDiscovered(PlayerDice die) => die.CompendiumItemState == CompendiumItemState.Discovered;
}

/// <summary>Dice that nobody wants: they get into the pool by curses.</summary>
public sealed class HexDiceList : DicesList<PlayerDice>
{
    public static HexDiceList Instance => World.Current.Get<HexDiceList>();

    public override IReadOnlyList<PlayerDice> Dice => field ??= [.. base.Dice.Where(static die => die.DiceTier.Name == DiceTier.Hex)];
}

/// <summary>Dice that turn into others: none of them is ever picked as such another.</summary>
public sealed class RandomDicesList : DicesList<PlayerDice>
{
    public static RandomDicesList Instance => World.Current.Get<RandomDicesList>();

    public override IReadOnlyList<PlayerDice> Dice => field ??= [.. base.Dice.Where(static die => die.DiceFaces.Any(ChaoticAction.IsOn))];
}
