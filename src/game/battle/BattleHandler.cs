namespace Ondrel;

/// <summary>Starts a battle and does what every cast needs before and after it.</summary>
public sealed class BattleHandler : ReferenceSingleton<BattleHandler>
{
    /// <summary>Frames in which blows on a unit are judged together.</summary>
    public const int FramesToWaitToUpdateCorruption = 6;

    /// <summary>Which die is about to act.</summary>
    public DiceEvent OnSpecificDiceCastedBeforeActionCasted { get; } = new();

    /// <summary>Which die has acted.</summary>
    public DiceEvent OnSpecificDiceCasted { get; } = new();

    /// <summary>What is being cast.</summary>
    public ActionInstance? CurrentActionInstance { get; private set; }

    /// <summary>What was cast last, also once that is over.</summary>
    public ActionInstance? LateCurrentActionInstance { get; private set; }

    /// <summary>Whom a purifying at random hits as well.</summary>
    public SceneObject? RandomPurifySecondTarget { get; set; }

    public SceneObject? PlayerSceneObject => CurrentActiveUnits.Instance.PlayerSceneObject;

    public PlayerEffects? PlayerEffects => PlayerSceneObject?.Get<PlayerEffects>();

    /// <summary>What the open tooltip describes.</summary>
    public ActionInstance? ActionDescriptionActionInstance { get; set; }

    public bool Boost { get; set; }

    public bool LinkBoost { get; set; }

    public bool RollingStars { get; set; }

    public bool BottledAuroraTriggered { get; set; }

    public bool IsSourcePlayer(SceneObject? source) => source is not null && source == PlayerSceneObject;

    public bool IsSourceCompanions(SceneObject? source) => source is not null && CurrentCompanions.Instance.ActiveCompanions.Contains(source);

    public bool IsSourcePlayerOrCompanions(SceneObject? source) => IsSourcePlayer(source) || IsSourceCompanions(source);

    public bool IsSourceEnemy(SceneObject? source) => source is not null && CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Contains(source);

    public void SetCurrentActionInstance(ActionInstance? instance)
    {
        CurrentActionInstance = instance;
        if (instance is not null) LateCurrentActionInstance = instance;
    }

    /// <summary>Tells everybody concerned that a die or a virtue was used.</summary>
    public void OnDiceCastedOrOnRuneCasted() { }

    public void BeforeActionCasted()
    {
        var cast = CurrentActionInstance!;
        cast.ActionFace.BattleAction!.BeforeActionCasted();
        if (cast is DiceInstance die) OnSpecificDiceCastedBeforeActionCasted.Raise(die.Dice);
    }

    /// <summary>Casts what is held. The second action of its face comes right after the first, on the same target.</summary>
    public void Cast(Action<SceneObject?> castFirstAction, SceneObject? target)
    {
        var (face, source) = (CurrentActionInstance!.ActionFace, CurrentActionInstance.ActionOwner);
        BeforeActionCasted();
        castFirstAction(source);
        if (face.EnableSecondAction) face.SecondBattleAction?.DiceSecondActionLogic?.OnDrop(face, target, source);
        ActionCasted();
    }

    /// <summary>The die is used up, unless its action keeps it.</summary>
    public void ActionCasted()
    {
        var (cast, face) = (CurrentActionInstance!, CurrentActionInstance!.ActionFace);
        var second = face.EnableSecondAction ? face.SecondBattleAction : null;
        if (face.BattleAction?.CancelAutoOnDiceCastedOnRuneCasted != true && second?.CancelAutoOnDiceCastedOnRuneCasted != true) OnDiceCastedOrOnRuneCasted();
        var isKept = cast is DiceInstance && (face.BattleAction?.DisableAutoDispose == true || second?.DisableAutoDisposeAsSecondAction == true);
        if (!isKept) cast.DisposeAction();
        SetCurrentActionInstance(null);
        PlayerDiceManager.Instance.UpdateDiceInHandPosition(null);
    }
}
