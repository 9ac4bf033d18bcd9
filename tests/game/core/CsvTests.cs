/*
 * Checks the way from CSV text to usable data: splitting lines, cutting out the table, reading
 * several numbers from a cell, and building loot tables and dice from rows. ProcessFile_Editor
 * takes the text of CsvFile and ends in ProcessValues, which the nested Table overrides to keep
 * each row as one string joined by bars. Errors are not thrown but logged, and the tests read them
 * from Lines.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class CsvTests : GameTest
{
    /// <summary>
    /// StartY is 0 because the line would otherwise be skipped as a header. A comma inside quotes
    /// does not split and a doubled quote stands for one. A trailing comma adds no field, while a
    /// trailing carriage return adds an empty one.
    /// </summary>
    [Theory]
    [InlineData("\"a,b\",\"say \"\"hi\"\"\"", "a,b|say \"hi\"")]
    [InlineData(",a", "|a")]
    [InlineData("a,", "a")]
    [InlineData("a,,b\r", "a||b|")]
    [InlineData("\"\",a", "\"|a")]
    public void A_line_is_split_into_its_fields(string line, string fields)
    {
        var table = new Table { StartY = 0, CsvFile = new(line) };
        table.ProcessFile_Editor();
        Assert.Equal([fields], table.Rows);
    }

    /// <summary>
    /// The short row "1,2" is filled up to the three columns of the header. With StartX at 2 the
    /// reading runs to x = 4 in a grid whose last index is 3; that access is logged once and the
    /// cells stay empty.
    /// </summary>
    [Fact]
    public void An_import_skips_the_header_and_logs_cells_beyond_the_table()
    {
        var table = new Table { Name = "Loot", CsvFile = new("a,b,c\n1,2\n3,4,5") };
        table.ProcessFile_Editor();
        Assert.Equal(["1|2|", "3|4|5"], table.Rows);

        table.StartX = 2;
        table.YLength = 1;
        table.ProcessValues(table.CsvFile.Text);
        Assert.Equal(["||"], table.Rows);
        Assert.Contains("[ERROR: Loot]Attempted to access (4, 1) at a (4, 4) grid", Assert.Single(Lines));
    }

    /// <summary>
    /// Semicolon, dash and slash all separate numbers, and spaces are dropped first. Text that is
    /// no number becomes 0, as the x does, and "null" becomes -2. Two delimiters in a row make the
    /// whole cell fail: the result is null and an error is logged.
    /// </summary>
    [Theory]
    [InlineData("3;5", new[] { 3, 5 })]
    [InlineData("2 - 4/x", new[] { 2, 4, 0 })]
    [InlineData("null", new[] { -2 })]
    [InlineData("1--2", null)]
    public void A_cell_holds_several_numbers(string cell, int[]? numbers)
    {
        CSVUtility.TryParseMultipleValuesCell(cell, out int[]? parsed, noSpace: true);
        Assert.Equal(numbers, parsed);
        Assert.Equal(numbers is null, Lines.Exists(static line => line.Contains("Wrong delimiter")));
    }

    /// <summary>
    /// Loot and rate are paired by position, Wing with .5 and Fang with .25. The lookup uses the
    /// name in lower case without its space.
    /// </summary>
    [Fact]
    public void The_example_pairs_each_loot_with_its_chance()
    {
        var table = new ExampleCSV { CsvFile = new("name,silver,loot,rate\nCave Bat,2-5,Wing; Fang,0.5; 0.25") };
        table.ProcessFile_Editor();
        var bat = table.GetDropSystemValues("cavebat")!;
        Assert.Equal([2, 5], bat.SilverYieldMinMax);
        Assert.Equal([new("Wing", .5f), new("Fang", .25f)], bat.ItemsRate);
    }

    /// <summary>
    /// The second row names an action that the assets do not have, so its die goes to the list of
    /// missing actions. The plus sign in the third face of the first row gives that face two
    /// actions, each with its own value. Names lose their spaces and gain "Die".
    /// </summary>
    [Fact]
    public void Dice_are_made_of_a_table_and_those_with_unknown_actions_stand_apart()
    {
        World.Assets.Load(GameContent.Assets);
        const string table = """
            name,tier,1,2,3,4,5,6
            Tidal Ring,Safe,Purify 3,Purify 3,Corrupt 1 + Area Purify 4,Purify 2,Purify 2,Corrupt 1
            Odd One,Safe,Purify 3,Somersault 3,Purify 3,Purify 2,Purify 2,Corrupt 1
            """;
        var dice = new DiceGeneratorCSV { CsvFile = new(table), DiceCattegory = AssetsReference.Asset<Character>("Any") };
        dice.ProcessFile_Editor();
        Assert.Equal("OddOneDie", Assert.Single(dice.DiceMissingActionList).Name);
        var ring = Assert.Single(dice.DiceSuccefullyGeneratedList);
        Assert.Equal(("TidalRingDie", "Safe"), (ring.Name, ring.DiceTier.Name));
        var face = ring.DiceFaces[2];
        Assert.Equal(
            ("CorruptAction", 1, "AreaPurifyAction", 4),
            (face.BattleAction!.Name, face.ActionValue, face.SecondBattleAction!.Name, face.SecondActionValue)
        );
    }

    private sealed class Table : CSVReaderAdvanced
    {
        public string[] Rows { get; private set; } = [];

        /// <summary>
        /// The first dimension of the grid is x and the second y, so each y yields one row.
        /// </summary>
        protected override void ProcessValues(string[,] input) =>
            Rows = [.. Along(1, input).Select(y => string.Join('|', Along(0, input).Select(x => input[x, y])))];

        private static IEnumerable<int> Along(int dimension, string[,] grid) => Enumerable.Range(0, grid.GetLength(dimension));
    }
}
