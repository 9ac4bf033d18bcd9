namespace Ondrel;

/// <summary>Everybody who takes part in the battle: the sentinels, the player, the enemies.</summary>
public sealed class CurrentActiveUnits
{
    public static CurrentActiveUnits Instance => World.Current.Get<CurrentActiveUnits>();

    public SceneObjectReference PlayerSceneObjectReference { get; } = new();

    public SceneObject? PlayerSceneObject => PlayerSceneObjectReference.Value;

    /// <summary>Everybody at whom something can be aimed. Of a broken sentinel, that is what is left.</summary>
    public IEnumerable<TargetInstance> Targets =>
        GetCurrentActiveUnits()
            .Select(static unit => unit.Get<TargetInstance>()!)
            .Concat(CurrentCompanions.Instance.DecayedCompanions.Select(static unit => unit.Sentinel.CompanionFaintedTargetInstance));

    public List<SceneObject> GetCurrentActiveUnits()
    {
        List<SceneObject> units = [.. CurrentCompanions.Instance.ActiveCompanions];
        if (PlayerSceneObject is { } player)
            units.Add(player);
        units.AddRange(CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals);
        return units;
    }

    /// <summary>Each of them doubles every blow and every purifying in the battle.</summary>
    public int IsHypersensitiveAuraEffectActiveGetAmount() => TargetWithEffectAmount(EffectsList.Instance.HypersensitiveAuraEffect);

    public SceneObject? IsUnitWithElectrostaticField(SceneObject? except = null) =>
        GetCurrentActiveUnits().Find(unit => unit != except && unit.Effects.IsElectrostaticField());

    /// <summary>Once all of them carry it, it is taken from all.</summary>
    public bool EveryTargetHasIndigoRite(Effect effect)
    {
        var units = GetCurrentActiveUnits();
        if (!units.TrueForAll(unit => unit.Effects.ShowEffect(effect)))
            return false;
        foreach (var unit in units)
            unit.Effects.RemoveEffect(effect);
        return true;
    }

    public bool IsAnyTargetWithEffect(Effect effect) => TargetWithEffectAmount(effect) > 0;

    public int TargetWithEffectAmount(Effect effect) => GetCurrentActiveUnits().Count(unit => unit.Effects.IsEffectActive(effect));
}
