namespace Ondrel;

/// <summary>Whatever picks a unit at random picks its owner. Only one unit carries it.</summary>
public sealed class ElectrostaticFieldEffect : Effect
{
    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) =>
        CurrentActiveUnits.Instance.IsUnitWithElectrostaticField(except: owner)?.Effects.RemoveEffect(this);
}
