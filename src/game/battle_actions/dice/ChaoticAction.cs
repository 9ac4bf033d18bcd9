namespace Ondrel.BattleActions;

/// <summary>A face that is another one every time: that of any die which the player could find.</summary>
public class ChaoticAction : BattleAction
{
    /// <summary>In place of a chance for an epic die: all dice are alike, unless the action insists on its own chance.</summary>
    public const int NoEpicChance = -1;

    /// <summary>Epic dice have a chance of their own, even if nobody names one.</summary>
    public bool UseFixedStartingEpicPercentage { get; init; }

    public int StartingEpicPercentage { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ChaoticCustomDescription();

    /// <summary>An action that invokes draws its die in the same way, but its face stays what it is.</summary>
    public static bool IsOn(DiceFace face) => face.BattleAction is ChaoticAction and not InvokeAction;

    /// <summary>On a die that was just made, every chaotic face becomes the face in the same place of one random die.</summary>
    public static void ReplaceFaces(Dice dice, bool faceValueIsEpicChance = false)
    {
        var faces = dice.GetDiceFaces();
        if (Array.Find(faces, IsOn) is not { BattleAction: ChaoticAction chaos } first)
            return;
        var others = chaos.GetRandomDice(faceValueIsEpicChance ? first.ActionValue : NoEpicChance).CopyDiceFacesAsNewInstances();
        dice.SetDiceFaces([.. others.Select((other, index) => index < faces.Length && !IsOn(faces[index]) ? faces[index] : other)]);
    }

    /// <summary>In hundredths: the caller's chance if there is one, else the action's own.</summary>
    public int GetEpicChanceAmount(int startingEpicPercentageExternal) =>
        startingEpicPercentageExternal > 0 ? startingEpicPercentageExternal : StartingEpicPercentage;

    public bool CheckIfEpic(int startingEpicPercentageExternal) =>
        RandomUtilities.RandomChance(GetEpicChanceAmount(startingEpicPercentageExternal));

    /// <summary>The pick doesn't follow the run's seed. While no epic die is unlocked, a pick that would be epic is any die.</summary>
    public Dice GetRandomDice(int startingEpicPercentageExternal)
    {
        var lists = DicesRewardsListsList.Instance;
        List<Dice> dice = [.. lists.GetAllUnlockedDiceCurrentCharacter(), .. lists.GetAllUnlockedDiceAnyCharacter()];
        dice.RemoveAll(die => RandomDicesList.Instance.Dice.Contains(die));
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(dice);
        // Mods can keep every die out of the run but those of its start.
        if (dice.Count == 0)
            dice.AddRange(PlayerData.Instance.CurrentCharacter.CharacterDice.DefaultInventoryItems.Select(static item => item.Dice));
        if (startingEpicPercentageExternal >= 0 || UseFixedStartingEpicPercentage)
        {
            var isEpic = CheckIfEpic(startingEpicPercentageExternal);
            if (dice.FindAll(die => die.DiceTier.Name == DiceTier.Epic == isEpic) is { Count: > 0 } fitting)
                dice = fitting;
        }
        return dice.PickRandom(seeded: false);
    }
}
