namespace Ondrel;

/// <summary>Fires before the first meteor of a rain falls.</summary>
public sealed class CocoonCharmOmenData : OmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Occupy<Action>(
            static action => ZaroveOmensHandler.Instance.MeteorShieldOmenAction = action,
            () =>
            {
                ActivateOmen(target: null);
                PopUp();
            }
        );
    }
}
