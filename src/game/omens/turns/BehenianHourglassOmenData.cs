namespace Ondrel;

/// <summary>Ravavi's own blessing. Beside what it does each turn, it changes how affliction works.</summary>
public sealed class BehenianHourglassOmenData : OnStartOfTurnOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(RavaviOmensHandler.Instance.BehenianHourglassActive, this);
    }

    public override string OmenConvertedDescription() =>
        Lines(base.OmenConvertedDescription(), Texts.GetLocalizedString("BehenianChakram_D"));
}
