namespace Ondrel;

/// <summary>The virtues of the run, and which of them can be used in the battle at hand.</summary>
public sealed class PlayerCurrentRunes
{
    private Action? codexOfBurdenAction;
    private bool playerHaveCodexOfBurden;

    public static PlayerCurrentRunes Instance => World.Current.Get<PlayerCurrentRunes>();

    /// <summary>By slot.</summary>
    public Rune[] Runes { get; private set; } = [];

    /// <summary>The same virtues in the order that they had before any shuffle.</summary>
    public Rune[] NonShuffledRunes { get; private set; } = [];

    /// <summary>Other virtues can be used now, though the corruption is the same.</summary>
    public VoidEvent OnUpdatePlayerCorruption { get; } = new();

    /// <summary>All virtues are refreshed.</summary>
    public VoidEvent OnResetUsedRunes { get; } = new();

    public SoundEvent VirtueActivatingDeactivatingSFX => field ??= AssetsReference.Asset<SoundEvent>("VirtuesTurn");

    public bool Verbose { get; set; }

    /// <summary>The slots that were cast in this turn, once for each cast.</summary>
    public List<int> UsedRuneIndexes { get; } = [];

    /// <summary>The slots that the meter has reached. They stay open when it falls again.</summary>
    public List<int> ActiveRuneIndexes { get; } = [];

    /// <summary>The slots that a refresh has opened. No silence closes them.</summary>
    public List<int> RefreshedRuneIndexes { get; } = [];

    /// <summary>What the meter showed last.</summary>
    public float CurrentPlayerCorruption { get; set; }

    /// <summary>Used virtues stay used for the rest of the battle.</summary>
    public bool PlayerHaveFallenStar { get; private set; }

    /// <summary>The name of the effect or blessing that keeps the player from all virtues, refreshed ones aside.</summary>
    public string? Silencer =>
        PlayerHaveFallenStar ? FallenStarOmenData.GetOmenName()
        : BattleHandler.Instance.PlayerEffects?.IsPlayerSilenced() == true ? PlayerEffectsList.Instance.SilencedEffect.GetEffectName()
        : CurrentCorruptedAnimals.Instance.IsCorruptedAnimalWithSilencingAura()
            ? CorruptedAnimalEffectsList.Instance.SilencingAuraEffect.GetEffectName()
        : CheckCodexOfBurdenOmen() ? CodexOfBurdensOmenData.GetOmenName()
        : null;

    private static OmenData CodexOfBurdensOmenData => AssetsReference.Asset<OmenData>();

    private static OmenData FallenStarOmenData => AssetsReference.Asset<OmenData>();

    private static Character Character => PlayerData.Instance.CurrentCharacter;

    /// <summary>The run gets copies of its own.</summary>
    public void SetRunes(Rune[] runesToSet)
    {
        Runes = Array.ConvertAll(runesToSet, static rune => rune.Copy());
        NonShuffledRunes = Array.ConvertAll(runesToSet, static rune => rune.Copy());
    }

    public void SetRunesToCurrentCharacterRunes() => SetRunes(GetCurrentCharacterRunes());

    public Rune[] GetCurrentCharacterRunes() => Character.CharacterRunes.DefaultRunes;

    /// <summary>Chooses the virtues of a new run.</summary>
    public void OnResetToStartRunState()
    {
        var forced = RunModifiersManager.Instance.VirtuelessRunModifier?.GetCurrentRunesToNoVirtue() ?? FindModRunes();
        if (forced is null)
            SetDefaultOrModifiedRunes();
        else
            SetRunes(forced);
    }

    public void ResetUsedActiveAndRefreshedRunes()
    {
        UsedRuneIndexes.Clear();
        ActiveRuneIndexes.Clear();
        RefreshedRuneIndexes.Clear();
    }

    /// <summary>Blessings that are held sign up again afterwards.</summary>
    public void OnReset()
    {
        ResetUsedActiveAndRefreshedRunes();
        ResetCodexOfBurden();
        PlayerHaveFallenStar = false;
    }

    public void ResetCodexOfBurden() => SetCodexOfBurdenOmenAction(value: false, null);

