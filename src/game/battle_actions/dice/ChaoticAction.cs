namespace Ondrel.BattleActions;

/// <summary>A face that is another one every time: that of any die which the player could find.</summary>
public class ChaoticAction : BattleAction
{
    /// <summary>Epic dice have a chance of their own, even if nobody names one.</summary>
    public bool UseFixedStartingEpicPercentage { get; init; }

    public int StartingEpicPercentage { get; init; }

    protected override CustomBattleActionDescription DefaultDescription => new ChaoticCustomDescription();

    /// <summary>Gives a die that was just made the faces that it could not have before. All are those of one other die.</summary>
    public static void ReplaceFaces(Dice dice)
    {
        var faces = dice.GetDiceFaces();
        if (faces.Select(static face => face.BattleAction).FirstOrDefault(IsReplaced) is not ChaoticAction chaos)
            return;
        var others = chaos.GetRandomDice(-1).CopyDiceFacesAsNewInstances();
        for (var i = 0; i < faces.Length; i++)
            if (IsReplaced(faces[i].BattleAction))
                faces[i] = others[i];

        static bool IsReplaced(BattleAction? action) => action is ChaoticAction and not InvokeAction;
    }

    /// <summary>The chance for an epic die is in hundredths; below zero all dice are alike.</summary>
    public Dice GetRandomDice(int startingEpicPercentageExternal)
    {
        var lists = DicesRewardsListsList.Instance;
        List<Dice> dice = [.. lists.GetAllUnlockedDiceCurrentCharacter(), .. lists.GetAllUnlockedDiceAnyCharacter()];
        dice.RemoveAll(die => RandomDicesList.Instance.Dice.Contains(die));
        DiceReward.RemoveCharactersAndChapterMutedDiceFromList(dice);
        if (startingEpicPercentageExternal >= 0 || UseFixedStartingEpicPercentage)
        {
            var isEpic = RandomUtilities.RandomChance(
                startingEpicPercentageExternal > 0 ? startingEpicPercentageExternal : StartingEpicPercentage
            );
            dice.RemoveAll(die => die.DiceTier.Name == DiceTier.Epic != isEpic);
        }
        return dice.PickRandom(1, seeded: false)[0];
    }
}
