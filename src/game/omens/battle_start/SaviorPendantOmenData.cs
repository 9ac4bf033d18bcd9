namespace Ondrel;

/// <summary>Has a place of its own in the start of a battle: other blessings say whether they act before it or after.</summary>
public sealed class SaviorPendantOmenData : OnStartOfBattleOmenData
{
    protected override void AddToStartOfBattleOmenActions() => Subscribe(StartEndHub.SaviorPendantOmenAction, StartOfBattleOmenAction);
}
