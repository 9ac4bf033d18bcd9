/*
 * Stores which player holds the keyboard, the mouse and which pads, and gives them back from that
 * record. Saving takes a snapshot of the mapper's players and writes it as JSON; loading checks
 * the record, sets keyboard and mouse, and then hands out the pads in two passes. When the first
 * pad appears only after the start, the pads are restored by a deferred run at the end of the
 * step, and a flag keeps the stored record from being overwritten until then.
 */
using System.Collections;
using System.Text.Json;

namespace Ondrel;

/// <summary>Which player has which controller.</summary>
public sealed partial class ZRPreferencesBindingStore
{
    /// <summary>
    /// Writing and reading share these options, so that property names are spelled alike on both
    /// sides.
    /// </summary>
    private static readonly JsonSerializerOptions RecordFormat = new(JsonSerializerDefaults.Web);

    /// <returns>False, with a line in the log, when nothing could be written; the stored record is then as it was.</returns>
    public bool SaveControllerAssignments()
    {
        var record = new ControllerAssignmentSaveInfo
        {
            Players =
            [
                .. Mapper.Players.Select(static player => new ControllerAssignmentSaveInfo.PlayerInfo
                {
                    Id = player.Id,
                    HasKeyboard = player.HasKeyboard,
                    HasMouse = player.HasMouse,
                    Joysticks =
                    [
                        .. player.Joysticks.Select(static joystick => new ControllerAssignmentSaveInfo.JoystickInfo
                        {
                            InstanceGuid = joystick.Identifier.DeviceInstanceGuid,
                            HardwareIdentifier = joystick.Identifier.HardwareIdentifier,
                            Id = joystick.Id,
                        }),
                    ],
                }),
            ],
        };
        // Both steps belong in the try, as either the write or the flush may fail.
        try
        {
            Write(Keys.ControllerAssignments, JsonSerializer.Serialize(record, RecordFormat));
            Flush();
            return true;
        }
        catch (Exception exception)
        {
            World.Log.WriteOnce($"Who has which controller could not be stored: {exception.Message}");
            return false;
        }
    }

    /// <returns>Whether there was a record to restore.</returns>
    public bool LoadControllerAssignmentsNow()
    {
        if (LoadControllerAssignmentData() is not { } record)
            return false;
        foreach (var player in Mapper.Players)
        {
            // A player whom the record does not name keeps what it holds now.
            if (record.FindPlayer(player.Id) is not { } stored)
                continue;
            if (LoadKeyboardAssignments)
                player.HasKeyboard = stored.HasKeyboard;
            if (LoadMouseAssignments)
                player.HasMouse = stored.HasMouse;
        }
        if (LoadJoystickAssignments)
            LoadJoystickAssignmentsNow(record);
        return true;
    }

    /// <summary>
    /// First each pad that is known exactly goes to its player, then one of the same model takes the place of each that is not.
    /// </summary>
    private static bool LoadJoystickAssignmentsNow(ControllerAssignmentSaveInfo? record)
    {
        // This comes before anything is cleared, so without pads or a record the players stay as
        // they are.
        if (Mapper.Joysticks.Count == 0 || record is null)
            return false;
        // Pads handed out before would otherwise stay with their holder beside the restored owner.
        foreach (var player in Mapper.Players)
            player.ClearJoysticks();
        // Made into an array because both passes walk it.
        var stored = Mapper
            .Players.SelectMany(player =>
                record.FindPlayer(player.Id)?.Joysticks.Select(joystick => (Player: player, Joystick: joystick)) ?? []
            )
            .ToArray();
        var found = new List<(Joystick Joystick, int OldJoystickId)>();
        foreach (var (player, old) in stored)
            if (FindJoystickPrecise(old) is { } joystick)
                Give(player, joystick, old.Id);
        foreach (var (player, old) in stored)
        {
            // Find gives an empty pair when nothing matches, so known is then null. If two players
            // had stored the same pad with id 3 and it is not known exactly, the first takes a
            // free pad of that model, noted under 3, and the second finds that note and gets the
            // same pad instead of another one.
            var known = found.Find(entry => entry.OldJoystickId == old.Id).Joystick;
            if ((known ?? FindJoysticksImprecise(old).FirstOrDefault(IsFree)) is { } joystick)
                Give(player, joystick, old.Id);
        }
        // Runs last, so that it sees the restored owners.
        if (Definition.AutoAssignJoysticks)
            Mapper.AutoAssignJoysticks();
        return true;

        bool IsFree(Joystick joystick) => !found.Exists(entry => entry.Joystick == joystick);

        void Give(InputPlayer player, Joystick joystick, int oldId)
        {
            // A pad is noted once, under the first old id that claimed it, even if it is given out
            // again.
            if (IsFree(joystick))
                found.Add((joystick, oldId));
            player.AddController(joystick);
        }
    }

    /// <summary>
    /// An empty guid identifies nothing; compared as it is, it would match a pad that has none
    /// either.
    /// </summary>
    private static Joystick? FindJoystickPrecise(ControllerAssignmentSaveInfo.JoystickInfo old) =>
        old.InstanceGuid == default
            ? null
            : Mapper.Joysticks.FirstOrDefault(joystick => joystick.Identifier.DeviceInstanceGuid == old.InstanceGuid);

    private static IEnumerable<Joystick> FindJoysticksImprecise(ControllerAssignmentSaveInfo.JoystickInfo old) =>
        old.HardwareIdentifier == ""
            ? []
            : Mapper.Joysticks.Where(joystick =>
                joystick.Identifier.HardwareIdentifier.Equals(old.HardwareIdentifier, StringComparison.OrdinalIgnoreCase)
            );

    /// <summary>
    /// The mapper's pads are read only after the wait, so those connected until then take part too.
    /// The record is saved afterwards because it still holds the old ids and guids, and only then
    /// is the flag lowered.
    /// </summary>
    private IEnumerator LoadJoystickAssignmentsDeferred()
    {
        deferredJoystickAssignmentLoadPending = true;
        yield return Wait.EndOfStep;
        LoadJoystickAssignmentsNow(LoadControllerAssignmentData());
        SaveControllerAssignments();
        deferredJoystickAssignmentLoadPending = false;
    }

    /// <summary>A record that is damaged or names nobody is none.</summary>
    private ControllerAssignmentSaveInfo? LoadControllerAssignmentData()
    {
        try
        {
            var text = Read(Keys.ControllerAssignments);
            var record = text == "" ? null : JsonSerializer.Deserialize<ControllerAssignmentSaveInfo>(text, RecordFormat);
            // At least one player is needed, and no entry may be null or lack its list of pads,
            // since the loading code walks those lists unchecked.
            return record is { Players: [_, ..] players } && players.TrueForAll(static player => player?.Joysticks is not null)
                ? record
                : null;
        }
        catch (JsonException)
        {
            // Text that is no JSON and a player without one of its required properties both end
            // here.
            return null;
        }
    }
}
