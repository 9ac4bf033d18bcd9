namespace Ondrel;

/// <summary>A link that the player gives to one of two sentinels goes to the other too.</summary>
public sealed class BondDuplicatorOmenData : OnStartOfBattleOmenData
{
    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Subscribe(VadorezoOmensHandler.Instance.LinkDuplicateAction, Duplicate);
    }

    public override string OmenConvertedDescription() => Lines(GetOmenRawLocalizedDescription(), GetStartOfBattleFormatedDescription());

    /// <summary>The copy comes from nobody, so it is not copied back.</summary>
    private void Duplicate(VadorezoLinkEffect link, int amount, SceneObject owner, SceneObject? source)
    {
        var sentinels = CurrentCompanions.Instance;
        if (!BattleHandler.Instance.IsSourcePlayer(source) || sentinels.ActiveCompanions.Count != 2)
            return;
        PopUp();
        sentinels.GetOtherCompanion(owner)!.Effects.AddEffect(link, amount);
    }
}
