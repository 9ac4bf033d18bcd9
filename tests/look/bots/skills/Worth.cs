using System.Collections.Concurrent;
using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>What something is worth outside any battle, in points of an enemy's corruption, as <see cref="Trial"/>s show it.</summary>
internal static class Worth
{
    private const float Heart = 14,
        OwnPoint = 1.2f,
        Refresh = 6;

    /// <summary>Not every battle has a second enemy.</summary>
    private const float OtherEnemy = .7f;

    /// <summary>Of the soul, late in a turn.</summary>
    private const int UsualHeat = 4;

    private static readonly ShownFace[] ChosenFaces = [Arena.PlainFace, new("CorruptAction", 2)];

    /// <summary>A shop asks for every face of the pool, once for each offer.</summary>
    private static readonly ConcurrentDictionary<ShownFace, float> BestUses = new();

    /// <summary>Of one throw.</summary>
    public static float Of(Dice die) => die.GetDiceFaces().Average(static face => Of(face));

    /// <summary>At its best use. A face that does harm counts only where it has to be used.</summary>
    public static float Of(ActionFace face)
    {
        var best = BestUses.GetOrAdd(ShownFace.Of(face), static (_, face) => BestUse(face), face);
        return face.MustUse ? best : Math.Max(0, best);
    }

    /// <summary>Over the first two turns of a battle.</summary>
    public static float Of(OmenData blessing) => Of(new Trial(Face: null) { Blessing = blessing.Name }.Outcome);

    private static float BestUse(ActionFace face) =>
        HandWorth.Usual(face.BattleAction)
        ?? OddsWorth.Of(face)
        ?? TrialsOf(face)
            .Select(static trial => trial.Outcome)
            .Where(static outcome => outcome != default)
            .Select(Of)
            .DefaultIfEmpty()
            .Max();

    /// <summary>The same trials that the face's moves have in a battle, so that none is played twice.</summary>
    private static IEnumerable<Trial> TrialsOf(ActionFace face)
    {
        var plain = new Trial(ShownFace.Of(face))
        {
            Heat = Trial.ReadsHeat(face) ? UsualHeat : null,
            Orb = Trial.NeedsOrbs(face) ? 0 : null,
        };
        if (face.BattleAction?.GetDiceActionLogic(face.ActionValue) is DiceActionLogic_ChooseDice)
            return ChosenFaces.Select(chosen => plain with { Chosen = chosen });
        TargetEnum[] aims = [.. Move.AimsOf(face)];
        return aims.Length == 0
            ? [plain]
            : aims.Where(static aim => aim is TargetEnum.ENEMY or TargetEnum.PLAYER).Select(aim => plain with { On = aim });
    }

    private static float Of(Outcome outcome)
    {
        var whole = outcome.Now + outcome.Later;
        return outcome.Hearts * Heart + outcome.Refreshes * Refresh - whole.Aimed - whole.Other * OtherEnemy - whole.Own * OwnPoint;
    }
}
