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

    private static readonly ShownFace[] ChosenFaces = [Arena.PlainFace, new("CorruptAction", 2)];

    /// <summary>Of one throw.</summary>
    public static float Of(Dice die) => die.GetDiceFaces().Average(static face => Of(face));

    /// <summary>At its best use. A face that does harm counts only where it has to be used.</summary>
    public static float Of(ActionFace face)
    {
        var shown = ShownFace.Of(face);
        var trials =
            face.BattleAction is ChooseDiceAction
                ? ChosenFaces.Select(chosen => new Trial(shown, Chosen: chosen))
                : [new Trial(shown, TargetEnum.ENEMY), new Trial(shown, TargetEnum.PLAYER)];
        var best = trials
            .Select(static trial => trial.Outcome)
            .Where(static outcome => outcome != default)
            .Select(Of)
            .DefaultIfEmpty()
            .Max();
        return face.MustUse ? best : Math.Max(0, best);
    }

    /// <summary>Over the first two turns of a battle.</summary>
    public static float Of(OmenData blessing) => Of(new Trial(Face: null) { Blessing = blessing.Name }.Outcome);

    private static float Of(Outcome outcome)
    {
        var whole = outcome.Now + outcome.Later;
        return outcome.Hearts * Heart + outcome.Refreshes * Refresh - whole.Aimed - whole.Other * OtherEnemy - whole.Own * OwnPoint;
    }
}
