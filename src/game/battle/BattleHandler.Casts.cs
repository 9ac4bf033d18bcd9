using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>What every cast of the player needs before and after it, whichever device has aimed it.</summary>
public sealed partial class BattleHandler
{
    /// <summary>In percent.</summary>
    private const int CertainChance = 100;

    private bool purgingIncenseActivated;

    /// <summary>Which die is about to act.</summary>
    public DiceEvent OnSpecificDiceCastedBeforeActionCasted { get; } = new();

    /// <summary>Which die has acted. Most still lie in the hand then, and leave it right after.</summary>
    public DiceEvent OnSpecificDiceCasted { get; } = new();

    /// <summary>What is being cast.</summary>
    public ActionInstance? CurrentActionInstance { get; private set; }

    /// <summary>The die that is held or being cast. None for a virtue.</summary>
    public DiceInstance? CastDie => CurrentActionInstance as DiceInstance;

    /// <summary>What was cast last, also once that is over.</summary>
    public ActionInstance? LateCurrentActionInstance { get; private set; }

    /// <summary>Whom a purifying at random hits as well.</summary>
    public SceneObject? RandomPurifySecondTarget { get; set; }

    /// <summary>The die that was cast last, if it went to the discard pile.</summary>
    public Dice? JustDiscardedDice { get; set; }

    private static AchievementData EndlessTricksAchievementData => AssetsReference.Asset<AchievementData>();

    private static AchievementData VirtuousWarriorAchievementData => AssetsReference.Asset<AchievementData>();

    public void SetCurrentActionInstance(ActionInstance? instance)
    {
        CurrentActionInstance = instance;
        if (instance is not null)
            LateCurrentActionInstance = instance;
    }

    /// <summary>A hex that was cast now stays in the hand.</summary>
    public void PurgingIncenseActivated() => purgingIncenseActivated = true;

    /// <summary>
    /// Tells everybody concerned that a die or a virtue was used. An action that takes its time calls this itself, when the player may
    /// already hold the next one.
    /// </summary>
    public void OnDiceCastedOrOnRuneCasted()
    {
        if (LateCurrentActionInstance is DiceInstance die)
            OnDiceCasted(die.Dice);
        else if (LateCurrentActionInstance is RuneInstance rune)
            OnRuneCasted(rune);
    }

    /// <summary>Tells that a die or a virtue is about to act, and finds out whether the sands of time will bring the die back.</summary>
    public void BeforeActionCasted()
    {
        var cast = CurrentActionInstance!;
        cast.ActionFace.BattleAction!.BeforeActionCasted();
        if (cast is not DiceInstance die)
            return;
        MiscOmensHandler.Instance.OnSpecificDiceUsedBeforeCastActions.Call(die.Dice.DiceTier);
        OnSpecificDiceCastedBeforeActionCasted.Raise(die.Dice);
        if (IsLeftToItsAction(die) || PlayerEffects is not { } player)
            return;
        if (IsOfSentinel(die))
            CheckSandsOfTimeForSentinel(player);
        else if (!IsHex(die) && !die.ActionFace.BattleAction!.OncePerBattle)
            player.CheckSandsOfTime();
    }

    /// <summary>
    /// The one way in which a die or a virtue that was picked up is cast, whichever device aimed it. The targets are the chosen
    /// unit, the <see cref="GameStates.GameState.Targets"/> of the aiming state, or none.
    /// </summary>
    public void Cast(ActionInstance instance, List<SceneObject> targets)
    {
        var face = instance.ActionFace;
        var logic = instance.GetDiceActionLogic()!;
        var states = GameStateManager.Instance;
        var aiming = states.CurrentState;
        var target = logic.Aim == CastAim.Unit ? targets.FirstOrDefault() : null;
        SetCurrentActionInstance(instance);
        // Not every cast checks the sands of time, and no die may come back because the die before it was lucky.
        PlayerEffects?.ResetVariablesBeforeCheckSandsOfTime();
        // A die for a random unit is used up even when there is no such unit.
        if (logic.Aim != CastAim.Unit || target is not null)
        {
            BeforeActionCasted();
            logic.CastFirstAction(face, targets, instance.ActionOwner);
            face.ActiveSecondAction?.DiceSecondActionLogic?.OnDrop(face, target, instance.ActionOwner);
            foreach (var unit in targets)
                unit.Get<TargetInstance>()?.OnClick();
        }
        ActionCasted();
        // The action changed no state, so the battle is still aiming: give control back to the player.
        if (states.CurrentState == aiming)
            states.SetChooseActionState();
    }

