using System.Globalization;

namespace Ondrel.Look;

/// <summary>Imports a table of loot, and prints what was made of it.</summary>
internal static class TableImport
{
    public static int Run(Words words)
    {
        var file = words.Text("--import", "");
        if (!File.Exists(file))
            throw new FormatException($"There is no table {file}");
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        var table = new ExampleCSV { Name = Path.GetFileName(file), CsvFile = new(File.ReadAllText(file).TrimEnd()) };
        table.ProcessFile_Editor();
        foreach (var (name, silver, items) in table.Values)
        {
            var loot = items.Select(static item => string.Create(CultureInfo.InvariantCulture, $"{item.LootDrop} {item.DropRate}"));
            Console.WriteLine($"{name}: silver {string.Join(" to ", silver)}; {string.Join(", ", loot)}");
        }
        return 0;
    }
}
