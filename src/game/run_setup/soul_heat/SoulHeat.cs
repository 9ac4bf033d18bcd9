/*
 * Counts the heat of Ravavi's soul; for another character, changes and resets return at once.
 * ModifySoulHeat and ResetSoulHeat write the counter, then TellOfChange runs the effects that
 * answer to the heat and raises the HUD event, in that order. The counter passes 10 only while the
 * sundial omen is held, and active inner warmth keeps a reset from emptying it.
 */
namespace Ondrel;

/// <summary>Ravavi's fire. It rises through her turn, her actions spend it, and the next turn begins cold.</summary>
public sealed class SoulHeat
{
    public const int MaxSoulHeat = 10;

    public static SoulHeat Instance => World.Current.Get<SoulHeat>();

    public VoidEvent OnUpdateSoulHeatHUD { get; } = new();

    /// <summary>Above the maximum only by a blessing.</summary>
    public int SoulHeatCounter { get; private set; }

    private static AchievementData BlazingPrinceAchievementData => AssetsReference.Asset<AchievementData>();

    private static SoundEvent SoulHeatZeroSFX => AssetsReference.Asset<SoundEvent>("SoulHeatGoesOut");

    private static SoundEvent SoulHeatTenSFX => AssetsReference.Asset<SoundEvent>("SoulHeatRoars");

    /// <summary>
    /// Null while there is no battle handler: the heat still changes then, but no warmth holds it
    /// and no player effect runs.
    /// </summary>
    private static PlayerEffects? Player => BattleHandler.InstanceOrNull?.PlayerEffects;

    private IReadOnlyList<OnSoulHeatHitValueEffects> OnSoulHitValueEffects => field ??= [PlayerEffectsList.Instance.FireBreathEffect];

    public static bool IsRavaviCurrentCharacter() => PlayerData.Instance.CurrentCharacter.CharacterName == "Ravavi";

    public void MoreSoulHeat() => ModifySoulHeat(1);

    public void ModifySoulHeat(int amount)
    {
        if (!IsRavaviCurrentCharacter())
            return;
        var before = SoulHeatCounter;
        SoulHeatCounter = Math.Max(0, before + amount);
        if (SoulHeatCounter > MaxSoulHeat)
        {
            var sundial = RavaviOmensHandler.Instance.FervorousSundialOmenAction;
            sundial.Call();
            // Without the omen, 9 + 3 is cut from 12 to 10; with it, 12 stands.
            if (!sundial.IsHeld)
                SoulHeatCounter = MaxSoulHeat;
        }

        // Compares the final value: at 10 without the omen, +1 is cut back to 10, so neither the
        // effects nor the roar repeat.
        if (SoulHeatCounter != before)
        {
            TellOfChange();
            if (SoulHeatCounter == MaxSoulHeat)
                SFXHandler.InstanceOrNull?.PlaySFX(SoulHeatTenSFX);
        }
        if (SoulHeatCounter > MaxSoulHeat)
            BlazingPrinceAchievementData.UnlockAt(SoulHeatCounter);
    }

    /// <summary>Inner warmth keeps the heat, even if this very call uses the last of it.</summary>
    public void ResetSoulHeat(bool decreaseInnerWarmth, bool noSFXResetSoulHeat = false)
    {
        if (!IsRavaviCurrentCharacter())
            return;
        var isHeld = Player?.IsInnerWarmthActive() == true;
        // Comes before the early return, so warmth is used up even when the heat is already 0.
        if (decreaseInnerWarmth)
            Player?.IsInnerWarmthActiveDecreaseIt();
        if (isHeld || SoulHeatCounter == 0)
            return;

        SoulHeatCounter = 0;
        TellOfChange();
        if (!noSFXResetSoulHeat)
            SFXHandler.InstanceOrNull?.PlaySFX(SoulHeatZeroSFX);
    }

    /// <summary>An action has used all of the heat.</summary>
    public void Spend() => ResetSoulHeat(decreaseInnerWarmth: false);

    public void ActivateOnSoulHeatHitValueEffects()
    {
        RavaviOmensHandler.Instance.BoneKhopeshOmenAction.Call(SoulHeatCounter);
        foreach (var effect in OnSoulHitValueEffects)
            if (Player is { } player && player.IsEffectActive(effect))
                effect.OnSoulHeatHitValue(player);
    }

    private void TellOfChange()
    {
        ActivateOnSoulHeatHitValueEffects();
        OnUpdateSoulHeatHUD.Raise();
    }
}
