/*
 * Turns the shared enemy object into a given enemy by handing its data to one component after
 * another, from corruption and sprite through effects and dice to dialogue and tooltip. The
 * components are set from outside and must be in place before Initialize is called. Initialize
 * also keeps the data, which the sound methods read, so they may only be called after it.
 */
namespace Ondrel;

/// <summary>Makes one enemy or another out of the object that all of them share.</summary>
public sealed class CorruptedAnimalInitializer : Component
{
    public CorruptedAnimalCorruptionStats CorruptedAnimalCorruptionStats { get; set; } = null!;

    public CorruptedAnimalActivation CorruptedAnimalActivation { get; set; } = null!;

    public CorruptedAnimalSpriteControl CorruptedAnimalSpriteControl { get; set; } = null!;

    public CorruptedAnimalEffects CorruptedAnimalEffects { get; set; } = null!;

    public CorruptedAnimalOverCorruption CorruptedAnimalOverCorruption { get; set; } = null!;

    public UnitDialogue UnitDialogue { get; set; } = null!;

    public TooltipNameInstance TooltipNameInstance { get; set; } = null!;

    public CorruptedAnimalData CorruptedAnimalData { get; private set; } = null!;

    /// <param name="startBattleInitialize">Off for those who join a battle that is already fought.</param>
    public void Initialize(CorruptedAnimalData data, bool startBattleInitialize, bool dontInitializeSpriteControl = false)
    {
        CorruptedAnimalData = data;
        CorruptedAnimalCorruptionStats.Initialize(data, startBattleInitialize);
        // When this is skipped, the sprite can be set up separately through
        // CorruptedAnimalSpriteControlInitialize.
        if (!dontInitializeSpriteControl)
            CorruptedAnimalSpriteControl.Initialize(data);
        CorruptedAnimalEffects.Initialize(data, startBattleInitialize);
        CorruptedAnimalOverCorruption.Initialize(data);
        CorruptedAnimalActivation.Initialize(CorruptedAnimalData.AtCurrentLevel(data.DiceList));
        CorruptedAnimalActivation.InitializeCorruptedAnimalData(data);
        UnitDialogue.Initialize(data.UnitsMiscData?.DialogueData);
        UnitDialogue.HasDialogueTypeShowDialogueBoxRandomDialogue(DialogueTypeEnum.STARTOFBATTLE);
        InitializeTooltipNameInstance(data);
    }

    public void CorruptedAnimalSpriteControlInitialize(CorruptedAnimalData data) => CorruptedAnimalSpriteControl.Initialize(data);

    /// <summary>
    /// Hands over the method itself, not its result, so the name is looked up when the tooltip asks
    /// for it.
    /// </summary>
    public void InitializeTooltipNameInstance(CorruptedAnimalData data) => TooltipNameInstance.UnitName = data.GetLocalizedName;

    public bool EnemyHasStartOfBattleSFX() => CorruptedAnimalData.EnemySFXData?.StartOfBattle is not null;

    public bool EnemyHasStartOfBattleSFXPlayIt()
    {
        if (!EnemyHasStartOfBattleSFX())
            return false;
        // Without a handler nothing is played, yet the result is still true: it tells that the
        // enemy has such a sound.
        SFXHandler.InstanceOrNull?.PlaySFX(CorruptedAnimalData.EnemySFXData!.StartOfBattle);
        return true;
    }
}
