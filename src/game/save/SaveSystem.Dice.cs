namespace Ondrel;

/// <summary>The run's dice. A die is saved as its name and the faces that were forged on it.</summary>
public sealed partial class SaveSystem
{
    private const string DiceInventoryKey = "DiceInventorySave";

    private static PlayerDiceInventoryData DicePool => AssetsReference.Instance.DicePool;

    /// <summary>The die itself while none of its faces is forged, else a copy with those faces.</summary>
    public static Dice TryToCreateForgedDice(DiceSave save, Dice die, out bool isForged)
    {
        isForged = save.DiceFaceForged.Count > 0;
        if (!isForged)
            return die;
        var forged = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var faces = forged.GetDiceFaces();
        foreach (var face in save.DiceFaceForged)
            if ((uint)face.FaceIndex < faces.Length)
                faces[face.FaceIndex] = face.Restore() ?? faces[face.FaceIndex];
        return forged;
    }

    public void SaveDiceInventory() => SaveKey(DiceInventoryKey, GetDiceInventorySave());

    public DiceInventorySave GetDiceInventorySave() =>
        new()
        {
            DiceSaves = DicePool.InventoryItems.ConvertAll(static item => new DiceSave
            {
                DiceName = item.Name,
                DiceAmount = item.Amount,
                DiceFaceForged = item.Dice.GetForgedFaces(),
            }),
        };

    /// <summary>Dice that no longer exist are left out. If none is left, the character begins anew with the usual ones.</summary>
    public void LoadDiceInventory()
    {
        DicePool.ClearAllDices();
        var saves = LoadKey<DiceInventorySave>(DiceInventoryKey).DiceSaves;
        foreach (var save in saves)
            if (AllPlayerDicesList.Instance.GetDice(save.DiceName + "die") is { } die)
                DicePool.IncreaseDiceAmount(
                    TryToCreateForgedDice(save, die, out _),
                    save.DiceAmount,
                    insertAsFirst: false,
                    updateDicePoolText: true
                );
        if (saves.Count > 0 && DicePool.InventoryItems.Count == 0)
            DicePool.OnResetToStartRunState();
    }
}
