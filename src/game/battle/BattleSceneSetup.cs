namespace Ondrel;

/// <summary>Sets the scene for one kind of place on the map.</summary>
public class BattleSceneSetup
{
    public VoidEvent OnPlayBGM { get; } = new();

    public virtual void SetupScene()
    {
        MapHandler.Instance.ResetCurrentRewardCounter();
        PlayBGM();
    }

    protected virtual void PlayBGM() => OnPlayBGM.Raise();
}

/// <summary>Starts the battle of the place where the player is.</summary>
public sealed class BattleSetup : BattleSceneSetup
{
    public VoidEvent OnStopCurrentBGM { get; } = new();

    public override void SetupScene() => Begin(ambushBattle: false);

    public void InstantiateAmbushBattleScene() => Begin(ambushBattle: true);

    /// <summary>A battle's music starts with its opening.</summary>
    protected override void PlayBGM() { }

    private void Begin(bool ambushBattle)
    {
        OnStopCurrentBGM.Raise();
        if (!ambushBattle)
            GameStateManager.Instance.CheckRavaviTutorial();
        base.SetupScene();
        BattleHandler.Instance.InitializeBattle(ambushBattle, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: false);
    }
}
