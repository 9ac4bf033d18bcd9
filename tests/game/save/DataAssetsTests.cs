/*
 * Checks that data assets can be written out as text, edited there and read back. The constructor
 * loads the game's assets and gives a save system two of them to persist in a temporary folder.
 * One test edits the die's file between loads, and the other writes each asset over itself and
 * expects the same text again.
 */
namespace Ondrel.Tests;

/// <summary>Assets in text files, for developers.</summary>
public sealed class DataAssetsTests : GameTest
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("assets");
    private readonly PlayerDice die;
    private readonly DataAssetsSaveSystem files;

    public DataAssetsTests()
    {
        World.Storage.Folder = folder.FullName;
        World.Assets.Load(GameContent.Assets);
        die = AssetsReference.Asset<PlayerDice>("GalaxyDie");
        files = new() { ObjectsToPersist = [AssetsReference.Asset<Character>("Vevuvu"), die] };
    }

    private string FileOfDie => Path.Combine(folder.FullName, "SaveData1.json");

    public override void Dispose()
    {
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_changed_file_changes_its_asset_until_all_is_reset()
    {
        var action = die.DiceFaces[0].BattleAction;
        // On the still empty folder this load also writes the files; the die, second in
        // ObjectsToPersist, is in SaveData1.json.
        files.LoadData();
        var text = File.ReadAllText(FileOfDie);
        Assert.Contains("\"BattleAction\": \"ConjureAction\"", text);
        File.WriteAllText(FileOfDie, text.Replace("\"ActionValue\": 3", "\"ActionValue\": 9"));
        files.LoadData();
        Assert.Equal((9, action), (die.DiceFaces[2].ActionValue, die.DiceFaces[0].BattleAction));

        // This is built from the first text, so it holds ActionValue 3 again. That 9 stays shows
        // that nothing is taken from a file whose action is refused.
        File.WriteAllText(FileOfDie, text.Replace("ConjureAction", "NoAction"));
        files.LoadData();
        Assert.Equal((9, action), (die.DiceFaces[2].ActionValue, die.DiceFaces[0].BattleAction));

        files.DeleteFile();
        Assert.Equal(3, die.DiceFaces[2].ActionValue);
        Assert.Empty(folder.GetFiles());
    }

    [Fact]
    public void Every_asset_comes_back_from_its_own_text()
    {
        foreach (var asset in World.Assets.All<DataAsset>())
        {
            var text = AssetText.Write(asset);
            AssetText.Overwrite(asset, text);
            Assert.Equal(text, AssetText.Write(asset));
        }
    }
}
