using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Gives the player any die that a run could offer: into the bag and, where there is a battle, into the hand too.</summary>
public sealed class GainDiceDebugPanel : DicePoolPanel
{
    private readonly PlayerDiceInventoryData offer = new();
    private bool isInit;

    public GainDiceDebugPanel() => DicePreviewTemplate = DicePreviewDebug.Template;

    public bool SpawnDiceDebugPanel { get; set; } = true;

    /// <summary>Offers only what the player has unlocked.</summary>
    public bool DontPickLockedDice { get; set; }

    private static DicesRewardsListsList Lists => DicesRewardsListsList.Instance;

    private IEnumerable<Dice> Candidates =>
        DontPickLockedDice
            ? Lists.GetAllUnlockedDiceAnyCharacter().Concat(Lists.GetAllUnlockedDiceCurrentCharacter())
            : DiceOf(PlayerData.Instance.CurrentCharacter).Concat(DiceOf(CharactersList.Instance.GetCharacter(Character.Any)!));

    public void Initialize()
    {
        if (!isInit)
            foreach (var die in Candidates)
                offer.IncreaseDiceAmount(die, 1, insertAsFirst: false, updateDicePoolText: false);
        isInit = true;
        OnShowPoolCanvas(offer);
    }

    public void OnDiceChosen(Dice dice)
    {
        var isInBattle = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Count > 0;
        if (SpawnDiceDebugPanel && isInBattle)
            new InvokeAction().Spawn3DDice(dice, 1, externalRemoveAfterBattle: false);
        Debug.Log("Dice Added to Bag:" + dice.Name);
        PlayerDiceHolder.Instance.DrawPool.IncreaseDiceAmount(dice, 1, insertAsFirst: false, updateDicePoolText: true);
        if (!isInBattle)
            KeepForRun(dice);
    }

    /// <summary>The next battle fills the bag anew, from the dice of the run.</summary>
    private static void KeepForRun(Dice dice)
    {
        PlayerDiceHolder.Instance.DicePool.IncreaseDiceAmount(dice, 1, insertAsFirst: false, updateDicePoolText: true);
        SaveSystem.Instance.SaveDiceInventory();
        SaveSystem.Instance.StoreCachedFile();
    }

    private static IEnumerable<Dice> DiceOf(Character character) => Lists.GetDiceRewardsList(character)?.GetAllDice(getDiceMod: true) ?? [];

    protected override string GetDicePoolNameTitle(PlayerDiceInventoryData inventory) => "Dice";

    protected override Action<DicePreview> GetJoystickConfirmButtonAction() => static card => ((DicePreviewDebug)card).DiceChosen();
}

/// <summary>A card whose die is gained by a click.</summary>
public sealed class DicePreviewDebug : DicePreview
{
    public static new Template Template { get; } =
        NewTemplate<DicePreviewDebug>(nameof(DicePreviewDebug), static card => card.MakeChoosable(card.DiceChosen));

    public void DiceChosen() => Object.GetAbove<GainDiceDebugPanel>()!.OnDiceChosen(Dice!);
}
