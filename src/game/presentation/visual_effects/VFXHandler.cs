namespace Ondrel;

/// <summary>A visual effect that stays on a unit as long as what it shows does.</summary>
public sealed record VFXHolder(SceneObject VFXOwner, DataAsset EffectVFX, SceneObject VFXInstance);

/// <summary>
/// Gives out visual effects from the object pool, and none to look at for players who have switched them off.
/// </summary>
public sealed class VFXHandler : ReferenceSingleton<VFXHandler>
{
    private readonly List<VFXHolder> holders = [];

    public bool VFXDisabled { get; private set; }

    /// <summary>Somebody looks, and has not switched visual effects off.</summary>
    public static bool AreEffectsOn => InstanceOrNull?.IsVFXEnabled() == true;

    public bool IsVFXEnabled() => !VFXDisabled;

    public void SetVFXDisabled(bool value) => VFXDisabled = value;

    /// <summary>
    /// For callers who need the object, so it comes whatever the player's choice. It goes back to the pool once nothing of it is
    /// seen any more, or after the delay that is given; at 0, somebody has to store it.
    /// </summary>
    public SceneObject GetVFX(Template template, float? storeDelay = null) =>
        StoreLater(PoolHandler.Instance.GetObject(template), storeDelay);

    /// <inheritdoc cref="GetVFX(Template, float?)"/>
    public SceneObject GetVFX(Template template, Vector3 position, float? storeDelay = null) =>
        StoreLater(PoolHandler.Instance.GetObject(template, position), storeDelay);

    public void SpawnVFX(Template template)
    {
        if (IsVFXEnabled())
            GetVFX(template);
    }

    public void SpawnVFX(Template template, Vector3 position)
    {
        if (IsVFXEnabled())
            GetVFX(template, position);
    }

    public IReadOnlyList<VFXHolder> GetVFXHolders() => holders;

    public void AddToVFXHolders(VFXHolder holder) => holders.Add(holder);

    public VFXHolder? GetVFXInstanceFromVFXHolders(SceneObject owner, DataAsset effect) =>
        holders.Find(holder => holder.VFXOwner == owner && holder.EffectVFX == effect);

    public VFXHolder? GetVFXInstanceFromVFXHoldersAndRemoveItFromList(SceneObject owner, DataAsset effect)
    {
        var found = GetVFXInstanceFromVFXHolders(owner, effect);
        if (found is not null)
            holders.Remove(found);
        return found;
    }

    public void StoreAllVFX()
    {
        foreach (var holder in holders)
            PoolHandler.Instance.StoreObject(holder.VFXInstance);
        holders.Clear();
    }

    protected override void Start() => VFXDisabled = SaveSystem.Instance.DisableVFXSetting.Load();

    private static SceneObject StoreLater(SceneObject effect, float? delay)
    {
        if (delay is null)
            effect.Get<ParticleEmissionController>()!.StoreOnceSeen();
        else if (delay > 0)
            PoolHandler.Instance.StoreObject(effect, delay.Value);
        return effect;
    }
}
