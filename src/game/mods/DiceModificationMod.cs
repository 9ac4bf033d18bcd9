/*
 * Turns a mod's records into new faces for known dice, or into whole new dice. LoadModInfoFromMod
 * hands each record to Apply, which looks the die up by name and calls MakeDie only if there is
 * none; MakeFaces then builds the faces for either. Mistakes in a record are thrown as
 * ModMistakeException with a text for the modder. New dice go into the shared DiceMods lists, and
 * the new player dice also into the tier lists for rewards, which InitializeAwake clears.
 */
using Ondrel.BattleActions;

namespace Ondrel;

public sealed record DiceModification
{
    /// <summary>Without "Die". For a new die, its name as players read it.</summary>
    public string? DieName { get; init; }

    /// <summary>Only a new die needs one, and a <see cref="Character"/>.</summary>
    public string? DieTier { get; init; }

    /// <inheritdoc cref="CharacterSetRecord.Neutral"/>
    public string? Character { get; init; }

    public IReadOnlyList<DiceFaceMod?>? DieFaces { get; init; }
}

public sealed record DiceFaceMod
{
    /// <summary>One action or two, each with its number.</summary>
    public IReadOnlyList<string?>? ActionName { get; init; }

    /// <summary>
    /// Matched to ActionName by position, and kept as text until MakeFace checks and parses it.
    /// </summary>
    public IReadOnlyList<string?>? ActionNumber { get; init; }

    public bool Timeless { get; init; }
}

/// <summary>New faces for the game's dice, and new dice.</summary>
public sealed class DiceModificationMod : ModBaseJson<DiceModification>
{
    private const int Faces = 6,
        FramesBeforeNews = 6;

    /// <summary>Raises it once every screen of the scene is there to hear it.</summary>
    public static void RaiseWhenAllListen(VoidEvent news) => RoutineHost.Instance.InvokeAfterMultipleFrames(FramesBeforeNews, news.Raise);

    public override string GetPartModFolder() => "DiceModifications";

    public override void InitializeAwake() => DicesRewardsListsList.Instance.ClearDiceTierDiceListsMods();

    /// <summary>
    /// Apply and MakeFaces use DieName and DieFaces without a null check of their own, so they rely
    /// on this one.
    /// </summary>
    protected override string? FindGap(DiceModification record) =>
        string.IsNullOrWhiteSpace(record.DieName) ? "The die has no DieName."
        : record.DieFaces is null ? "The die has no DieFaces."
        : null;

    protected override bool LoadModInfoFromMod(IReadOnlyList<ModRecord<DiceModification>> records, string publishedId)
    {
        // Gathers only new player dice. Changed dice are left out, as they need no new place in
        // the tier lists.
        List<PlayerDice> made = [];
        foreach (var record in records)
            TryApply(record, modification => Apply(modification, made));
        DicesRewardsListsList.Instance.PopulateDiceTierDiceListsMods(made);
        // Counts the records, not the dice that were changed or made.
        return records.Count > 0;
    }

    protected override void ModIsLoaded() => RaiseWhenAllListen(ModChannels.Current.OnDiceModificationModLoaded);

    private static void Apply(DiceModification record, List<PlayerDice> made)
    {
        if (Find(record.DieName!) is { } known)
        {
            // The faces are complete before they are assigned, so a mistake in one leaves the
            // die's earlier modded faces in place. DieTier and Character are not read for a known
            // die.
            known.DiceFacesModded = MakeFaces(record, known);
            return;
        }
        // The die joins the lists only after its faces are made, so a mistake in any of them keeps
        // a half-made die out.
        var die = MakeDie(record);
        die.DiceFacesModded = MakeFaces(record, die);
        // A die that exists only in mods has no others to show in a daily run.
        die.DiceFaces = MakeFaces(record, die);
        if (die is PlayerDice ofPlayer)
        {
            AllPlayerDicesList.Instance.DiceMods.Add(ofPlayer);
            made.Add(ofPlayer);
        }
        else
            AllDicesList.Instance.DiceMods.Add(die);
    }

    /// <summary>Mods can change each other's dice too.</summary>
    private static Dice? Find(string name) =>
        AllDicesList.Instance.GetDice(name + "die") ?? AllPlayerDicesList.Instance.GetDice(name + "die");

    private static Dice MakeDie(DiceModification record)
    {
        var tier = DiceTiersList.Instance.DiceTiers.Named(record.DieTier ?? "")
            ?? throw new ModMistakeException(
                $"There is no die {record.DieName} to change, and a new one needs a DieTier, such as {DiceTier.Safe}."
            );
        if (tier.IsEnemy)
            throw new ModMistakeException($"A new die can't have the DieTier {tier}.");
        // Plus signs are dropped because the tier decides the stars: "Frost Bite+" becomes "Frost
        // Bite" before GetDiceNameWithStars sees it.
        var plainName = record.DieName!.Replace("+", "").Trim();
        CheckName(plainName);
        var diceName = tier.GetDiceNameWithStars(plainName);
        var name = diceName.Replace(" ", "") + "Die";
        if (!DicesList.ReplaceDiceNameTransformed(name).Equals(name, StringComparison.OrdinalIgnoreCase))
            throw new ModMistakeException($"{diceName} holds the old name of another die, so no saved run would find it.");
        // Apply searched for the name as written. With the tier's stars added it can match another
        // die, so it is looked up again.
        if (Find(diceName) is not null)
            throw new ModMistakeException($"There is a die {diceName} already. Its DieName must have the stars to change it.");
        var character = FindCharacter(record.Character);
        return tier.IsSentinel
            ? new CompanionDice
            {
                Name = name,
                DiceName = diceName,
                DiceTier = tier,
                Character = character,
                Mod = true,
            }
            : new PlayerDice
            {
                Name = name,
                DiceName = diceName,
                DiceTier = tier,
                Character = character,
                Mod = true,
            };
    }

    private static DiceFace[] MakeFaces(DiceModification record, Dice die)
    {
        // Further faces are ignored: of eight, the first six are used, and messages number them
        // from 1 to 6.
        if (record.DieFaces!.Count < Faces)
            throw new ModMistakeException($"A die has {Faces} DieFaces, and this one only {record.DieFaces.Count}.");
        return [.. record.DieFaces.Take(Faces).Select((face, index) => MakeFace(face, index + 1, die))];
    }

    private static DiceFace MakeFace(DiceFaceMod? face, int number, Dice die)
    {
        var place = $"Face {number}";
        // At most two actions count. Two names with one number are refused, while three names with
        // two numbers pass and the third name is ignored.
        if (face is not { ActionName: [{ } name, ..] names, ActionNumber: [_, ..] numbers } || numbers.Count < Math.Min(names.Count, 2))
            throw new ModMistakeException($"{place} needs an ActionName, and an ActionNumber for each.");
        var made = new DiceFace(name, ReadNumber(numbers[0]), FindAction(name)) { Timeless = face.Timeless };
        if (names.Count > 1)
        {
            made.EnableSecondAction = true;
            made.SecondActionValue = ReadNumber(numbers[1]);
            made.SecondBattleAction = FindAction(names[1] ?? "");
        }
        // Checked only now, so that the die judges the face with its second action included.
        Refuse(die.FindMistake(made), place);
        return made;

        int ReadNumber(string? text)
        {
            Refuse(FindOptionalNumberMistake(text, least: 0), place);
            return GetActionValueParsed(text);
        }

        BattleAction FindAction(string action) =>
            BattleActionsList.Instance.GetBattleAction(action) ?? throw new ModMistakeException($"{place}: there is no action {action}.");
    }
}
