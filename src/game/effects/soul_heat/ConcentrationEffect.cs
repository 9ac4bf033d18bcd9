namespace Ondrel;

/// <summary>The player's soul heat rises by its amount as each turn begins.</summary>
public sealed class ConcentrationEffect : Effect
{
    public BoneKhopeshOmenData BoneKhopeshOmenData { get; init; } = null!;

    public override string GetLocalizedDescription() => Texts.GetLocalizedOpening("AtTheStartOfYourTurn") + base.GetLocalizedDescription();

    public override int ActivateEffect(int effectAmount, SceneObject owner)
    {
        if (RavaviOmensHandler.Instance.BoneKhopeshOmenAction.IsHeld)
            WarnKhopesh(effectAmount);
        SoulHeat.Instance.ModifySoulHeat(effectAmount);
        return UNCHANGED;
    }

    /// <summary>No die can be drawn as a turn starts, so the blessing has to know that the coming heat is this effect's.</summary>
    private void WarnKhopesh(int gain)
    {
        var khopesh = BoneKhopeshOmenData;
        var heat = SoulHeat.Instance.SoulHeatCounter;
        if (heat >= khopesh.SoulHeat10Counter)
            return;
        var coming = RavaviOmensHandler.Instance.FervorousSundialOmenAction.IsHeld
            ? heat + gain
            : Math.Min(heat + gain, SoulHeat.MaxSoulHeat);
        if (coming == khopesh.SoulHeat10Counter)
            khopesh.ConcentrationEffectSoulHeat10Triggered();
        else if (heat < khopesh.SoulHeat5Counter && coming == khopesh.SoulHeat5Counter)
            khopesh.ConcentrationEffectSoulHeat5Triggered();
    }
}
