namespace Ondrel;

/// <summary>A visual effect that stays on a unit as long as a status does.</summary>
public sealed record VFXHolder(SceneObject VFXOwner, Effect EffectVFX, SceneObject VFXInstance);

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
    /// For callers who need the object, so it comes whatever the player's choice. Without a delay somebody has to store it.
    /// </summary>
    public SceneObject GetVFX(Template template, float storeDelay) => Lend(template, null, null, storeDelay);

    public SceneObject GetVFX(Template template, Vector3 position, float storeDelay) => Lend(template, position, null, storeDelay);

    public SceneObject GetVFX(Template template, Vector3 position, SceneObject parent, float storeDelay) =>
        Lend(template, position, parent, storeDelay);

    public void SpawnVFX(Template template, float storeDelay)
    {
        if (IsVFXEnabled())
            GetVFX(template, storeDelay);
    }

    public void SpawnVFX(Template template, Vector3 position, float storeDelay)
    {
        if (IsVFXEnabled())
            GetVFX(template, position, storeDelay);
    }

    public void SpawnVFX(Template template, Vector3 position, SceneObject parent, float storeDelay)
    {
        if (IsVFXEnabled())
            GetVFX(template, position, parent, storeDelay);
    }

    public IReadOnlyList<VFXHolder> GetVFXHolders() => holders;

    public void AddToVFXHolders(VFXHolder holder) => holders.Add(holder);

    public VFXHolder? GetVFXInstanceFromVFXHolders(SceneObject owner, Effect effect) =>
        holders.Find(holder => holder.VFXOwner == owner && holder.EffectVFX == effect);

    public VFXHolder? GetVFXInstanceFromVFXHoldersAndRemoveItFromList(SceneObject owner, Effect effect)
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

    private static SceneObject Lend(Template template, Vector3? position, SceneObject? parent, float storeDelay)
    {
        var pool = PoolHandler.Instance;
        var returnTime = storeDelay > 0 ? storeDelay : default(float?);
        var effect = position is { } place
            ? pool.GetObject(template, place, returnTime: returnTime)
            : pool.GetObject(template, returnTime: returnTime);
        if (parent is not null)
            effect.SetParent(parent);
        return effect;
    }
}
