/*
 * Writes the text of a key into the label on the same object, and again whenever the language
 * changes. It listens only while active; if the texts are not loaded at activation, the first
 * showing waits for the manager's event.
 */
namespace Ondrel;

/// <summary>Keeps a label's text in the player's language.</summary>
public sealed class LocalizedLabel : Component
{
    private Label label = null!;

    public string Key
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            // An inactive label only remembers the key, and OnActivated shows it later; before the
            // texts are loaded, ShowFirst does.
            if (IsActive && LocalizationManager.Instance.LocalizationTableLoaded)
                Show();
        }
    } = "";

    /// <summary>The label has got its text, at first or in another language.</summary>
    public Response<string> OnShown { get; } = new();

    protected override void Wake() => label = Object.Get<Label>()!;

    protected override void OnActivated()
    {
        var manager = LocalizationManager.Instance;
        manager.OnLanguageChanged += Show;
        if (manager.LocalizationTableLoaded)
            Show();
        else
            manager.OnLocalizedTableLoaded.EventListeners += ShowFirst;
    }

    protected override void OnDeactivated()
    {
        // The manager may already be gone, and then there is nothing to unsubscribe from.
        if (LocalizationManager.InstanceOrNull is not { } manager)
            return;
        manager.OnLanguageChanged -= Show;
        manager.OnLocalizedTableLoaded.EventListeners -= ShowFirst;
    }

    private void ShowFirst(Tallbrook.Events.Void _) => Show();

    private void Show()
    {
        label.Text = LocalizationManager.Instance.GetLocalizedString(Key);
        OnShown.Invoke(label.Text);
    }
}
