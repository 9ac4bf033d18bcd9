using System.Collections.Concurrent;

namespace Ondrel.Look;

/// <summary>What something is worth outside any battle, in points of an enemy's corruption.</summary>
internal static class Worth
{
    public const float Heart = 40;

    /// <summary>A character's own action that shows nothing in two turns pays later, or with others of its direction.</summary>
    private const float Unseen = 3;

    private const float OwnPoint = 1.2f,
        Refresh = 6;

    /// <summary>No player can be rid of more corruption than that.</summary>
    private const float Meter = 7;

    /// <summary>Not every battle has a second enemy.</summary>
    private const float OtherEnemy = .7f;

    private static readonly ShownFace[] ChosenFaces = [new("PurifyAction", 3), new("CorruptAction", 3)];

    /// <summary>
    /// A shop asks for every face of the pool, once for each offer. How some faces are aimed depends on the run that asks: no run
    /// may answer for another there.
    /// </summary>
    private static readonly ConcurrentDictionary<(ShownFace, Gauge?, string? Aiming), float> BestUses = new();

    /// <summary>Of one throw.</summary>
    public static float Of(Dice die) => die.GetDiceFaces().Average(static face => Of(face));

    /// <summary>At its best use. A face that does harm counts only where it has to be used.</summary>
    public static float Of(ActionFace face)
    {
        var best = RulesOfThumb.Usual(face) is { } known
            ? Of(known)
            : BestUses.GetOrAdd((ShownFace.Of(face), Gauge.Of(face), AimingOf(face)?.Name), static (_, face) => BestUse(face), face);
        return face.MustUse ? best : Math.Max(0, best);
    }

    /// <summary>For the player, on that die. The less an enemy's face corrupts, the better.</summary>
    public static float Of(ActionFace face, DiceInstance die) => die.DiceOwnerEnum == DiceOwnerEnum.ENEMY ? -Foe.BlowOf(face) : Of(face);

    /// <summary>Over the first two turns of a battle.</summary>
    public static float Of(OmenData blessing) => Of(new Trial(Face: null) { Blessing = blessing.Name }.Outcome);

    private static DiceActionLogic? AimingOf(ActionFace face) => face.BattleAction!.GetDiceActionLogic(face.ModifiedActionValue);

    private static float BestUse(ActionFace face)
    {
        var gauge = Gauge.Of(face);
        var plain = new Trial(ShownFace.Of(face)) { Gauge = gauge };
        return UsesOf(face, plain)
            .Select(use => (gauge?.Usual ?? [0]).Average(reading => Of((use with { Reading = reading }).Outcome)))
            .Where(static worth => worth != 0)
            .DefaultIfEmpty(Owners.Of(face.BattleAction!) is null ? 0 : Unseen)
            .Max();
    }

    /// <summary>The same trials that the face's moves have in a battle, so that none is played twice.</summary>
    private static IEnumerable<Trial> UsesOf(ActionFace face, Trial plain)
    {
        if (AimingOf(face) is DiceActionLogic_ChooseDice)
            return ChosenFaces.Select(chosen => plain.Choosing(face, chosen));
        TargetEnum[] aims = [.. Move.AimsOf(face)];
        return aims.Length == 0
            ? [plain]
            : aims.Where(static aim => aim is TargetEnum.ENEMY or TargetEnum.PLAYER).Select(aim => plain with { On = aim });
    }

    private static float Of(Outcome outcome)
    {
        var whole = outcome.Now + outcome.Later;
        // A lost heart empties the meter, which is far longer in a trial.
        var own = Math.Max(whole.Own, -Meter);
        return outcome.Hearts * Heart + outcome.Refreshes * Refresh - whole.Aimed - whole.Other * OtherEnemy - own * OwnPoint;
    }
}
