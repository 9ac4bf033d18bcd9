/*
 * Describes an event page by data: its picture, glow, texts and options. The texts are not stored
 * here but looked up by keys, which OptionKey builds from EventID and the index of an option.
 * Subclasses change the wording or the offered options by overriding the virtual getters.
 * SpawnEventSpritesSceneObject hands this asset to the picture, which sets itself up from it.
 * Check walks through the options and asks for the texts they need, so a missing key is reported
 * there.
 */
namespace Ondrel;

/// <summary>An event in which the player chooses one of some options. A shrine shows the options as its prayers.</summary>
public class ButtonCustomEventSetup : CustomEventSetup
{
    /// <summary>The stem of all its text keys. Prayers need none.</summary>
    public string EventID { get; init; } = "";

    /// <summary>Without one, the page has no picture.</summary>
    public Template? EventSpritesTemplate { get; init; } = EventSprites.Template;

    /// <summary>The figure that moves in the picture.</summary>
    public string SkeletonDataAsset { get; init; } = "";

    /// <summary>What stands still behind the figure, at half its size.</summary>
    public Sprite? EventSprite { get; init; }

    public string CustomStartingAnimationName { get; init; } = "";

    /// <summary>With this one to follow, the first is played only once.</summary>
    public string AfterStartingAnimationAnimationName { get; init; } = "";

    public Vector2? CustomEventSpritesPosition { get; init; }

    public EventGlowColorType EventGlowColorType { get; init; }

    public Vector2? CustomGlowSize { get; init; }

    public Vector2? CustomGlowPosition { get; init; }

    public Template? CustomEffectsTemplate { get; init; }

    public IReadOnlyList<EventButtonData> EventButtonDatas { get; init; } = [];

    public float? RussianLanguageCustomEventTextSize { get; init; }

    public IReadOnlyList<EventGlowColor> EventGlowColors { get; init; } = EventGlowColor.Usual;

    public string EventName => Localized(EventID + "_N");

    public string EventDescription => Localized(EventID + "_D");

    public virtual void InitializeSkeletonAnimation(EventSpritesSkeleton eventSpritesSkeleton) { }

    public virtual IReadOnlyList<EventButtonData> GetEventButtonDatas() => EventButtonDatas;

    /// <summary>
    /// The key comes from a virtual method, so a subclass may swap the key alone or wrap the
    /// finished text.
    /// </summary>
    public virtual string GetButtonPressedEventDescription(int buttonIndex) => Localized(GetButtonPressedEventDescriptionID(buttonIndex));

    /// <summary>
    /// Success and failure build their keys straight from OptionKey, so overriding
    /// GetButtonPressedEventDescriptionID doesn't change them.
    /// </summary>
    public virtual string GetButtonPressedEventDescriptionSuccess(int buttonIndex) =>
        Localized(OptionKey(buttonIndex, "EventDescriptionSuccess"));

    public virtual string GetButtonPressedEventDescriptionFailure(int buttonIndex) =>
        Localized(OptionKey(buttonIndex, "EventDescriptionFailure"));

    /// <summary>
    /// The getters for lore and result return the key, not the localized text.
    /// </summary>
    public string GetEventButtonLoreDescriptionID(int buttonIndex) => OptionKey(buttonIndex, "Lore");

    public string GetEventButtonLoreDescriptionSuccessID(int buttonIndex) => OptionKey(buttonIndex, "LoreSuccess");

    public string GetEventButtonLoreDescriptionFailureID(int buttonIndex) => OptionKey(buttonIndex, "LoreFailure");

    public string GetEventButtonResultDescriptionID(int buttonIndex) => OptionKey(buttonIndex, "Result");

    /// <summary>
    /// The first entry of the right type counts; without one the result is null, which Check
    /// reports.
    /// </summary>
    public EventGlowColor? GetEventGlowColor() => EventGlowColors.FirstOrDefault(glow => glow.EventGlowColorType == EventGlowColorType);

    public SceneObject? SpawnEventSpritesSceneObject(SceneObject holder)
    {
        if (EventSpritesTemplate is null)
            return null;
        // A pooled picture may have served another event, so it must be initialized each time it
        // is taken.
        var picture = PoolHandler.Instance.GetObject(EventSpritesTemplate, holder);
        picture.Get<EventSprites>()!.Initialize(this);
        return picture;
    }

    protected static string Localized(string key) => LocalizationManager.Instance.GetLocalizedString(key);

    protected virtual string GetButtonPressedEventDescriptionID(int buttonIndex) => OptionKey(buttonIndex, "EventDescription");

    protected override void Check(AssetCheck check)
    {
        base.Check(check);
        check.That(EventButtonDatas.Count > 0, "An event needs an option", nameof(EventButtonDatas));
        check.That(GetEventGlowColor() is not null, "The table of glows lacks this one", nameof(EventGlowColorType));
        if (SkeletonDataAsset != "")
            check.That(
                Gallery.Shared.TryFind(SkeletonDataAsset) is not null,
                $"There is no figure {SkeletonDataAsset}",
                nameof(SkeletonDataAsset)
            );
        // Without a stem, as with prayers, there are no texts to look for.
        if (EventID == "")
            return;
        check.HasText(EventID + "_N", nameof(EventID));
        check.HasText(EventID + "_D", nameof(EventID));
        foreach (var (place, option) in EventButtonDatas.Index())
        {
            // The option itself turns its place in the list into the index for its keys, so the
            // place must not be used directly.
            var number = option.GetEventButtonDataIDIndex(place);
            if (option.HasLoreText)
                check.HasText(GetEventButtonLoreDescriptionID(number), nameof(EventButtonDatas));
            if (option.HasResultText)
                check.HasText(GetEventButtonResultDescriptionID(number), nameof(EventButtonDatas));
            // The text that follows the choice is required only where the option turns the page.
            if (option.EventAction.Ending is EventEnding.TurnsPage or EventEnding.TurnsPageAfterPanel)
                check.HasText(GetButtonPressedEventDescriptionID(number), nameof(EventButtonDatas));
        }
    }

    /// <summary>
    /// Indexes start at 0 but keys count from 1: the EventID "Well", index 0 and the ending "Lore"
    /// give "WellOption1Lore".
    /// </summary>
    private string OptionKey(int buttonIndex, string ending) => $"{EventID}Option{buttonIndex + 1}{ending}";
}
