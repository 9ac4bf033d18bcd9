using System.Collections;
using System.Text.RegularExpressions;

namespace Ondrel;

/// <summary>The one place where the game's texts come from.</summary>
public sealed partial class LocalizationManager : PersistentSingleton<LocalizationManager>
{
    private const string ForPads = "_Pad";

    private TextTable? currentBattleTable;

    /// <summary>Raised once, when there are texts. Whoever needs them earlier asks <see cref="LocalizationTableLoaded"/> first.</summary>
    public VoidEvent OnLocalizedTableLoaded { get; } = new();

    public bool LocalizationTableLoaded { get; private set; }

    /// <summary>For screens that show texts while the language can change. The new texts are there by then.</summary>
    public event Action? OnLanguageChanged;

    /// <summary>While the player's own effect is described, texts say "you" in place of "the bearer".</summary>
    public bool SpeaksToBearer { get; set; }

    private LocalizationSettings Settings => World.Get<LocalizationSettings>();

    /// <summary>
    /// The text in the current language. While keys or a pad play, one that names what the mouse does has a second form for them. A
    /// key without a text gives one that says so.
    /// </summary>
    public string GetLocalizedString(string? id)
    {
        var isPad = InputManager.InstanceOrNull is { IsJoystickBeingUsed: true };
        if (id is not null && ((isPad ? currentBattleTable?.Find(id + ForPads) : null) ?? currentBattleTable?.Find(id)) is { } text)
            return ForBearer().Replace(text, SpeaksToBearer ? "$1" : "$2");
        var failure = $"GetLocalizedString failed. -> ID: {id}";
        Debug.LogMistake(failure);
        return failure;
    }

    protected override void Start()
    {
        if (Instance == this)
            Run(Load());
    }

    protected override void OnDestroyed()
    {
        Settings.TableChanged -= BattleTableChanged;
        Settings.LanguageSelected -= SelectedLanguage;
    }

    private IEnumerator Load()
    {
        Settings.LanguageSelected += SelectedLanguage;
        Settings.TableChanged += BattleTableChanged;
        BattleTableChanged(Settings.SelectedTable);
        yield return null;
        OnLocalizedTableLoaded.Raise();
        LocalizationTableLoaded = true;
    }

    private void BattleTableChanged(TextTable newStringTable) => currentBattleTable = newStringTable;

    private void SelectedLanguage(int languageIndex) => OnLanguageChanged?.Invoke();

    [GeneratedRegex(@"\{you:([^|{}]*)\|([^|{}]*)\}")]
    private static partial Regex ForBearer();
}
