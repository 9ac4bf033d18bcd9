namespace Ondrel;

/// <summary>Which of the unlocked dice may be offered here and now.</summary>
public static class DiceReward
{
    public static void RemoveCharactersAndChapterMutedDiceFromList(List<Dice> diceList) => RemoveChapterMutedDiceFromList(diceList);

    /// <summary>Ondrel's Heart counts as a part of the last chapter.</summary>
    public static void RemoveChapterMutedDiceFromList(List<Dice> diceList)
    {
        var map = MapHandler.Instance;
        var chapter = map.IsOnOndrelsHeart ? map.CurrentAreaIndex : map.CurrentAreaIndex + 1;
        diceList.RemoveAll(die => die is PlayerDice playerDie && playerDie.ChapterMute.Contains(chapter));
    }
}
