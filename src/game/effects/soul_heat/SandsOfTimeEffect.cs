using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>The chance, in percent, that a used die is thrown again and comes back. Only the player ever carries it.</summary>
public sealed class SandsOfTimeEffect : Effect
{
    private const float SecondsBeforeLoss = 2;

    /// <summary>A die that was dropped beyond this would fall beside the table.</summary>
    private static readonly Vector3 RoomToRoll = new(7.4f, 3.5f, float.MaxValue);

    private bool hourglassMasteryTriggered;

    [Range(0)]
    public int LoseSandsOfTimeOnActivationAmount { get; init; }

    /// <summary>Returning dice never take it below this.</summary>
    [Range(0)]
    public int MinSandsOfTimeAmount { get; init; }

    public RerollAction RerollAction { get; init; } = null!;

    public PrecisionAction PrecisionAction { get; init; } = null!;

    public HourglassMasteryEffect HourglassMasteryEffect { get; init; } = null!;

    /// <summary>The last check kept its die in play.</summary>
    public bool SandsOfTimeTriggered { get; private set; }

    /// <summary>The player is choosing a face: a returning die waits for that.</summary>
    public bool PrecisionActionPlayed { get; set; }

    private static BattleHandler Battle => BattleHandler.Instance;

    private static bool IsDrawComing =>
        States.DrawDiceState
            is { DrawDiceActionAmount: > 0 }
                or { DrawSpecificDiceList.Count: > 0 }
                or { OrreryBlessingTriggered: true }
                or { SagesCardBlessingTriggered: true }
        || States.CurrentState == States.ChooseDiceOnPoolState;

    /// <summary>Once the die lies again, its return is paid for out of what the bearer has by then, down to a floor.</summary>
    public static void LoseLater(UnitEffects bearer, Effect sands, int price, int floor) => bearer.Invoke(SecondsBeforeLoss, () =>
        {
            var loss = Math.Min(price, bearer.ShowEffectGetAmount(sands) - floor);
            if (loss > 0)
                bearer.DecreaseEffect(sands, loss);
        });

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => PrecisionActionPlayed = false;

    public void ResetVariablesBeforeCheckSandsOfTime()
    {
        SandsOfTimeTriggered = false;
        hourglassMasteryTriggered = false;
    }

    /// <summary>Mastery is spent only where the sands alone might fail.</summary>
    public void CheckSandsOfTime(int chanceAmount, UnitEffects unitEffects)
    {
        hourglassMasteryTriggered = chanceAmount < Certain && unitEffects.IsEffectActive(HourglassMasteryEffect);
        SandsOfTimeTriggered = RandomUtilities.RandomChance(hourglassMasteryTriggered ? Certain : chanceAmount);
    }

    public bool IsSandsOfTimeTriggeredTriggerIt(DiceInstance diceInstance, UnitEffects unitEffects)
    {
        if (!SandsOfTimeTriggered)
            return false;
        var isOfSentinel = diceInstance.DiceOwnerEnum == DiceOwnerEnum.COMPANION;
        var isRewound = diceInstance.ActionFace.BattleAction is RewindChantingAction;
        if (hourglassMasteryTriggered)
            unitEffects.IsEffectActiveAndDecreaseEffect(HourglassMasteryEffect, 1);
        else if (isOfSentinel)
            unitEffects.Invoke(SecondsBeforeLoss, () => ShowModule(unitEffects));
        else if (!isRewound)
            LoseLater(unitEffects, this, LoseSandsOfTimeOnActivationAmount, MinSandsOfTimeAmount);

        ShowReturn(unitEffects.Object);
        BringBack(diceInstance);
        return true;
    }

    /// <summary>A return counts as a reroll of that die.</summary>
    public void BringBack(DiceInstance diceInstance)
    {
        Battle.PlayerEffects!.OnRerollEffects(1);
        MiscOmensHandler.Instance.OnPlayerRerollOmenActions.Call([diceInstance]);
        RollDice(diceInstance);
        CursorHandler.InstanceOrNull?.ToggleCursor(value: true);
    }

    /// <summary>Throws a die that was just cast: with a draw that is coming, after a choice of faces, or now.</summary>
    public void RollDice(DiceInstance diceInstance)
    {
        diceInstance.KillTrail();
        diceInstance.SetDragging(dragging: false);
        diceInstance.Transform.Position = Vector3.Clamp(diceInstance.Transform.Position, -RoomToRoll, RoomToRoll);
        if (IsDrawComing)
        {
            States.DrawDiceState.JoinThrow(diceInstance);
            return;
        }

        var joinsRepair = States.IsOnRerollDiceState && Battle.CurrentActionInstance?.ActionFace.BattleAction is RepairAction;
        diceInstance.SetupDiceToRoll();
        if (PrecisionActionPlayed)
            PrecisionAction.SandsOfTimePrecisionAction = Throw;
        else
            Throw();

        void Throw() =>
            RerollAction.ExternalCast([diceInstance], joinsRepair ? RollDiceActionType.REPAIR : RollDiceActionType.NONREROLL, null);
    }

    public string GetSandsOfTimeDescription(int amount) =>
        WheneverYouPlay(Texts.GetLocalizedString("NonHexDie"))
        + Describe(
            InText(amount),
            Texts.GetLocalizedThenDecreaseEffect(this, LoseSandsOfTimeOnActivationAmount),
            MinSandsOfTimeAmount,
            MaxEffectAmount
        );

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner) => GetSandsOfTimeDescription(amount);

    private void ShowReturn(SceneObject player)
    {
        var sprite = player.Get<PlayerSpriteControl>()!;
        sprite.PlayAnimationForced(AnimationType.Skill, AnimationChangeType.ReturnToIdleAnimation);
        if (!sprite.HasAnimation(AnimationType.Skill))
            return;
        PlayEffectActivationSFX();
        SpawnSecondVFXOn(player);
    }

    private void ShowModule(UnitEffects player)
    {
        RavaviOmensHandler.Instance.HourglassModuleOmenAction.Call();
        PopUpSilently(player.Object);
    }
}
