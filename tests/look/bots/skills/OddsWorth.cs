namespace Ondrel.Look;

/// <summary>What a <see cref="Trial"/> can't tell, for it pays only by chance over a whole battle, or together with another effect.</summary>
internal static class OddsWorth
{
    /// <summary>For each point of a face's value.</summary>
    private static readonly Dictionary<string, float> Points = new()
    {
        ["PlayerSelfCriticalAction"] = .3f,
        ["PlayerSelfCriticalMultiplierAction"] = 7,
        ["PlayerSelfEolicDivinationAction"] = 3.5f,
        ["PlayerSelfThunderingRiposteAction"] = 5,
        ["PlayerSelfWindReadingAction"] = .4f,
        ["CheckBrillianceAction"] = .15f,
    };

    /// <summary>Nothing for a face that a trial judges.</summary>
    public static float? Of(ActionFace face) =>
        face.BattleAction is { } action && Points.TryGetValue(action.Name, out var points) ? points * face.ModifiedActionValue : null;
}
