using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// Makes dice of a table. A row has a name, a tier and six faces, each written as "Purify 3" or, with two actions, as
/// "Corrupt 1 + Purify 4".
/// </summary>
internal sealed class DiceGeneratorCSV : CSVReaderAdvanced
{
    private const int FirstFace = 2,
        Faces = 6;

    /// <summary>Whose dice the table holds.</summary>
    public required Character DiceCattegory { get; init; }

    public List<Dice> DiceSuccefullyGeneratedList { get; } = [];

    /// <summary>With a face whose action the game doesn't have.</summary>
    public List<Dice> DiceMissingActionList { get; } = [];

    protected override void ProcessValues(string[,] input)
    {
        for (var row = 0; row < input.GetLength(1); row++)
        {
            var faces = Enumerable.Range(FirstFace, Faces).Select(column => ReadFace(input[column, row])).ToArray();
            var die = new PlayerDice
            {
                Name = input[0, row].Replace(" ", "") + "Die",
                DiceName = input[0, row],
                DiceTier = DiceTiersList.Instance.GetDiceTier(input[1, row])
                    ?? throw new FormatException($"There is no tier {input[1, row]}"),
                Character = DiceCattegory,
                DiceFaces = faces,
            };
            var isWhole = Array.TrueForAll(faces, static face =>
                face.BattleAction is not null && face.EnableSecondAction == face.SecondBattleAction is not null
            );
            (isWhole ? DiceSuccefullyGeneratedList : DiceMissingActionList).Add(die);
        }
    }

    private static DiceFace ReadFace(string cell)
    {
        var (first, second) = cell.Split('+', StringSplitOptions.TrimEntries) switch
        {
            [var only] => (only, null),
            [var one, var other] => (one, other),
            _ => throw new FormatException($"A face has one or two actions, not {cell}"),
        };
        var (value, action) = ReadAction(first);
        if (second is null)
            return new(cell, value, action);
        var (secondValue, secondAction) = ReadAction(second);
        return new(cell, value, action, secondValue, secondAction);
    }

    /// <summary>An action without a number has no value.</summary>
    private static (int Value, BattleAction? Action) ReadAction(string text)
    {
        var blank = text.LastIndexOf(' ');
        return int.TryParse(text[(blank + 1)..], out var value)
            ? (value, BattleActionsList.Instance.GetBattleAction(text[..Math.Max(0, blank)]))
            : (EffectsValues.NO_VALUE, BattleActionsList.Instance.GetBattleAction(text));
    }
}
