namespace Ondrel;

/// <summary>Purifies the player; what is too much for the player hits an enemy.</summary>
public sealed class HealbotEffect : StandInEffect
{
    public void PurificationExceedDealRandomEnemyPurification(int purificationAmount) { }
}

public sealed class AutoTurretEffect : StandInEffect;
