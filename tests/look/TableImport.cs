/*
 * Runs the game's own table importers from the command line and prints what they made of a file.
 * Each command enters a new world, wraps the file's text with Read, lets ProcessFile_Editor parse
 * it and then reads the table's results. Loot comes out as a line for each entry. Dice come out as
 * JSON on standard output, with complaints on standard error, so that the JSON can be piped into a
 * file alone.
 */
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Ondrel.Look;

/// <summary>Imports a table, and prints what was made of it.</summary>
internal static class TableImport
{
    private static readonly JsonSerializerOptions AsContent = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public static int RunLoot(Words words)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        var table = new ExampleCSV { CsvFile = Read(words.Text("--import", "")) };
        table.ProcessFile_Editor();
        foreach (var (name, silver, items) in table.Values)
        {
            // The invariant culture keeps a rate such as 0.5 written with a point on a machine
            // whose language uses a comma.
            var loot = items.Select(static item => string.Create(CultureInfo.InvariantCulture, $"{item.LootDrop} {item.DropRate}"));
            Console.WriteLine($"{name}: silver {string.Join(" to ", silver)}; {string.Join(", ", loot)}");
        }
        return 0;
    }

    /// <summary>The entries for a file in content/dice.</summary>
    public static int RunDice(Words words)
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        var owner = words.Text("--character", Character.Any);
        var table = new DiceGeneratorCSV
        {
            CsvFile = Read(words.Text("--dice", "")),
            DiceCattegory = CharactersList.Instance.GetCharacter(owner) ?? throw new FormatException($"There is no character {owner}"),
        };
        table.ProcessFile_Editor();
        // Names are the keys, so two dice with the same Name make ToDictionary throw before
        // anything is printed.
        Console.WriteLine(
            JsonSerializer.Serialize(table.DiceSuccefullyGeneratedList.ToDictionary(static die => die.Name, Entry), AsContent)
        );
        foreach (var die in table.DiceMissingActionList)
            Console.Error.WriteLine($"{die.DiceName} has a face with an action that the game doesn't have.");
        // The JSON is out by now even when dice are incomplete; only the exit code of 1 tells a
        // script so.
        return table.DiceMissingActionList.Count == 0 ? 0 : 1;

        object Entry(Dice die) =>
            new
            {
                die.DiceName,
                DiceTier = die.DiceTier.Name,
                Character = owner,
                DiceFaces = die.DiceFaces.Select(EntryOfFace),
            };
    }

    /// <summary>
    /// The second action's three fields appear only where it is enabled, and its name is read only
    /// then.
    /// </summary>
    private static object EntryOfFace(DiceFace face) =>
        face.EnableSecondAction
            ? new
            {
                BattleAction = face.BattleAction!.Name,
                face.ActionValue,
                face.EnableSecondAction,
                SecondBattleAction = face.SecondBattleAction!.Name,
                face.SecondActionValue,
            }
            : new { BattleAction = face.BattleAction!.Name, face.ActionValue };

    /// <summary>
    /// Line breaks at the end are cut off, so the importer gets no blank last row. A path without a
    /// file ends in a FormatException.
    /// </summary>
    private static TextAsset Read(string file) =>
        File.Exists(file) ? new(File.ReadAllText(file).TrimEnd()) : throw new FormatException($"There is no table {file}");
}
