namespace Ondrel;

/// <summary>What a run consists of, as it is saved and continued.</summary>
public sealed partial class SaveSystem
{
    private const string DiceInventoryKey = "DiceInventorySave",
        StarShardsSpentAmountKey = "StarShardsSpentAmountSave",
        StarterDiceSetKey = "ModStarterDiceSetBattleString";

    private static PlayerDiceInventoryData DicePool => AssetsReference.Instance.DicePool;

    public void SaveDiceInventory() => SaveKey(DiceInventoryKey, GetDiceInventorySave());

    public void DeleteStarShardsSpentAmountSaveString() => DeleteKey(StarShardsSpentAmountKey);

    public DiceInventorySave GetDiceInventorySave() =>
        new()
        {
            DiceSaves =
            [
                .. DicePool.InventoryItems.Select(static item => new DiceSave
                {
                    DiceName = item.Name,
                    DiceAmount = item.Amount,
                    DiceFaceForged = item.Dice.GetForgedFaces(),
                }),
            ],
        };

    /// <summary>Dice that no longer exist are left out.</summary>
    public void LoadDiceInventory()
    {
        DicePool.ClearAllDices();
        foreach (var save in LoadKey<DiceInventorySave>(DiceInventoryKey).DiceSaves)
            if (AllPlayerDicesList.Instance.GetDice(save.DiceName + "die") is { } die)
                DicePool.IncreaseDiceAmount(
                    TryToCreateForgedDice(save, die),
                    save.DiceAmount,
                    insertAsFirst: false,
                    updateDicePoolText: true
                );
    }

    /// <summary>The starter dice that a mod gives the character in this run.</summary>
    public ModStarterDiceSetSave? LoadModStarterDiceSetBattle(string characterName) =>
        LoadKey<ModStarterDiceSetSave?>(characterName + StarterDiceSetKey, null);

    private static Dice TryToCreateForgedDice(DiceSave save, Dice die)
    {
        if (save.DiceFaceForged.Count == 0)
            return die;
        var forged = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var faces = forged.GetDiceFaces();
        foreach (var face in save.DiceFaceForged)
            if ((uint)face.FaceIndex < faces.Length)
                faces[face.FaceIndex] = face.Restore() ?? faces[face.FaceIndex];
        return forged;
    }
}
