namespace Ondrel.Look;

/// <summary>One battle of a bot's run, as far as it has come.</summary>
internal sealed class FoughtBattle(int area, TurnsBattle course)
{
    public int Area => area;

    public TurnsBattle Course => course;

    public string Package => course.BattlePackage;

    public int Turns => course.BattleTurnCounter;

    public int HeartsLost { get; set; }
}
