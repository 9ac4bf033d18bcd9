/*
 * Builds and arranges a button with an icon and a line of lore, to which an option on an event
 * page adds a result line and room for a picture of the gain. The private Add makes what both
 * forms share. AddToPage goes on to add the result line, the typewriters, the previews and the
 * fade; a prayer goes without them, so those fields stay null there. When an option is filled,
 * ShowPreview must run before ShowTexts, because it settles textWidth, from which ShowTexts works
 * out the button's height and the places of both lines.
 */
namespace Ondrel;

public sealed partial class EventButton
{
    private const float IconSize = 64,
        IconRoom = 84,
        PreviewSize = 82;

    private const float TextLeft = 82,
        DefaultTextWidth = 725,
        ReducedTextWidth = 510,
        ResultSize = 26,
        Height = 108,
        HeightWithLongResult = 136,
        HeightWithoutResult = 72;

    private Label loreText = null!,
        resultText = null!;
    private Typewriter loreTextAnimatorPlayer = null!,
        resultTextAnimatorPlayer = null!;
    private FadeCanvasGroup fadeCanvasGroup = null!;
    private Image icon = null!;
    private SceneObject offSign = null!;
    private OmenInstance omenInstance = null!;
    private DiceFaceInstance2D diceFaceInstance2D = null!;
    private EffectInstance effectInstance = null!;
    /// <summary>
    /// Set by ShowPreview: 510 beside a picture, 725 without one. ShowTexts also tells from it
    /// whether there is a picture, so a third width would need a flag of its own.
    /// </summary>
    private float textWidth;

    /// <summary>A prayer, as large as the box makes it.</summary>
    public static EventButton Add(Box box)
    {
        var prayer = Add(box, "icons/star", IconSize, iconX: 56);
        // Only the edges of the button's own label move in: the left one by 84 to clear the icon,
        // the bottom and top ones by a tight gap.
        prayer.loreText.Rect.OffsetMin += new Vector2(IconRoom, Gaps.Tight);
        prayer.loreText.Rect.OffsetMax -= new Vector2(0, Gaps.Tight);
        return prayer;
    }

    /// <summary>An option: what the player does, what comes of it, and perhaps a picture of that.</summary>
    public static EventButton AddToPage(Box box)
    {
        var option = Add(box, "interface/button-star", iconSize: 40, iconX: 46);
        option.AddTexts();
        option.AddPreviews();
        option.fadeCanvasGroup = EventsPanel.AddFade(option.Object, TextsUpdateFadeOutDuration);
        return option;
    }

    private static EventButton Add(Box box, string picture, float iconSize, float iconX)
    {
        var button = box.Object.NewButton(nameof(EventButton), 0, 0);
        return button.Object.Add<EventButton>(option =>
        {
            option.Button = button;
            option.loreText = button.Object.GetBelow<Label>(withInactive: true)!.Left();
            option.icon = button.Object.NewPicture(picture).Pinned(new(0, .5f), iconX);
            option.icon.Rect.SizeDelta = new(iconSize);
            option.icon.PreservesAspect = true;
            option.offSign = button.Object.NewPicture("controls/lock").Pinned(new(0, .5f), iconX).Object;
            option.offSign.SetActive(false);
            // The one click listener looks up pressed at the moment of the click, so filling the
            // button again replaces its deed instead of adding a second one.
            button.OnClick.Add(() => option.pressed?.Invoke());
        });
    }

    private void AddTexts()
    {
        loreText.FontSize = 30;
        loreText.Shrinking();
        resultText = Object.NewLabel("", 0, 0, 0, 0, ResultSize).Left().Shrinking();
        resultText.Object.Add<StateLook>(static look =>
        {
            look.Normal = new(Colors.Soft);
            look.Disabled = new(Colors.Disabled);
        });
        loreTextAnimatorPlayer = EventsPanel.AddTypewriter(loreText, TypingPace.Hurried);
        resultTextAnimatorPlayer = EventsPanel.AddTypewriter(resultText, TypingPace.Hurried);
    }

