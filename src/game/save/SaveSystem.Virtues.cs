namespace Ondrel;

/// <summary>The virtues of a run.</summary>
public sealed partial class SaveSystem
{
    private const string RunesKey = "RunesSave";

    public PlayerCurrentRunes PlayerCurrentRunes => PlayerCurrentRunes.Instance;

    public void SaveRunes() => SaveKey(RunesKey, RuneSaves.Of(PlayerCurrentRunes.Runes));

    /// <summary>A run without a record goes on with the character's own virtues.</summary>
    public void LoadRunes()
    {
        if (HasKey<RuneSaves>(RunesKey))
        {
            PlayerCurrentRunes.SetRunes(LoadKey<RuneSaves>(RunesKey).Restore());
            return;
        }
        PlayerCurrentRunes.SetRunesToCurrentCharacterRunes();
        SaveRunes();
        StoreCachedFile();
    }
}
