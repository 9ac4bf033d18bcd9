namespace Ondrel;

/// <summary>The way of everything that outlives the program.</summary>
public sealed class SaveSystem
{
    private const string SaveFileName = "SaveFile.sav", DiceInventoryKey = "DiceInventorySave", StarterDiceSetKey = "ModStarterDiceSetBattleString";

    private readonly KeyStore store = World.Current.Storage.Load(SaveFileName);

    public static SaveSystem Instance => World.Current.Get<SaveSystem>();

    private static PlayerDiceInventoryData DicePool => AssetsReference.Instance.DicePool;

    public T LoadKey<T>(string key) => store.Get<T>(key);

    public T LoadKey<T>(string key, T defaultValue) => store.Get(key, defaultValue);

    public void SaveKey<T>(string key, T value) => store.Set(key, value);

    /// <summary>Whether keys (1) or the mouse (0) led through the menus last.</summary>
    public void SaveControls(int controls) => SaveKey("ControlsSave", controls);

    /// <summary>Writes everything to the disk.</summary>
    public void StoreCachedFile() => World.Current.Storage.Save(SaveFileName, store);

    public void SaveDiceInventory() => SaveKey(DiceInventoryKey, GetDiceInventorySave());

    public DiceInventorySave GetDiceInventorySave() => new()
    {
        DiceSaves = [.. DicePool.InventoryItems.Select(static item => new DiceSave { DiceName = item.Name, DiceAmount = item.Amount, DiceFaceForged = item.Dice.GetForgedFaces() })],
    };

    /// <summary>Dice that no longer exist are left out.</summary>
    public void LoadDiceInventory()
    {
        DicePool.ClearAllDices();
        foreach (var save in LoadKey<DiceInventorySave>(DiceInventoryKey).DiceSaves)
            if (AllPlayerDicesList.Instance.GetDice(save.DiceName + "die") is { } die)
                DicePool.IncreaseDiceAmount(TryToCreateForgedDice(save, die), save.DiceAmount, insertAsFirst: false, updateDicePoolText: true);
    }

    /// <summary>The starter dice that a mod gives the character in this run.</summary>
    public ModStarterDiceSetSave? LoadModStarterDiceSetBattle(string characterName) => LoadKey<ModStarterDiceSetSave?>(characterName + StarterDiceSetKey, null);

    private static Dice TryToCreateForgedDice(DiceSave save, Dice die)
    {
        if (save.DiceFaceForged.Count == 0) return die;
        var forged = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        var faces = forged.GetDiceFaces();
        foreach (var face in save.DiceFaceForged)
            if ((uint)face.FaceIndex < faces.Length) faces[face.FaceIndex] = face.Restore() ?? faces[face.FaceIndex];
        return forged;
    }
}