    /// <summary>The previews leave the pointer to the button, whose tooltip explains them.</summary>
    private void AddPreviews()
    {
        var place = Object.NewRect("Preview", 0, 0, PreviewSize, PreviewSize);
        place.AnchorMin = new(1, .5f);
        place.AnchorMax = place.AnchorMin;
        place.AnchoredPosition = new(-PreviewSize, 0);
        place.Object.Add<CanvasGroup>(static group => group.BlocksPointer = false);
        // All three previews are made once, stretched over the same square, and ShowPreview
        // switches on one of them at most.
        omenInstance = Fill<OmenInstance>(OmenInstance.Template);
        diceFaceInstance2D = Fill<DiceFaceInstance2D>(DiceFaceInstance2D.Template);
        effectInstance = Fill<EffectInstance>(UnitTemplates.EffectInstance);
        effectInstance.SetEffectAmountTextFontSize(36);

        T Fill<T>(Template template)
            where T : Component
        {
            var preview = template.Create(place.Object);
            ((RectTransform)preview.Transform).Stretch();
            return preview.Get<T>()!;
        }
    }

    /// <summary>
    /// An action without a picture lands in the default case, which switches no preview on and
    /// gives the texts the full width back.
    /// </summary>
    private void ShowPreview(EventAction action)
    {
        omenInstance.Object.SetActive(action is OmenDataEventAction);
        diceFaceInstance2D.Object.SetActive(action is ForgeDiceRewardEventAction);
        effectInstance.Object.SetActive(action is StartingEffectToSentinelEventAction);
        textWidth = ReducedTextWidth;
        switch (action)
        {
            case OmenDataEventAction { OmenData: var blessing }:
                omenInstance.Initialize(blessing);
                omenInstance.ToggleOmenCounter(toggle: false);
                // Merely showing the option already reports the blessing as discovered, whether or
                // not the player takes it.
                OmensListsList.Instance.BlessingDiscovered(blessing);
                break;
            case ForgeDiceRewardEventAction forge:
                diceFaceInstance2D.Initialize(dice: null, forge.ForgeDiceReward.DiceFace, CompendiumItemState.Discovered);
                break;
            case StartingEffectToSentinelEventAction gift:
                gift.InitializeEffectInstance(effectInstance);
                break;
            default:
                textWidth = DefaultTextWidth;
                break;
        }
    }

    /// <summary>
    /// With a short result the button is 108 high, lore at 25 and result at -20; a long one makes
    /// it 136 and gives the result a height of 68. With neither result nor picture it is 72 and the
    /// lore sits in the middle. A picture alone still needs 108, as its 82 would not fit into 72.
    /// </summary>
    private void ShowTexts(string newLore, string newResult)
    {
        lore = newLore;
        result = newResult;
        var hasResult = result != "";
        var hasPreview = textWidth == ReducedTextWidth;
        resultText.Object.SetActive(hasResult);
        // The result must be in its label before its width is measured below, or the height would
        // follow the text of the option shown before.
        ShowWording();
        // A little smaller it may still fit into one line. Else it gets two, in the size of the others.
        var isLong = hasResult && resultText.PreferredSize().X * TextSizes.Small / ResultSize > textWidth;
        Button.Sized(
            height: isLong ? HeightWithLongResult
            : hasResult || hasPreview ? Height
            : HeightWithoutResult
        );
        Place(
            loreText,
            y: isLong ? 38
                : hasResult ? 25
                : 0,
            height: hasResult ? 40 : 60
        );
        Place(resultText, y: isLong ? -18 : -20, height: isLong ? 68 : 40);
    }

    /// <summary>An option that is off is grey throughout. Prayers and answers have no result line.</summary>
    private void ShowWording()
    {
        Func<string, string> word = Button.Interactable ? OptionWording.Tinted : OptionWording.Plain;
        loreText.Text = word(lore);
        // Where resultText is null, result has stayed empty, and this test keeps the label from
        // being touched.
        if (result != "")
            resultText.Text = word(result);
    }

    /// <summary>
    /// Y counts from the button's middle. X is half the width past TextLeft, so the left edge stays
    /// at 82: the middle lies at 444.5 for a width of 725 and at 337 for 510.
    /// </summary>
    private void Place(Label label, float y, float height)
    {
        label.Rect.AnchorMin = new(0, .5f);
        label.Rect.AnchorMax = label.Rect.AnchorMin;
        label.Rect.SizeDelta = new(textWidth, height);
        label.Rect.AnchoredPosition = new(TextLeft + textWidth / 2, y);
    }
}
