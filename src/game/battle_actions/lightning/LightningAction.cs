namespace Ondrel.BattleActions;

/// <summary>Strikes again and again. The value of its face is how often; how hard, is always the same.</summary>
public abstract class LightningAction : BattleAction
{
    /// <summary>Seconds between strikes, so that all storms keep one pace.</summary>
    public const float SharedDelay = .35f;

    /// <summary>What one strike is worth.</summary>
    public int BaseCorruptPurifyAmount { get; init; } = 1;

    /// <summary>Blessings make each strike stronger.</summary>
    public int CorruptPurifyAmountModifier { get; set; }

    public int CorruptPurifyAmountWithModifier => BaseCorruptPurifyAmount + CorruptPurifyAmountModifier;

    /// <summary>Seconds, for a lightning with a pace of its own.</summary>
    public float DelayBetweenCorruptPurify { get; init; } = SharedDelay;

    /// <summary>The blessing of safe dice covers all of its strikes.</summary>
    public bool Zarove { get; init; }

    /// <summary>Whether the strikes purify or corrupt.</summary>
    public abstract bool IsPurifying { get; }

    protected override CustomBattleActionDescription DefaultDescription => new LightningCustomDescription();

    public override bool Deals(BattleActionInteractionEnum kind) =>
        BaseCorruptPurifyAmount > 0 && kind == (IsPurifying ? BattleActionInteractionEnum.PURIFY : BattleActionInteractionEnum.CORRUPT);

    /// <summary>An enemy's storm ends with the battle. What the player has cast is played, and paid, to its end.</summary>
    protected static bool IsStormOver(SceneObject? source) =>
        source is not null && !BattleHandler.Instance.IsSourcePlayerOrCompanions(source) && CurrentCorruptedAnimals.Instance.IsDecided;

    protected Wait Pause => Wait.Seconds(DelayBetweenCorruptPurify);

    protected void ActivateSafeCriticalOmen(SceneObject? source)
    {
        if (Zarove && BattleHandler.Instance.IsSourcePlayer(source))
            ZaroveOmensHandler.Instance.ActivateSafeCriticalOmenAction.Call();
    }

    protected void DeactivateSafeCriticalOmen()
    {
        if (Zarove)
            ZaroveOmensHandler.Instance.DeactivateSafeCriticalOmenAction.Call();
    }
}
