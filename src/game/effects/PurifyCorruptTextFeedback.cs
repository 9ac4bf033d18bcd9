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

    /// <summary>Out and back a little.</summary>
    private static readonly Curve ZoomCurve = Curve.Smooth((0, 0), (.45f, 1), (1, .55f));

    /// <summary>The number begins beside its unit, where the one before is no longer in its way.</summary>
    private static readonly Curve LeftRightMovementCurve = new(new(0, .75f, 0, .5f), new(1, 1, .1f, 0));

    private Vector3 drift;

    /// <summary>What was held off; only on the template for blocked amounts.</summary>
    public Label? BlockAmountFeedbackText { get; set; }

    public Template? PurifyVFX { get; set; }

    public Template? CorruptVFX { get; set; }

    public RangedFloat LeftRightMovementRangedFloat { get; set; } = new(.65f, .85f);

    /// <summary>How many lines higher than usual it stands, to keep clear of the numbers before it.</summary>
    public int Row { get; set; }

    private SoundEvent? PurifyBlockedSFX { get; } = World.Current.Assets.Find<SoundEvent>("PurifyHeldOff");

    private SoundEvent? CorruptionBlockedSFX { get; } = World.Current.Assets.Find<SoundEvent>("CorruptionHeldOff");

    private SoundEvent? ShieldBreaksSFX { get; } = World.Current.Assets.Find<SoundEvent>("ShieldBreaks");

    public void PlayPurifyCorruptFeedback(int amount, bool purify, Vector3 unitPosition, FeedbackDirectionEnum direction)
    {
        BattleAction action = purify ? BattleActionsList.Instance.PurifyAction : BattleActionsList.Instance.CorruptAction;
        IconImage?.Sprite = action.BattleActionSprite;
        ValueText.Text = amount == EffectsValues.INFINITY_PURIFY ? "∞" : amount.ToString(CultureInfo.InvariantCulture);
        ValueText.Color = action.BaseBattleActionData?.ActionColor ?? Color.White;
        if ((purify ? PurifyVFX : CorruptVFX) is { } burst)
            VFXHandler.InstanceOrNull?.SpawnVFX(burst, unitPosition.ZeroZ(), 2);
        ScreenShake.Instance.OnScreenShake.Raise(.13f, .2f);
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

    /// <summary>What held the blow off is used up: the shield is seen whole, then goes to pieces.</summary>
    public void BreakShield() => InvokeAlternatives.Invoke(this, SecondsToBreak, () =>
        {
            var shield = IconImage!;
            shield.SetAlpha(0);
            SFXHandler.InstanceOrNull?.PlaySFX(ShieldBreaksSFX);
            VFXHandler.InstanceOrNull?.SpawnVFX(VisualEffect.ShieldBroken.Template, shield.Transform.Position, 2);
        });

    protected override Vector3 GetDrift(float time) => drift * LeftRightMovementCurve.Evaluate(time) + Vector3.UnitY * Row * RowHeight;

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
        drift = Vector3.UnitX * side * LeftRightMovementRangedFloat.Random(World.Random.Looks);
        PlayFeedback(unitPosition);
        Run(
            RoutineUtility.CurveRoutine(ZoomDuration, ZoomCurve, (_, value) =>
                Transform.LocalScale = new(1 + (ZoomAmount - 1) * Math.Clamp(value, 0, 1))
            )
        );
    }
}
