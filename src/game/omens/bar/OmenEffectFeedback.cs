using System.Globalization;

namespace Ondrel;

/// <summary>Names a blessing that acts above the player, or an effect above a unit that gains it, has more or less of it, or loses it.</summary>
public sealed class OmenEffectFeedback : FeedbackInstance
{
    private const string RemovingEffectID = "WearOff";

    private const float OutlineWidth = .2f;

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
        Setup(omenData.OmenSprite, omenData.GetOmenName(), Color.Black, outline: Colors.GoldLight, wearOff: false);

    public void SetupEffectFeedback(Effect effect, bool wearOff) =>
        Setup(
            effect.EffectSprite,
            LocalizationManager.InstanceOrNull is null ? effect.Name : effect.GetEffectName(),
            effect.EffectColor,
            outline: Colors.Ink,
            wearOff
        );

    public void PlayOmenFeedback(OmenData omenData, Vector3 position)
    {
        SetupOmenFeedback(omenData);
        PlayFeedback(position);
    }

    public void PlayEffectFeedback(Effect effect, int amount, Vector3 position) =>
        Play(effect, amount > 0 ? Number(amount) + " " : "", position);

    public void PlayIncreaseDecreaseEffectFeedback(Effect effect, Vector3 position, int amount) =>
        Play(effect, (amount is > 0 and < EffectsValues.INFINITY ? "+" : "") + Number(amount) + " ", position);

    public void PlayRemoveEffectFeedback(Effect effect, Vector3 position)
    {
        SetupEffectFeedback(effect, wearOff: true);
        ValueText.Text += "\n" + LocalizationManager.InstanceOrNull?.GetLocalizedString(RemovingEffectID);
        PlayFeedback(position);
    }

    /// <summary>The picture stands on the text, however many lines that has.</summary>
    public void AdjustTextSize(string resourceName, bool wearOff)
    {
        if (LanguagesIndexes.IsIgnoreLineBreakOnEffectFeedback)
            return;
        var height =
            resourceName.Contains(' ') ? 80
            : resourceName.Length < 9 ? 60
            : 40;
        ValueText.Rect.SizeDelta = ValueText.Rect.SizeDelta with { Y = height + (wearOff ? 40 : 0) };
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

    private void Setup(Sprite? sprite, string name, Color color, Color outline, bool wearOff)
    {
        ValueText.Text = GetResourceNameWithLineBreakForFeedback(name);
        ValueText.Color = color;
        ValueText.Outline = new(outline, OutlineWidth);
        AdjustTextSize(name, wearOff);
        IconImage!.Sprite = sprite;
        IconImage.Rect.AnchoredPosition = new(0, (ValueText.Rect.SizeDelta.Y + IconImage.Rect.SizeDelta.Y) / 2);
    }

    private void Play(Effect effect, string before, Vector3 position)
    {
        SetupEffectFeedback(effect, wearOff: false);
        ValueText.Text = before + ValueText.Text;
        PlayFeedback(position);
    }
}
