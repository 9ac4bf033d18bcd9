using System.Globalization;

namespace Ondrel;

/// <summary>
/// Names a blessing that acts above the player, or an effect above a unit that gains it, has more or less of it, or loses it.
/// </summary>
[OnlySeen]
public sealed class OmenEffectFeedback : FeedbackInstance
{
    private const string RemovingEffectID = "WearOff";

    /// <summary>In pixels: between the plate's rim and what stands on it, and between the plate and what it stands on.</summary>
    private const float Padding = 12,
        Gap = 4;

    /// <summary>In pixels. Any wider, a plate would cover what the neighbour has to say.</summary>
    private const float Widest = 276;

    /// <summary>How much of the way out of another's room is gone in a step.</summary>
    private const float LiftPerStep = .4f;

    private float leastHeight = 40,
        lift,
        floor;
    private bool isLeaving;

    /// <summary>Behind picture and name, so that they can be read over any figure and any sky.</summary>
    public Image Plate { get; set; } = null!;

    protected override float Width => Math.Min(Plate.Rect.SizeDelta.X, Widest) * UnitTemplates.PixelSize;

    protected override float HeightOverMiddle => Plate.Rect.SizeDelta.Y / 2;

    /// <summary>In the scene's units.</summary>
    private float Height => 2 * (Top - Transform.Position.Y);

    public static OmenEffectFeedback Take() => PoolHandler.Instance.GetObject(UnitTemplates.EffectFeedback).Get<OmenEffectFeedback>()!;

    /// <summary>A long name stands in two lines of about the same length.</summary>
    public static string GetResourceNameWithLineBreakForFeedback(string resourceName)
    {
        if (LanguagesIndexes.IsIgnoreLineBreakOnEffectFeedback)
            return resourceName;
        var words = resourceName.Split(' ');
        var inFirstLine = words switch
        {
            [{ Length: > 2 }, { Length: > 2 }] => 1,
            [var first, var second, var third] => WordsInFirstLine(first.Length, second.Length, third.Length),
            { Length: 4 } => 2,
            _ => 0,
        };
        return inFirstLine == 0 ? resourceName : string.Join(' ', words[..inFirstLine]) + "\n" + string.Join(' ', words[inFirstLine..]);
    }

    public void SetupOmenFeedback(OmenData omenData) =>
        Fill(omenData.OmenSprite, omenData.GetOmenName(), Color.Black, plate: Colors.GoldLight, wearOff: false);

    public void SetupEffectFeedback(Effect effect, bool wearOff) =>
        Fill(
            effect.EffectSprite,
            LocalizationManager.InstanceOrNull is null ? effect.Name : effect.GetEffectName(),
            effect.EffectColor,
            plate: Colors.Night,
            wearOff
        );

    public void PlayOmenFeedback(OmenData omenData, Vector3 position)
    {
        SetupOmenFeedback(omenData);
        Rise(position);
    }

    public void PlayEffectFeedback(Effect effect, int amount, Vector3 position) => Play(effect, amount > 0 ? Number(amount) : "", position);

    public void PlayIncreaseDecreaseEffectFeedback(Effect effect, Vector3 position, int amount) =>
        Play(effect, (amount is > 0 and < EffectsValues.INFINITY ? "+" : "") + Number(amount), position);

    public void PlayRemoveEffectFeedback(Effect effect, Vector3 position)
    {
        SetupEffectFeedback(effect, wearOff: true);
        ValueText.Text += "\n" + LocalizationManager.InstanceOrNull?.GetLocalizedString(RemovingEffectID);
        Rise(position);
    }

    /// <summary>The least room that the text takes on its plate.</summary>
    public void AdjustTextSize(string resourceName, bool wearOff)
    {
        if (LanguagesIndexes.IsIgnoreLineBreakOnEffectFeedback)
            return;
        var height =
            resourceName.Contains(' ') ? 80
            : resourceName.Length < 9 ? 60
            : 40;
        leastHeight = height + (wearOff ? 40 : 0);
    }

