/*
 * Writes each listed asset to a JSON file of its own and reads it back into the same object.
 * Saving, loading and deleting all walk the list by index and get the file from PathOf, so they
 * agree only while list and file name stay the same.
 */
using System.Text.Json;

namespace Ondrel;

/// <summary>Keeps assets of a running game in text files, for developers to read, to change and to load again.</summary>
public sealed class DataAssetsSaveSystem : DataAsset
{
    /// <summary>
    /// The position is part of the file name. After a change of order, a file would be loaded into
    /// another asset.
    /// </summary>
    public IReadOnlyList<DataAsset> ObjectsToPersist { get; set; } = [];

    public string GameDataFileName { get; set; } = "SaveData";

    public void SaveData()
    {
        Debug.Log("Saving data");
        for (var i = 0; i < ObjectsToPersist.Count; i++)
            Save(i);
    }

    /// <summary>
    /// An asset without a file is written out as it is now, which gives developers something to
    /// edit.
    /// </summary>
    public void LoadData()
    {
        Debug.Log("Trying to load");
        for (var i = 0; i < ObjectsToPersist.Count; i++)
        {
            Debug.Log(PathOf(i));
            if (File.Exists(PathOf(i)))
            {
                Debug.Log("File exists, loading file");
                Load(i);
            }
            else
            {
                Debug.Log("File not found, creating a new one");
                Save(i);
            }
        }
    }

    /// <summary>The assets are as the content has them again.</summary>
    public void DeleteFile()
    {
        for (var i = 0; i < ObjectsToPersist.Count; i++)
        {
            World.Current.Assets.ResetToBuildState(ObjectsToPersist[i]);
            Debug.Log(PathOf(i));
            File.Delete(PathOf(i));
            Debug.Log(File.Exists(PathOf(i)) ? "File still exists" : "File deleted");
        }
    }

    /// <summary>
    /// The second asset, for example, goes to SaveData1.json. The storage must have a folder.
    /// </summary>
    private string PathOf(int index) => Path.Combine(World.Current.Storage.Folder!, $"{GameDataFileName}{index}.json");

    private void Save(int index)
    {
        // Does nothing if the folder exists, but writing into a missing one would throw.
        Directory.CreateDirectory(World.Current.Storage.Folder!);
        File.WriteAllText(PathOf(index), AssetText.Write(ObjectsToPersist[index]));
        if (File.Exists(PathOf(index)))
            Debug.Log("Data saved at " + PathOf(index));
    }

    /// <summary>A file with a mistake changes nothing.</summary>
    private void Load(int index)
    {
        // Only malformed JSON is logged and passed over, so the next assets still load. A failure
        // to read the file goes up to the caller.
        try
        {
            AssetText.Overwrite(ObjectsToPersist[index], File.ReadAllText(PathOf(index)));
        }
        catch (JsonException mistake)
        {
            Debug.Log(mistake.Message);
        }
    }
}
