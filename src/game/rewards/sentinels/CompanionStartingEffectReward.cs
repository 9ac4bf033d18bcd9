namespace Ondrel;

/// <summary>An event's gift: one sentinel begins every battle with one more effect.</summary>
public sealed class CompanionStartingEffectReward : OwnCompanionReward
{
    public StartingEffect StartingEffect { get; init; } = null!;

    protected override void GiveTo(CompanionInitializer sentinel)
    {
        sentinel.StartingEffectToAdd = StartingEffect;
        sentinel.CompanionChosenToAddStartingEffect();
    }

    protected override void LetPlayerChoose() => Channels.OnChooseCompanionToAddStartingEffect.Raise(StartingEffect);
}
