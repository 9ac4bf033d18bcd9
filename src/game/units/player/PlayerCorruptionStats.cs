/*
 * Keeps the player's corruption meter, and decides what a blow or a purifying does to it. Corrupt
 * and Purify let blessings and effects alter the amount, pass it to the base class, and note what
 * landed from certain sources. UpdateCorruption then settles the round: a meter below zero is
 * shared out by ActivateOverpurifiedEffects, the notes are cleared, and listeners are told the
 * value. A full meter leads to PlayerCompletelyCorrupted, whose flag keeps a second heart from
 * being taken until it is reset.
 */
namespace Ondrel;

/// <summary>The player's seven points. A full meter costs a heart and is empty again.</summary>
public sealed class PlayerCorruptionStats : CorruptionStats
{
    private const int Max = 7;

    /// <summary>
    /// What landed from these sources since the last UpdateCorruption, which sets them to 0 again.
    /// ActivateOverpurifiedEffects needs them to tell whose purifying went to waste.
    /// </summary>
    private int healbotOne,
        healbotTwo,
        relief,
        affliction,
        forcefulStream;

    /// <summary>Raised with every change, also one to the same value.</summary>
    public FloatEvent OnPlayerPurifiedCorrupted { get; } = new();

    /// <summary>The meter has run full, and the heart for it is being lost.</summary>
    public bool CompletelyCorrupted { get; private set; }

    /// <summary>For developers: what the meter shows when the scene begins.</summary>
    public int? DebugStartingCorruption { get; set; }

    private static PlayerEffectsList PlayerEffectsList => PlayerEffectsList.Instance;

    /// <summary>
    /// SpriteControl must be a PlayerSpriteControl here, or the cast throws.
    /// </summary>
    private PlayerSpriteControl PlayerSpriteControl => (PlayerSpriteControl)SpriteControl;

    public void Initialize() => BeginWith(DebugStartingCorruption ?? 0);

    public void EndOfBattleInitialize()
    {
        PlayerCurrentRunes.Instance.ResetUsedActiveAndRefreshedRunes();
        BeginWith(0);
    }

    /// <summary>
    /// Empties the meter but leaves CompletelyCorrupted as it is; SetCompletelyCorrupted or
    /// BeginWith clears that.
    /// </summary>
    public void OnResetPlayerCurrentCorruption()
    {
        CurrentCorruption = 0;
        Tell();
    }

    /// <summary>One more point, and it is full.</summary>
    public void IncreaseCorruptionToMax()
    {
        // With a maximum of 7 the meter stands at 6, so IsDefeated is still false.
        CurrentCorruption = MaxCorruption - 1;
        Tell();
    }

    public void SetCompletelyCorrupted(bool value) => CompletelyCorrupted = value;

    /// <summary>An action takes a heart, whatever the meter says.</summary>
    public void OnLoseHeartAction()
    {
        // The override comes first, because the meter itself may be far from full when the heart
        // is taken.
        PlayerSpriteControl.SetOverrideIsDefeated(true);
        PlayerCompletelyCorrupted();
        GameStateManager.Instance.SetActionsQueueState();
    }

    public override bool IsDefeated() => CurrentCorruption >= MaxCorruption;

    /// <summary>What a die's blow would add if it came now. What only chance or a blessing would change is left out.</summary>
    public int Foresee(int amount)
    {
        // A blow of 5 against a plate of 2 and a shield of 4 comes to -1, which is returned as 0.
        amount =
            GetCorruptionWithOffensiveModifiers(amount, CorruptionPurifyModifierEnum.NONE)
            - UnitEffects.IsEffectActiveGetAmount(PlayerEffectsList.SkinVadorezoLinkEffect)
            - UnitEffects.IsEffectActiveGetAmount(EffectsList.RockPlateEffect)
            - UnitEffects.IsEffectActiveGetAmount(EffectsList.LightShieldEffect);
        var isBlocked =
            UnitEffects.IsEffectActive(EffectsList.IncorruptibleEffect) || UnitEffects.IsEffectActive(EffectsList.BarrierEffect);
        return isBlocked ? 0 : Math.Max(0, amount);
    }

