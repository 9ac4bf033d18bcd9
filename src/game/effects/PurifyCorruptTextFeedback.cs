using System.Globalization;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The number that flies off a unit when it is purified or corrupted, or when it holds that off.</summary>
public sealed class PurifyCorruptTextFeedback : FeedbackInstance
{
    private const float ZoomAmount = 1.2f,
        ZoomDuration = .3f,
        ShakePower = .13f,
        ShakeDuration = .2f;

    private static readonly Curve ZoomCurve = new(new(0, 0, 0, 2.6f), new(1, 1, 0, 0));

    /// <summary>The number begins beside its unit, where the one before is no longer in its way.</summary>
    private static readonly Curve LeftRightMovementCurve = new(new(0, .75f, 0, .5f), new(1, 1, .1f, 0));

    private Vector3 drift;

    /// <summary>What was held off; only on the template for blocked amounts.</summary>
    public Label? BlockAmountFeedbackText { get; set; }

    public Template? PurifyVFX { get; set; }

    public Template? CorruptVFX { get; set; }

    /// <summary>The middle of the way between two neighbours is 1.4 from either, and each number stands on its own unit's side.</summary>
    public RangedFloat LeftRightMovementRangedFloat { get; set; } = new(.5f, .6f);

    /// <summary>How much higher than usual it begins, to keep clear of the numbers before it.</summary>
    public float Lift { get; set; }

    protected override float Width => base.Width * ZoomAmount;

    private SoundEvent? PurifyBlockedSFX { get; } = World.Current.Assets.Find<SoundEvent>("PurifyHeldOff");

    private SoundEvent? CorruptionBlockedSFX { get; } = World.Current.Assets.Find<SoundEvent>("CorruptionHeldOff");

    public void PlayPurifyCorruptFeedback(int amount, bool purify, Vector3 unitPosition, FeedbackDirectionEnum direction)
    {
        BattleAction action = purify ? BattleActionsList.Instance.PurifyAction : BattleActionsList.Instance.CorruptAction;
        IconImage?.Sprite = action.BattleActionSprite;
        ValueText.Text = amount == EffectsValues.INFINITY_PURIFY ? "∞" : amount.ToString(CultureInfo.InvariantCulture);
        ValueText.Color = action.BaseBattleActionData?.ActionColor ?? Color.White;
        if ((purify ? PurifyVFX : CorruptVFX) is { } burst)
            VFXHandler.InstanceOrNull?.SpawnVFX(burst, unitPosition.ZeroZ());
        ScreenShake.Instance.OnScreenShake.Raise(ShakePower, ShakeDuration);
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
        PlayFeedback(unitPosition, direction);
    }

    protected override Vector3 GetDrift(float time) => drift * LeftRightMovementCurve.Evaluate(time) + Vector3.UnitY * Lift;

    protected override void FadeSprites()
    {
        base.FadeSprites();
        if (BlockAmountFeedbackText is { } amount)
            Fade(amount);
    }

    private void PlayFeedback(Vector3 unitPosition, FeedbackDirectionEnum direction)
    {
        var side = direction switch
        {
            FeedbackDirectionEnum.LEFT => -1,
            FeedbackDirectionEnum.RIGHT => 1,
            _ => 0,
        };
        // Two long ones still fit side by side.
        drift = Vector3.UnitX * side * Math.Max(LeftRightMovementRangedFloat.Random(World.Random.Looks), Width / 2 + .1f);
        drift.X += new Rect(unitPosition.X + drift.X - Width / 2, 0, Width, 0).WayIntoPicture().X;
        PlayFeedback(unitPosition);
        Run(
            RoutineUtility.CurveRoutine(ZoomDuration, ZoomCurve, (_, value) =>
                Transform.LocalScale = new(float.Lerp(1, ZoomAmount, Math.Clamp(value, 0, 1)))
            )
        );
    }
}
