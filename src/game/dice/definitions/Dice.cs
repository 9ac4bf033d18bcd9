using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>
/// A die as it is defined: a name, a tier and six faces. What changes its faces works on a copy. Its asset is called like
/// the die itself, without blanks and with "Die" at the end: that is how saved runs find it.
/// </summary>
public class Dice : DataAsset
{
    /// <summary>As it is shown, with a "+" for each star.</summary>
    public string DiceName { get; init; } = null!;

    /// <summary>A text key in place of the one that the name gives.</summary>
    public string? CustomDiceNameID { get; init; }

    /// <summary>A guest: it leaves the pool when the battle ends.</summary>
    [Stored]
    public bool RemoveAfterBattle { get; set; }

    public DiceTier DiceTier { get; init; } = null!;

    [Stored]
    public DiceFace[] DiceFaces { get; set; } = [];

    /// <summary>Given by a mod; they take the place of the others, except in the daily run.</summary>
    public DiceFace[] DiceFacesModded { get; set; } = [];

    /// <summary>The die itself comes from a mod.</summary>
    [Stored]
    public bool Mod { get; set; }

    /// <summary>The character whom its card names; dice of enemies and hexes have none.</summary>
    public virtual Character? Owner => null;

    public bool IsModdedDie() => DiceFacesModded.Length > 0 && !GameController.Instance.IsDailyRun;

    /// <summary>The faces in use.</summary>
    public DiceFace[] GetDiceFaces(bool ignoreMod = false) => !ignoreMod && IsModdedDie() ? DiceFacesModded : DiceFaces;

    public void SetDiceFaces(DiceFace[] faces)
    {
        if (IsModdedDie())
            DiceFacesModded = faces;
        else
            DiceFaces = faces;
    }

    public void ToggleActionValueModifier(IReadOnlyList<ActionValueModifier> modifiers)
    {
        foreach (var face in GetDiceFaces())
            face.ToggleActionValueModifier(modifiers);
    }

    public void ResetActionValueModifiers()
    {
        foreach (var face in GetDiceFaces())
            face.ResetActionValueModifiers();
    }

    /// <summary>What a saved run remembers of it.</summary>
    public List<DiceFaceSave> GetForgedFaces()
    {
        List<DiceFaceSave> saves = [];
        var faces = GetDiceFaces();
        for (var i = 0; i < faces.Length; i++)
            if (faces[i].KeepChanges)
                saves.Add(DiceFaceSave.Of(faces[i], i));
        return saves;
    }

    /// <summary>Looks for this very face; -1 without it.</summary>
    public int GetDiceFaceIndex(DiceFace face) => Array.IndexOf(GetDiceFaces(), face);

    public DiceFace[] CopyDiceFacesAsNewInstances()
    {
        var faces = GetDiceFaces();
        var copies = new DiceFace[faces.Length];
        for (var i = 0; i < copies.Length; i++)
        {
            copies[i] = CopyDiceFaceAsNewInstances(i);
            copies[i].KeepChanges = faces[i].KeepChanges;
        }
        return copies;
    }

    /// <summary>The face as it would be on a new die.</summary>
    public DiceFace CopyDiceFaceAsNewInstances(int index)
    {
        var face = GetDiceFaces()[index];
        return face.EnableSecondAction
            ? new(face.FaceName, face.ActionValue, face.BattleAction, face.SecondActionValue, face.SecondBattleAction)
            : new(face.FaceName, face.ActionValue, face.BattleAction);
    }

    public virtual string GetNameID() => (CustomDiceNameID ?? DiceName.Replace("+", "").Replace(" ", "").Replace("Die", "")) + "_N";

    public string GetModdedName() => DiceName.Replace("+", "");

    public string GetLocalizedPlainName() => Mod ? GetModdedName() : LocalizationManager.Instance.GetLocalizedString(GetNameID());

    /// <summary>With the tier's stars, and a word about faces that a mod has given it.</summary>
    public string GetLocalizedName()
    {
        var texts = LocalizationManager.Instance;
        var name = DiceTier.GetDiceNameWithStars(GetLocalizedPlainName());
        return IsModdedDie() ? name + texts.GetLocalizedString("Space") + texts.GetLocalizedString("Custom") : name;
    }

    public bool DiceHasAction(BattleAction action) => GetDiceFaces().Any(face => face.BattleAction == action);

    public bool DiceHasKeepChangesFlag() => GetDiceFaces().Any(static face => face.KeepChanges);

    /// <summary>A die like this one with faces of its own, to play with or to change.</summary>
    public Dice InstantiateDataAssetTryingToCopyDiceFacesModded()
    {
        var copy = this.Copy();
        if (IsModdedDie())
            copy.DiceFacesModded = [.. DiceFacesModded.Select(static face => new DiceFace(face))];
        return copy;
    }

    /// <summary>What keeps the die's owner from using the face, if anything does. This is for dice that the player casts.</summary>
    public virtual string? FindMistake(DiceFace face)
    {
        // A chaotic face has become another by the time it is rolled.
        if (face.BattleAction is not { } first || ChaoticAction.IsOn(face))
            return null;
        var logic = first.GetDiceActionLogic(face.ActionValue);
        return first.FindCastMistake(logic, face.ActionValue)
            ?? face.SecondBattleAction switch
            {
                null => null,
                { DiceSecondActionLogic: null } second => $"{second} can't be a second action: it has no DiceSecondActionLogic",
                { DiceSecondActionLogic: DiceSecondActionLogic_ChooseTarget } second when logic!.Aim != CastAim.Unit =>
                    $"{second} is cast on the target of the first action, which has none",
                var second => second.FindCastMistake(second.DiceSecondActionLogic, face.SecondActionValue),
            };
    }

    protected override void Check(AssetCheck check)
    {
        check.That(DiceFaces.Length == 6, "A die has six faces", nameof(DiceFaces));
        foreach (var face in DiceFaces)
        {
            check.That(face.BattleAction is not null, "Every face does something", nameof(DiceFaces));
            check.That(
                face.EnableSecondAction == face.SecondBattleAction is not null,
                "A face with a second action enables it, and no other",
                nameof(DiceFaces)
            );
            check.ThatNone(FindMistake(face), nameof(DiceFaces));
        }
    }
}