    /// <summary>
    /// The order matters: blessings change the amount, then the negative field may send it
    /// elsewhere, and only what is left can be dodged. A redirected blow returns 0 without reaching
    /// the base class, though it has already been counted in CorruptedTimesAmount.
    /// </summary>
    public override int Corrupt(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        var dice = PlayerDiceHolder.Instance;
        var dodge = EffectsList.DodgeEffect;
        dice.CorruptedTimesAmount++;
        amount = VizuvodadOmensHandler.Instance.OnPlayerCorruptedDenticleSuit.Change(amount, source, modifier);
        if (CanGrow(modifier))
            amount = MiscOmensHandler.Instance.OnPlayerCorruptedDiademOfMadness.Change(amount);
        if (
            UnitEffects.IsEffectActive(PlayerEffectsList.NegativeFieldEffect)
            && PlayerEffectsList.NegativeFieldEffect.RedirectCorruption(UnitEffects, amount, source, modifier)
        )
            return 0;
        // A blow without corruption is none to dodge.
        if (
            GetCorruptionWithOffensiveModifiers(amount, modifier) is > 0 and var blow
            && UnitEffects.IsEffectActiveRemoveEffect(PlayerEffectsList.AutoDodgeEffect)
        )
        {
            // The automatic dodge has been used up by the condition above, which asks for it only
            // after finding that the blow is greater than 0. The ordinary dodge is then not tried.
            dodge.DodgeTriggered(UnitEffects, blow, normalDodge: false);
            amount = NOT_LANDED;
        }
        else if (IsDodged(amount, modifier))
            amount = NOT_LANDED;
        // A blow that was not dodged breaks the streak, which matters only while the achievement
        // is still locked.
        if (amount != NOT_LANDED && !dodge.CantTouchThisAchievementData.IsUnlocked())
            dice.DodgeInARowAmount = 0;
        var landed = base.Corrupt(amount, source, modifier, playSFX);
        // A negative result is noted as 0, so that it cannot lower the sum of what the player
        // needed. A later blow of the same kind in the round replaces the note.
        if (modifier == CorruptionPurifyModifierEnum.FORCEFULSTREAM)
            forcefulStream = Math.Max(0, landed);
        if (modifier == CorruptionPurifyModifierEnum.AFFLICTIONRELIEF)
            affliction = Math.Max(0, landed);
        return landed;
    }

    public override int Purify(
        int amount,
        SceneObject? source = null,
        CorruptionPurifyModifierEnum modifier = CorruptionPurifyModifierEnum.NONE,
        bool playSFX = false
    )
    {
        var landed = base.Purify(amount, source, modifier, playSFX);
        // Notes are taken from what landed, not from the amount asked for. Each repair robot's
        // purifying takes the first slot that is still 0, so one that landed nothing leaves its
        // slot to the next.
        switch (modifier)
        {
            case CorruptionPurifyModifierEnum.RANDOMPURIFYRANDOMCONFUSE
                when landed > 0 && UnitEffects.IsEffectActive(PlayerEffectsList.ResonantBuzzEffect):
                UnitEffects.DecreaseEffect(PlayerEffectsList.ResonantBuzzEffect, 1);
                PlayerEffectsList.ResonantBuzzEffect.DealPurification(landed);
                break;
            case CorruptionPurifyModifierEnum.AFFLICTIONRELIEF:
                relief = landed;
                break;
            case CorruptionPurifyModifierEnum.HEALBOT when healbotOne == 0:
                healbotOne = landed;
                break;
            case CorruptionPurifyModifierEnum.HEALBOT when healbotTwo == 0:
                healbotTwo = landed;
                break;
        }
        return landed;
    }

    protected override int GetCorruptionAmountWithDefensiveModifiers(int amount, CorruptionPurifyModifierEnum modifier, SceneObject? source)
    {
        // An anomaly's corruption passes this reduction by. Any other is lowered to 0 at the least
        // before the base class applies its own modifiers.
        if (modifier != CorruptionPurifyModifierEnum.ANOMALY)
            amount = Math.Max(0, amount - UnitEffects.ShowEffectGetAmount(PlayerEffectsList.SkinVadorezoLinkEffect));
        return base.GetCorruptionAmountWithDefensiveModifiers(amount, modifier, source);
    }

    /// <summary>
    /// Doubles 3 to 6, while zero and negative amounts pass unchanged.
    /// </summary>
    protected override int GetCorruptionAmountWithCorruptionIncreaseModifiers(int amount) =>
        amount > 0 && UnitEffects.IsEffectActive(PlayerEffectsList.HurricaneActiveEffect) ? amount * 2 : amount;

