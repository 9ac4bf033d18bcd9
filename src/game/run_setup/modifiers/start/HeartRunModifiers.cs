namespace Ondrel;

/// <summary>The run begins with the amount of hearts, and its shrines are broken.</summary>
public class HeartModificationRunModifier : RunModifier
{
    public required ShrineClearingReward BrokenShrineClearingReward { get; init; }

    public override void Initialize() => Hooks.HeartModificationRunModifier = this;
}

public sealed class HeartlessOracleRunModifier : HeartModificationRunModifier;

/// <summary>Besides, no battle gives hearts back.</summary>
public sealed class RestlessJourneyRunModifier : HeartModificationRunModifier
{
    public override void Initialize()
    {
        Hooks.RestlessJourneyRunModifier = this;
        base.Initialize();
    }

    public override string GetLocalizedDescription() => SmartText.Format(LocalizedDescription, RunModifierVariableAmount);
}
