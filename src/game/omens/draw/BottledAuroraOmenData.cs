namespace Ondrel;

/// <summary>After each turn's draw, the player may throw the whole hand again. The draw waits for the answer.</summary>
public sealed class BottledAuroraOmenData : OmenData
{
    /// <summary>The question's panel, while the blessing is held and the battle's scene stands.</summary>
    public BottledAuroraOmenCanvas? Canvas
    {
        get => field.OrNull();
        private set;
    }

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Canvas ??= BottledAuroraOmenCanvas.Add();
        Subscribe(MiscOmensHandler.Instance.BottledAuroraOmenAction, Ask);
    }

    public override void OmenRemoved()
    {
        base.OmenRemoved();
        Canvas?.Object.Destroy();
        Canvas = null;
    }

    public override string OmenConvertedDescription() => Join(Texts.GetLocalizedString("AtTheEndOfDrawPhase"), GetBaseDescription());

    private void Ask()
    {
        Icon?.ActivateOmenFeedback();
        OmenChannels.Current.OnShowBottledAuroraCanvas.Raise();
    }
}