    protected override void ShowCorruptionIncrease() => UnitEffects.ShowEffect(PlayerEffectsList.HurricaneActiveEffect);

    protected override void UpdateCorruption()
    {
        // This has to come before the notes are cleared, since the sharing out depends on them. A
        // meter at -3 passes on 3; the cast drops any fraction.
        if (CurrentCorruption < 0)
            ActivateOverpurifiedEffects((int)-CurrentCorruption);
        healbotOne = 0;
        healbotTwo = 0;
        relief = 0;
        affliction = 0;
        forcefulStream = 0;
        base.UpdateCorruption();
        PurifyOmensHandler.Instance.OnPlayerPurifiedCorruptedCheckZenithRingOmenFeedback.Call(CurrentCorruption);
        Tell();
        CurrentCorruptedAnimals.Instance.IsAnyWithEnemyDeepnessPresenceWithActivation();
    }

    protected override void CorruptedMoreThanPurified()
    {
        if (CurrentCorruption == MaxCorruption)
            PlayerCompletelyCorrupted();
        else
            SpriteControl.OnReceiveCorruption();
    }

    protected override void PurifiedMoreThanCorrupted() => SpriteControl.OnReceivePurify();

    /// <summary>Blows on a full meter shake the player, but cost nothing more.</summary>
    private void PlayerCompletelyCorrupted()
    {
        if (CompletelyCorrupted)
        {
            PlayerSpriteControl.OnReceiveCorruptionAndShake();
            return;
        }
        // Set before the sprite reacts, so that a further blow takes the branch above and costs no
        // second heart.
        CompletelyCorrupted = true;
        PlayerSpriteControl.OnReceiveCorruptionAndLoseHeartPlayReceiveDamage();
    }

    private void BeginWith(int corruption)
    {
        CompletelyCorrupted = false;
        SetCorruption(corruption, Max);
        Tell();
    }

    private void Tell() => OnPlayerPurifiedCorrupted.Raise(CurrentCorruption);

    /// <summary>
    /// Purifying beyond zero is not lost: what came from relief and from each repair robot goes on to those who can use it,
    /// after as much of it as the player's own meter needed.
    /// </summary>
    private void ActivateOverpurifiedEffects(int exceeding)
    {
        var healbot = CompanionEffectsList.Instance.HealbotEffect;
        var ravavi = RavaviOmensHandler.Instance;
        // Old corruption 2, relief 5 and one robot's 4 leave the meter at -7. The player needed 2,
        // so relief has 3 to spare: the slate gets 3 and the robot deals the remaining 4.
        var needed = affliction + forcefulStream + (int)OldCorruption;
        var spareRelief = relief > 0 ? relief - needed : 0;
        if (healbotOne <= 0)
        {
            if (relief > 0)
                ravavi.SlateOfPlentyOmenAction.Call(exceeding);
        }
        else if (spareRelief > 0)
        {
            ravavi.SlateOfPlentyOmenAction.Call(spareRelief);
            var rest = exceeding - spareRelief;
            if (healbotTwo > 0)
                healbot.PurificationExceedDealRandomEnemyPurification(healbotOne);
            healbot.PurificationExceedDealRandomEnemyPurification(healbotTwo > 0 ? rest - healbotOne : rest);
        }
        else
        {
            // Relief did not cover the need, so the first robot pays the difference. With old
            // corruption 5, relief 2 and robots of 4 and 3, the excess is 4: the first robot has 4
            // - 3 = 1 to spare, and the second deals the other 3. If the first has nothing to
            // spare, the whole excess is dealt at once.
            var spareHealbot = healbotOne - (relief > 0 ? needed - relief : needed);
            var rest = exceeding;
            if (healbotTwo > 0 && spareHealbot > 0)
            {
                healbot.PurificationExceedDealRandomEnemyPurification(spareHealbot);
                rest -= spareHealbot;
            }
            healbot.PurificationExceedDealRandomEnemyPurification(rest);
        }
        // Called with the full excess, whichever way it was shared out above.
        PurifyOmensHandler.Instance.OnPlayerAndSentinelsExceededPurify.Call(exceeding);
    }
}
