namespace Ondrel;

/// <summary>Shuffles the virtues before any other blessing acts, alike whenever the same battle is begun anew.</summary>
public sealed class TwistedScrollOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(StartEndHub.TwistedScrollOmenAction, Shuffle);
        WhenLost(static () => RunesPanelInitializer.Instance.Unshuffle());
    }

    public override string OmenConvertedDescription() => Join(Texts.GetLocalizedString("StartBatChant"), GetBaseDescription());

    private void Shuffle()
    {
        Icon?.ActivateOmenFeedback();
        RandomUtilities.SetEngineRandomSeed(MapHandler.Instance.GetSeedWithCurrentMapPlayerTracker());
        RunesPanelInitializer.Instance.ShuffleVirtues();
    }
}
