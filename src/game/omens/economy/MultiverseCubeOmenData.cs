namespace Ondrel;

/// <summary>Each offer of dice, sentinels or blessings can be shuffled once.</summary>
public sealed class MultiverseCubeOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        var canShuffle = OmenChannels.Current.ShuffleOmenActiveBoolReference;
        canShuffle.SetValue(value: true);
        WhenLost(() => canShuffle.SetValue(value: false));
    }
}
