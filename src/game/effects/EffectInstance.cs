using System.Globalization;

namespace Ondrel;

/// <summary>An effect on one unit: the place where its amount is kept, and the icon that shows it.</summary>
public sealed class EffectInstance : ZoomableInstance, IPointerHover
{
    private Tween? blinking;

    public Image? EffectImage { get; set; }

    public Label? EffectAmountText { get; set; }

    /// <summary>The size of a single digit; longer numbers are written smaller.</summary>
    public float AmountFontSize { get; private set; } = 26;

    public Effect Effect { get; private set; } = null!;

    /// <summary>Negative amounts show no number.</summary>
    public int EffectAmount { get; private set; }

    /// <summary>For effects that count down from it again and again.</summary>
    public int StartingAmount { get; private set; }

    public SceneObject EffectOwner { get; private set; } = null!;

    private UnitEffects Holder => EffectOwner.Effects;

    public void Initialize(
        Effect effect,
        int effectAmount,
        SceneObject effectOwner,
        SceneObject? source = null,
        EffectGain gain = EffectGain.IconOnly
    )
    {
        StopBlinkingFeedback();
        ResetScale();
        Effect = effect;
        EffectAmount = effectAmount;
        EffectOwner = effectOwner;
        ClampEffectAmount();
        StartingAmount = EffectAmount;
        if (EffectImage is { } image)
        {
            image.Sprite = effect.EffectSprite;
            image.Color = effect.ApplyColorToActionIcon ? effect.EffectColor : Color.White;
        }
        if (gain.IsToldToEffect)
        {
            effect.InitializeVFX(effectOwner, gain.IsSeenAndHeard);
            effect.Initialize(effectAmount, effectOwner, source);
        }
        ShowAmount();
    }

    /// <summary>The amount may be negative. An endless effect stays as it is; one without a number gets one only by a real gain.</summary>
    public void IncreaseEffect(int amount, SceneObject? source, EffectGain gain)
    {
        EffectAmount = EffectAmount switch
        {
            >= EffectsValues.INFINITY => EffectAmount,
            >= 0 => EffectAmount + amount,
            _ => amount > 0 ? amount : EffectAmount,
        };
        ClampEffectAmount();
        if (gain.IsToldToEffect)
        {
            Effect.EffectIncreased(EffectAmount, EffectOwner, source);
            if (gain.IsSeenAndHeard)
                Effect.EffectIncreasedSpawnVFX(EffectOwner);
        }
        UpdateAmount();
    }

    /// <summary>The icon stays, even at zero.</summary>
    public void DecreaseEffect(int amount)
    {
        EffectAmount = Math.Max(0, EffectAmount - amount);
        if (EffectAmount > 0)
            Effect.EffectDecreased(EffectAmount, EffectOwner);
        ShowAmount();
    }

    public void ActivateEffect() => Take(Effect.ActivateEffect(EffectAmount, EffectOwner));

    public void OptionalActivateEffect() => Take(Effect.OptionalActivateEffect(EffectAmount, EffectOwner));

    public void ActivateEffectWithSource(SceneObject? source) => Take(Effect.ActivateEffectWithSource(EffectAmount, EffectOwner, source));

    public void ActivateEffectWithPurifyAmount(int purifyAmount, SceneObject? source) =>
        Take(Effect.ActivateEffectWithPurifyAmountAndSource(EffectAmount, EffectOwner, purifyAmount, source));

    public void ActivateEffectWithSpecificDice(Dice dice) => Take(Effect.ActivateEffectWithSpecificDice(EffectAmount, EffectOwner, dice));

    /// <summary>Says that something is about to happen, until it is told to stop.</summary>
    public void PlayBlinkingFeedback()
    {
        if (EffectImage is { } image)
            blinking ??= World.Tweens.To(image, () => image.Color.A, image.SetAlpha, .35f, .4f).Eased(Ease.InOutSine).Swinging();
    }

    public void StopBlinkingFeedback()
    {
        blinking?.Undo();
        blinking = null;
    }

    public void SetEffectAmountTextFontSize(float size)
    {
        AmountFontSize = size;
        FitAmount();
        // The icon may come from the pool as another unit's tray has left it.
        EffectAmountText?.Transform.LocalScale = Vector3.One;
        EffectImage?.Transform.LocalScale = Vector3.One;
    }

    public void OnPointerEnter(PointerEvent pointer) => BeginHover();

    public void OnPointerExit(PointerEvent pointer) => EndHover();

    protected override void OnDeactivated()
    {
        base.OnDeactivated();
        StopBlinkingFeedback();
    }

    protected override void InitializeActionDescriptionPanel() => ActionDescriptionPanel!.Initialize(this, EffectOwner, upAlignment: true);

    private void UpdateAmount()
    {
        if (EffectAmount == 0)
            Holder.RemoveEffect(this);
        else
            ShowAmount();
    }

    private string EffectAmountString() =>
        EffectAmount < 0 || Effect.HideEffectValue ? " "
        : EffectAmount >= EffectsValues.INFINITY ? "∞"
        : EffectAmount.ToString(CultureInfo.InvariantCulture);

    private void ClampEffectAmount()
    {
        if (Effect.MaxEffectAmount > 0)
            EffectAmount = Math.Min(EffectAmount, Effect.MaxEffectAmount);
    }

    private void Take(int answer)
    {
        if (answer == Effect.UNCHANGED)
            return;
        EffectAmount = answer;
        UpdateAmount();
    }

    private void ShowAmount()
    {
        if (EffectAmountText is not { } text)
            return;
        text.Text = EffectAmountString();
        text.Color = Colors.Paled(Effect.EffectColor);
        FitAmount();
    }

    /// <summary>Longer numbers are written smaller, so that the icon behind them can still be told.</summary>
    private void FitAmount() => EffectAmountText?.FontSize = AmountFontSize * (EffectAmountText.Text.Length > 1 ? .84f : 1);
}
