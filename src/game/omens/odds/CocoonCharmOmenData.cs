namespace Ondrel;

/// <summary>Fires before the first meteor of a rain falls.</summary>
public sealed class CocoonCharmOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(ZaroveOmensHandler.Instance.MeteorShieldOmenAction, () =>
        {
            ActivateOmen(target: null);
            PopUp();
        });
    }
}