    public void SetCodexOfBurdenOmenAction(bool value, Action? callback)
    {
        playerHaveCodexOfBurden = value;
        codexOfBurdenAction = callback;
    }

    public void SetPlayerHaveFallenStar(bool value) => PlayerHaveFallenStar = value;

    /// <summary>A virtue is open that keeps the turn from ending.</summary>
    public bool IsAnyMustUseAction()
    {
        var slot = FindOpenSlot(CheckIfRuneContainsInteractions);
        if (slot is null)
        {
            "RUNES: Rune has no must use action".DebugLogIfVerbose(Verbose);
            return false;
        }
        "RUNES: activeRuneIndexes.Contains(i): True, !usedRuneIndexes.Contains(i): True".DebugLogIfVerbose(Verbose);
        LogFound("must use", slot.Value);
        return true;
    }

    public bool CheckIfRuneContainsInteractions(Rune rune) => rune.MustUse;

    /// <summary>A virtue is open that the player is free to cast.</summary>
    public bool IsAnyPlayableNonMustUseActions()
    {
        var slot = FindOpenSlot(rune =>
            !CheckIfRuneContainsInteractions(rune) && rune.CanBeCasted(playerHand: false, DiceOwnerEnum.PLAYER)
        );
        if (slot is null)
        {
            "RUNES: Rune has no Playable Non Must Use action".DebugLogIfVerbose(Verbose);
            return false;
        }
        LogFound("Playable Non Must Use", slot.Value);
        return true;
    }

    /// <summary>A silence: every virtue counts as used, except the refreshed ones. After it, the meter has to light them anew.</summary>
    public void DisableAllRunes()
    {
        UsedRuneIndexes.Clear();
        ActiveRuneIndexes.Clear();
        for (var i = 0; i < Runes.Length; i++)
            if (PlayerHaveFallenStar || !RefreshedRuneIndexes.Contains(i))
                UsedRuneIndexes.Add(i);
            else
                ActiveRuneIndexes.Add(i);
        ShowChange();
    }

    public void SilencingAuraRemovedActivateRunes()
    {
        if (PlayerHaveFallenStar)
            return;
        UsedRuneIndexes.Clear();
        ShowChange();
    }

    /// <summary>A virtue is cast: the codex answers the first one of a turn.</summary>
    public void ActivateCodexOfBurdenOmen()
    {
        if (!PlayerHaveFallenStar && playerHaveCodexOfBurden && !CodexOfBurdensOmenData.AlreadyUsed)
            codexOfBurdenAction?.Invoke();
    }

    /// <summary>The codex has closed the virtues in this turn.</summary>
    public bool CheckCodexOfBurdenOmen() => playerHaveCodexOfBurden && CodexOfBurdensOmenData.AlreadyUsed;

    /// <summary>None unless the player has chosen a mod's set, and the mod still has it.</summary>
    private static Rune[]? FindModRunes() =>
        Character
            .CharacterRunes.CustomRunesList.Find(SaveSystem.Instance.ModSetBattle(ModSetKind.Virtues, Character.CharacterName).Load())
            ?.Runes;

    private void SetDefaultOrModifiedRunes()
    {
        if (SaveSystem.Instance.VirtuesOfRun(Character.CharacterName).Load() is { RuneActionFaceSaves.Count: > 0 } chosen)
            SetRunes(chosen.Restore());
        else
            SetRunesToCurrentCharacterRunes();
    }

    private int? FindOpenSlot(Predicate<Rune> isWanted)
    {
        for (var i = 0; i < Runes.Length; i++)
            if (Runes[i].BattleAction is not null && ActiveRuneIndexes.Contains(i) && !UsedRuneIndexes.Contains(i) && isWanted(Runes[i]))
                return i;
        return null;
    }

    private void LogFound(string kind, int slot) =>
        $"RUNES: Rune has at least 1 {kind} action with name {Runes[slot].BattleAction!.Name} and index {slot}".DebugLogIfVerbose(Verbose);

    private void ShowChange()
    {
        OnUpdatePlayerCorruption.Raise();
        SFXHandler.InstanceOrNull?.PlaySFX(VirtueActivatingDeactivatingSFX);
    }
}
