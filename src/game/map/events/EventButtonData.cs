namespace Ondrel;

/// <summary>One option of an event, or one prayer of a shrine.</summary>
public sealed class EventButtonData
{
    public required EventAction EventAction { get; init; }

    /// <summary>Stands before the words.</summary>
    public Sprite? Icon { get; init; }

    public bool DisableResultText { get; init; }

    /// <summary>The option's number in its text keys, where that is not its place among the buttons.</summary>
    public int? EventButtonDataIDIndex { get; init; }

    /// <summary>The first press only turns the page.</summary>
    public bool IgnoreFirstButtonClickLogicAndUpdateEventDescriptionAndButtons { get; init; }

    [Stored]
    public string LoreTextID { get; set; } = "";

    [Stored]
    public string ResultTextID { get; set; } = "";

    public bool HasLoreText =>
        EventAction is { UseResultTextOnLoreTextAndDisableResultText: false, EnableCustomEventButtonLoreText: false };

    public bool HasResultText =>
        !EventAction.EnableCustomEventButtonResultText && (EventAction.UseResultTextOnLoreTextAndDisableResultText || !DisableResultText);

    public bool IsEventButtonEnabled() => EventAction.IsEventButtonEnabled();

    public string GetEventButtonLoreText() =>
        EventAction.UseResultTextOnLoreTextAndDisableResultText ? GetEventButtonResultTextFinal()
        : EventAction.EnableCustomEventButtonLoreText ? EventAction.GetEventButtonLoreText(LoreTextID)
        : EventAction.GetLocalizedString(LoreTextID);

    public string GetEventButtonResultTextFinal() =>
        EventAction.EnableCustomEventButtonResultText
            ? EventAction.GetEventButtonResultText(ResultTextID)
            : EventAction.GetLocalizedString(ResultTextID);

    public string GetEventButtonResultText() =>
        DisableResultText || EventAction.UseResultTextOnLoreTextAndDisableResultText ? "" : GetEventButtonResultTextFinal();

    public int GetEventButtonDataIDIndex(int buttonIndex) => EventButtonDataIDIndex ?? buttonIndex;
}