    protected override void FadeSprites()
    {
        base.FadeSprites();
        Fade(Plate);
    }

    protected override Vector3 GetDrift(float time) => new(0, lift, 0);

    /// <summary>
    /// Stands on newer plates, and on the unit's numbers as far as the plate before it keeps its room. Two fit below the upper bar;
    /// the third fades as it goes.
    /// </summary>
    protected override void Step()
    {
        var (numbers, newer, older, isNewer) = (float.MinValue, float.MinValue, 0f, false);
        var things = Object.Parent!.Children;
        for (var i = 0; i < things.Count; i++)
        {
            var thing = things[i];
            isNewer |= thing == Object;
            if (thing == Object || !thing.IsActive || thing.Get<FeedbackInstance>() is not { } other || other.UnitPosition != UnitPosition)
                continue;
            if (other is not OmenEffectFeedback plate)
                numbers = Math.Max(numbers, other.Top);
            else if (isNewer)
                newer = Math.Max(newer, other.Top);
            else
                older = plate.Height;
        }
        var highest = ScreenOutlines.Ceiling - Height;
        floor = Math.Max(floor, Math.Max(newer, Math.Min(numbers, highest - older)) + Gap * UnitTemplates.PixelSize);
        if (!isLeaving && floor > highest + Height / 4)
        {
            isLeaving = true;
            FadeSprites();
        }
        var unlifted = Transform.Position.Y - lift;
        lift += (Math.Max(0, floor + Height / 2 - unlifted) - lift) * LiftPerStep;
    }

    /// <summary>The shortest word shares a line. From the middle it joins its shorter neighbour, unless that is a mere particle.</summary>
    private static int WordsInFirstLine(int first, int second, int third)
    {
        if (first <= second && first <= third)
            return 2;
        if (third < second)
            return 1;
        return first > 2 && (first <= third || third <= 2) ? 2 : 1;
    }

    private static string Number(int amount) => amount >= EffectsValues.INFINITY ? "∞" : amount.ToString(CultureInfo.InvariantCulture);

    private void Fill(Sprite? sprite, string name, Color color, Color plate, bool wearOff)
    {
        ValueText.Text = GetResourceNameWithLineBreakForFeedback(name);
        ValueText.Color = color;
        Plate.Color = plate;
        AdjustTextSize(name, wearOff);
        IconImage!.Sprite = sprite;
    }

    private void Play(Effect effect, string amount, Vector3 position)
    {
        SetupEffectFeedback(effect, wearOff: false);
        if (amount.Length > 0)
            ValueText.Text = WithAmount(amount, ValueText.Text);
        Rise(position);
    }

    /// <summary>In the order in which the language's rules name the two.</summary>
    private static string WithAmount(string amount, string name) =>
        SmartText.PlainFormat(LocalizationManager.InstanceOrNull?.GetLocalizedString("EffectWithAmount") ?? "{0} {1}", amount, name);

    private void Rise(Vector3 position)
    {
        LayOut();
        lift = 0;
        floor = float.MinValue;
        isLeaving = false;
        PlayFeedback(position);
        Transform.LocalScale = new(Math.Min(1, Widest / Plate.Rect.SizeDelta.X));
    }

    private void LayOut()
    {
        var icon = IconImage!.Rect;
        var text = ValueText.PreferredSize();
        var width = icon.SizeDelta.X + text.X + 3 * Padding;
        var height = Math.Max(Math.Max(text.Y, icon.SizeDelta.Y) + Padding, leastHeight);
        Plate.Rect.SizeDelta = new(width, height);
        ValueText.Rect.SizeDelta = ValueText.Rect.SizeDelta with { Y = height };
        icon.AnchoredPosition = new((icon.SizeDelta.X - width + Padding) / 2, 0);
        ValueText.Rect.AnchoredPosition = new(icon.SizeDelta.X / 2, 0);
    }
}
