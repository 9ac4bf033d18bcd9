namespace Ondrel;

/// <summary>The run's dice. A die is saved as its name and the faces that were forged on it.</summary>
public sealed partial class SaveSystem
{
    private const string DiceInventoryKey = "DiceInventorySave",
        StandInDiceKey = "StandInDiceSave";

    private static PlayerDiceInventoryData DicePool => PlayerDiceHolder.Instance.DicePool;

    /// <summary>The die itself while none of its faces is forged, else a copy with those faces.</summary>
    public static Dice TryToCreateForgedDice(DiceSave save, Dice die, out bool isForged)
    {
        isForged = save.DiceFaceForged.Count > 0;
        if (!isForged)
            return die;
        var forged = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var faces = forged.GetDiceFaces();
        foreach (var face in save.DiceFaceForged)
            if ((uint)face.FaceIndex < faces.Length && face.Restore() is { } restored)
            {
                restored.Timeless = faces[face.FaceIndex].Timeless;
                faces[face.FaceIndex] = restored;
            }
        return forged;
    }

    public void SaveDiceInventory() => SaveKey(DiceInventoryKey, GetDiceInventorySave());

    public DiceInventorySave GetDiceInventorySave() =>
        new() { DiceSaves = WithMissing(LoadKey(DiceInventoryKey, new DiceInventorySave()).DiceSaves, GetDiceSaves(), IsMissing) };

    /// <summary>Dice that the game lacks are left out.</summary>
    public void LoadDiceInventory()
    {
        DicePool.ClearAllDices();
        var saves = LoadKey<DiceInventorySave>(DiceInventoryKey).DiceSaves;
        foreach (var save in saves)
            if (Find(save) is { } die)
                DicePool.IncreaseDiceAmount(
                    TryToCreateForgedDice(save, die, out _),
                    save.DiceAmount,
                    insertAsFirst: false,
                    updateDicePoolText: true
                );
        if (HasKey(StandInDiceKey) && !saves.Exists(IsMissing))
            TakeStandInDiceBack();
    }

    /// <summary>While the game lacks all dice of a run, the character plays on with the usual ones.</summary>
    public void GiveStandInDice()
    {
        if (DicePool.InventoryItems.Count > 0 || LoadKey<DiceInventorySave>(DiceInventoryKey).DiceSaves.Count == 0)
            return;
        DicePool.OnResetToStartRunState();
        SaveKey(StandInDiceKey, new DiceInventorySave { DiceSaves = GetDiceSaves() });
    }

    private static PlayerDice? Find(DiceSave save) => AllPlayerDicesList.Instance.GetDice(save.DiceName + "die");

    private static bool IsMissing(DiceSave save) => Find(save) is null;

    private static List<DiceSave> GetDiceSaves() =>
        DicePool.InventoryItems.ConvertAll(static item => new DiceSave
        {
            DiceName = item.Name,
            DiceAmount = item.Amount,
            DiceFaceForged = item.Dice.GetForgedFaces(),
        });

    /// <summary>The run's own dice are back. Of those that stood in for them, only what was forged or gained since stays.</summary>
    private void TakeStandInDiceBack()
    {
        foreach (var save in LoadKey(StandInDiceKey, new DiceInventorySave()).DiceSaves)
            if (Find(save) is { } die && DicePool.GetDiceAmount(die) is > 0 and var left)
                DicePool.DecreaseDiceAmount(die, Math.Min(save.DiceAmount, left), updateDicePoolText: true);
        Cache.Remove(StandInDiceKey);
        SaveDiceInventory();
    }
}
