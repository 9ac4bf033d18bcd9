using System.Globalization;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The number that flies off a unit when it is purified or corrupted, or when it holds that off.</summary>
public sealed class PurifyCorruptTextFeedback : FeedbackInstance
{
    private const float SecondsToBreak = .35f,
        ZoomAmount = 1.35f,
        ZoomDuration = .3f,
        RowHeight = .85f;

    /// <summary>From here on, a blow looks no heavier.</summary>
    private const float HeaviestAmount = 12;

    /// <summary>How much larger the shield is when the blow hits it, and for how long.</summary>
    private const float ShieldScale = 1.4f,
        ShieldSeconds = .24f;

    /// <summary>Out and back a little.</summary>
    private static readonly Curve ZoomCurve = Curve.Smooth((0, 0), (.45f, 1), (1, .55f));

    /// <summary>A shield shows its size first, and its number after that.</summary>
    private static readonly Curve ShieldCurve = Curve.Smooth((0, 1), (.5f, 1), (1, 0));

    /// <summary>The number begins beside its unit, where the one before is no longer in its way.</summary>
    private static readonly Curve LeftRightMovementCurve = new(new(0, .75f, 0, .5f), new(1, 1, .1f, 0));

    private static readonly (float Scale, float ShakePower, float ShakeSeconds) Lightest = (.85f, .05f, .14f),
        Heaviest = (1.35f, .3f, .34f);

    private Vector3 drift;

    private float scale;

    /// <summary>What was held off; only on the template for blocked amounts.</summary>
    public Label? BlockAmountFeedbackText { get; set; }

    public Template? PurifyVFX { get; set; }

    public Template? CorruptVFX { get; set; }

    public RangedFloat LeftRightMovementRangedFloat { get; set; } = new(1, 1.2f);

    /// <summary>How much higher than usual it begins, to keep clear of the numbers before it.</summary>
    public float Lift { get; set; }

    protected override float Width => base.Width * scale * ZoomAmount;

    private SoundEvent? PurifyBlockedSFX { get; } = World.Current.Assets.Find<SoundEvent>("PurifyHeldOff");

    private SoundEvent? CorruptionBlockedSFX { get; } = World.Current.Assets.Find<SoundEvent>("CorruptionHeldOff");

    private SoundEvent? ShieldBreaksSFX { get; } = World.Current.Assets.Find<SoundEvent>("ShieldBreaks");

    /// <summary>How much room the number of a hit needs.</summary>
    public static float HeightOf(int amount) => RowHeight * ScaleOf(amount);

    public void PlayPurifyCorruptFeedback(int amount, bool purify, Vector3 unitPosition, FeedbackDirectionEnum direction)
    {
        BattleAction action = purify ? BattleActionsList.Instance.PurifyAction : BattleActionsList.Instance.CorruptAction;
        IconImage?.Sprite = action.BattleActionSprite;
        ValueText.Text = amount == EffectsValues.INFINITY_PURIFY ? "∞" : amount.ToString(CultureInfo.InvariantCulture);
        ValueText.Color = action.BaseBattleActionData?.ActionColor ?? Color.White;
        if ((purify ? PurifyVFX : CorruptVFX) is { } burst)
            VFXHandler.InstanceOrNull?.SpawnVFX(burst, unitPosition.ZeroZ(), 2);
        var weight = WeightOf(amount);
        scale = ScaleOf(amount);
        ScreenShake.Instance.OnScreenShake.Raise(
            float.Lerp(Lightest.ShakePower, Heaviest.ShakePower, weight),
            float.Lerp(Lightest.ShakeSeconds, Heaviest.ShakeSeconds, weight)
        );
        HeldMoment.OnHit(amount);
        PlayFeedback(unitPosition, direction);
    }

    public void PlayBlockFeedback(bool purifyBlocked, int amountBlocked, Vector3 unitPosition, FeedbackDirectionEnum direction)
    {
        IconImage?.Sprite = Gallery.Shared.Find(purifyBlocked ? "effects/badge:guard:purify" : "effects/badge:guard:blight");
        ValueText.Text = LocalizationManager.InstanceOrNull?.GetLocalizedString("Blocked") ?? "";
        BlockAmountFeedbackText!.Text = amountBlocked.ToString(CultureInfo.InvariantCulture);
        BlockAmountFeedbackText.SetAlpha(1);
        SFXHandler.InstanceOrNull?.PlaySFX(purifyBlocked ? PurifyBlockedSFX : CorruptionBlockedSFX);
        scale = 1;
        PlayFeedback(unitPosition, direction);
        Run(
            RoutineUtility.CurveRoutine(ShieldSeconds, ShieldCurve, (_, value) =>
                IconImage?.Transform.LocalScale = new(float.Lerp(1, ShieldScale, value))
            )
        );
    }

    /// <summary>What held the blow off is used up: the shield is seen whole, then goes to pieces.</summary>
    public void BreakShield() => this.Invoke(SecondsToBreak, () =>
        {
            var shield = IconImage!;
            shield.SetAlpha(0);
            SFXHandler.InstanceOrNull?.PlaySFX(ShieldBreaksSFX);
            VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.ShieldBroken.Template, shield.Transform.Position, 2);
        });

    protected override Vector3 GetDrift(float time) => drift * LeftRightMovementCurve.Evaluate(time) + Vector3.UnitY * Lift;

    protected override void FadeSprites()
    {
        base.FadeSprites();
        if (BlockAmountFeedbackText is { } amount)
            Fade(amount);
    }

    /// <summary>From 0 to 1.</summary>
    private static float WeightOf(int amount) => amount == EffectsValues.INFINITY_PURIFY ? 1 : Math.Min(amount / HeaviestAmount, 1);

    private static float ScaleOf(int amount) => float.Lerp(Lightest.Scale, Heaviest.Scale, WeightOf(amount));

    private void PlayFeedback(Vector3 unitPosition, FeedbackDirectionEnum direction)
    {
        var side = direction switch
        {
            FeedbackDirectionEnum.LEFT => -1,
            FeedbackDirectionEnum.RIGHT => 1,
            _ => 0,
        };
        drift = Vector3.UnitX * side * LeftRightMovementRangedFloat.Random(World.Random.Looks);
        drift.X += new Rect(unitPosition.X + drift.X - Width / 2, 0, Width, 0).WayIntoPicture().X;
        PlayFeedback(unitPosition);
        Run(
            RoutineUtility.CurveRoutine(ZoomDuration, ZoomCurve, (_, value) =>
                Transform.LocalScale = new(scale * float.Lerp(1, ZoomAmount, Math.Clamp(value, 0, 1)))
            )
        );
    }
}
