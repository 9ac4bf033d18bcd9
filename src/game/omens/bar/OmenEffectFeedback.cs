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

    /// <summary>
    /// How high numbers may lift a unit's names, which still drift up a little. That way they end below the upper bar, and on the
    /// player's side below the second line of blessings.
    /// </summary>
    private const float Highest = 4.45f,
        HighestBelowBlessings = 3.8f;

    /// <summary>How much of the way out of another's room is gone in a step.</summary>
    private const float LiftPerStep = .4f;

    private float leastHeight = 40,
        lift;

    /// <summary>Behind picture and name, so that they can be read over any figure and any sky.</summary>
    public Image Plate { get; set; } = null!;

    protected override float Width => Math.Min(Plate.Rect.SizeDelta.X, Widest) * UnitTemplates.PixelSize;

    protected override float HeightOverMiddle => Plate.Rect.SizeDelta.Y / 2;

    private IReadOnlyList<SceneObject> Siblings => Object.Parent?.Children ?? [];

    /// <summary>In the scene's units.</summary>
    private float Height => Plate.Rect.SizeDelta.Y * Transform.LocalScale.Y * UnitTemplates.PixelSize;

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

    protected override void Step() => lift += FindWayUp() * LiftPerStep;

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
        PlayFeedback(position);
        Transform.LocalScale = new(Math.Min(1, Widest / Plate.Rect.SizeDelta.X));
        lift = FindWayUp();
        Transform.Position += GetDrift(0);
        // Two names fit between a unit and the upper bar.
        var names = Siblings.Select(static thing => thing.Get<FeedbackInstance>()).OfType<OmenEffectFeedback>();
        foreach (var name in names.Where(name => name.UnitPosition == position).SkipLast(2))
            name.FadeSprites();
    }

    /// <summary>
    /// How far the name has yet to rise, to stand above the unit's newer names and above its numbers. The numbers lift it only as
    /// far as the name before it still has room on top.
    /// </summary>
    private float FindWayUp()
    {
        var newerNames = float.MinValue;
        var numbers = float.MinValue;
        var roomOnTop = 0f;
        var hasPassedThis = false;
        // They lie in the order in which they came. No enumerator: it would be garbage in every step.
        for (var i = 0; i < Siblings.Count; i++)
        {
            if (Siblings[i].Get<FeedbackInstance>() is not { } other || other.UnitPosition != UnitPosition)
                continue;
            if (other == this)
                hasPassedThis = true;
            else if (other is not OmenEffectFeedback name)
                numbers = Math.Max(numbers, other.Top);
            else if (hasPassedThis)
                newerNames = Math.Max(newerNames, name.Top);
            else
                roomOnTop = name.Height;
        }
        var highest = UnitPosition.X < 0 ? HighestBelowBlessings : Highest;
        var floor = Math.Max(newerNames, Math.Min(numbers, highest - roomOnTop - Height)) + Gap * UnitTemplates.PixelSize;
        return Math.Max(0, floor + Height / 2 - Transform.Position.Y);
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
