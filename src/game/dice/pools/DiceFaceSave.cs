/*
 * Turns a changed die face into plain names and numbers for the save, and back into a live face.
 * Of copies the values out and keeps only the names of the actions; Restore looks those names up
 * in BattleActionsList, so a renamed action is no longer found. FaceIndex is carried along for the
 * caller, as Restore doesn't use it.
 */
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>A face that was changed for good.</summary>
public sealed class DiceFaceSave
{
    public int FaceIndex { get; init; }

    public string FaceName { get; init; } = "";

    public string BattleActionName { get; init; } = "";

    [Range(EffectsValues.NO_VALUE, SaveSystem.MostRepeated)]
    public int ActionValue { get; init; }

    public bool EnableSecondAction { get; init; }

    public string SecondBattleActionName { get; init; } = "";

    [Range(EffectsValues.NO_VALUE, SaveSystem.MostRepeated)]
    public int SecondActionValue { get; init; }

    public static DiceFaceSave Of(DiceFace face, int index)
    {
        if (face.BattleAction is null)
            Debug.LogMistake("---- diceFace.BattleAction is NULL ----");
        // A second action that is switched off is saved with the value 0, whatever number the face
        // still holds.
        return new()
        {
            FaceIndex = index,
            FaceName = face.FaceName,
            BattleActionName = face.BattleAction?.Name ?? "",
            ActionValue = face.ActionValue,
            EnableSecondAction = face.EnableSecondAction,
            SecondBattleActionName = face.ActiveSecondAction?.Name ?? "",
            SecondActionValue = face.EnableSecondAction ? face.SecondActionValue : 0,
        };
    }

    /// <summary>The face anew, unless the game has lost what it did: then the die keeps the one it was made with.</summary>
    public DiceFace? Restore()
    {
        if (BattleActionsList.Instance.GetBattleAction(BattleActionName) is not { } action)
            return null;
        var face = new DiceFace(FaceName, ActionValue, action);
        // Losing only the second action doesn't cost the face: it comes back with its first action
        // and value.
        if (EnableSecondAction && BattleActionsList.Instance.GetBattleAction(SecondBattleActionName) is { } second)
        {
            face.EnableSecondAction = true;
            face.SecondActionValue = SecondActionValue;
            face.SecondBattleAction = second;
        }
        face.KeepForRun();
        return face;
    }
}
