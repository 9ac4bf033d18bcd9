namespace Ondrel;

/// <summary>The gate behind the third area. It leads straight on: into the Heart where that is open, else to the end of the run.</summary>
public sealed class OndrelsGate : Component
{
    public static Template Template { get; } = new(nameof(OndrelsGate), static thing => thing.Add<OndrelsGate>());

    protected override void Start()
    {
        var endOfBattle = GameStateManager.Instance.EndOfBattleState;
        if (PlayerData.Instance.CurrentRunOndrelsHeartEnabled)
            endOfBattle.EnterOndrelsHeart(Object.Destroy);
        else
            endOfBattle.RunPlayerFinalVictoryRoutine(ondrelsGate: true);
    }
}