    /// <summary>The die is used up, unless its action or the sands of time keep it.</summary>
    public void ActionCasted()
    {
        var cast = CurrentActionInstance!;
        var face = cast.ActionFace;
        if (IsOfSentinel(cast))
            cast.ActionOwner?.Sentinel.CompanionAbility.PlayActivationAnimation();
        else
            PlayerSceneObject?.Get<PlayerSpriteControl>()?.PlayAttackOrSkillAnimation();
        // Otherwise the action tells it, once its effect starts.
        if (
            face.BattleAction?.CancelAutoOnDiceCastedOnRuneCasted != true
            && face.ActiveSecondAction?.CancelAutoOnDiceCastedOnRuneCasted != true
        )
            OnDiceCastedOrOnRuneCasted();
        var isKept = cast is DiceInstance die && TryKeep(die);
        if (!isKept)
            cast.DisposeAction();
        SetCurrentActionInstance(null);
        purgingIncenseActivated = false;
        PlayerDiceManager.Instance.UpdateDiceInHandPosition();
    }

    /// <summary>What becomes of the cast die is the action's business.</summary>
    private static bool IsLeftToItsAction(DiceInstance die) =>
        die.ActionFace.BattleAction?.DisableAutoDispose == true
        || die.ActionFace.ActiveSecondAction?.DisableAutoDisposeAsSecondAction == true;

    private static bool IsHex(DiceInstance die) => die.DiceOwnerEnum == DiceOwnerEnum.PLAYER && die.Dice.DiceTier.Name == DiceTier.Hex;

    private static bool IsOfSentinel(ActionInstance cast) => cast.DiceOwnerEnum == DiceOwnerEnum.COMPANION;

    /// <summary>A sentinel's die comes back only if the sands of time are certain to bring it, or by a blessing's own chance.</summary>
    private static void CheckSandsOfTimeForSentinel(PlayerEffects player)
    {
        if (player.SandsOfTimeExtraChance != CertainChance)
        {
            var chance = RavaviOmensHandler.Instance.HourglassModuleAdditionalChance.Sum();
            if (chance <= 0)
            {
                player.ResetVariablesBeforeCheckSandsOfTime();
                return;
            }
            player.SetSandsOfTimeExtraChance(chance);
        }
        player.CheckSandsOfTime();
    }

    private void OnDiceCasted(Dice dice)
    {
        OnSpecificDiceCasted.Raise(dice);
        MiscOmensHandler.Instance.OnSpecificDiceUsedActions.Call(dice.DiceTier);
        Dice.DiceUsedAmount = CountTowards(EndlessTricksAchievementData, Dice.DiceUsedAmount);
    }

    private void OnRuneCasted(RuneInstance rune)
    {
        foreach (var enemy in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.ToArray())
            enemy.Get<CorruptedAnimalEffects>()?.OnRuneCasted(rune);
        PlayerEffects?.OnRuneCasted();
        VizuvodadOmensHandler.Instance.OnPlayerPlayVirtueOmenAction.Call();
        Dice.VirtuesUsedAmount = CountTowards(VirtuousWarriorAchievementData, Dice.VirtuesUsedAmount);
        PlayerData.Instance.VirtuesUsedAmount++;
    }

    /// <summary>The count after one more cast. It stands still once its achievement is unlocked.</summary>
    private static int CountTowards(AchievementData achievement, int count)
    {
        if (achievement.IsUnlocked())
            return count;
        achievement.UnlockAt(count + 1);
        return count + 1;
    }

    /// <summary>Whether a cast die is not to be used up here. If the sands of time bring it back, they do so now.</summary>
    private bool TryKeep(DiceInstance die)
    {
        // An InvokeAction destroys the player's die, but a sentinel's is used up like any other.
        if (IsLeftToItsAction(die) && !(IsOfSentinel(die) && die.ActionFace.BattleAction is InvokeAction))
            return true;
        if (die.DiceOwnerEnum == DiceOwnerEnum.PLAYER && die.ActionFace.BattleAction?.OncePerBattle == true)
            return false;
        return IsHex(die)
            ? purgingIncenseActivated || CurrentCorruptedAnimals.Instance.IsAnyWithEnemyCursedSandsCheckCursedSands(die)
            : PlayerEffects?.IsSandsOfTimeTriggeredTriggerIt(die) == true;
    }
}
