namespace Ondrel;

/// <summary>
/// Keeps what comes and goes often. A stored object lies below its pool's holder, which is out of the scene: that alone
/// ends its routines and subscriptions. Nothing else about it is reset.
/// </summary>
public sealed class PoolHandler : ReferenceSingleton<PoolHandler>
{
    private readonly List<PoolData> pools = [];
    private readonly Dictionary<string, PoolData> byKey = [];

    public IReadOnlyList<PoolData> Pools => pools;

    /// <summary>What gets a pool as soon as the handler wakes.</summary>
    public IReadOnlyList<Template> PreAddPools { get; set; } = [];

    /// <summary>Objects taken from the pool come to <paramref name="objParent"/>, or to the top of the scene.</summary>
    public void AddPool(Template template, SceneObject? objParent = null)
    {
        if (pools.Exists(pool => pool.Template == template))
        {
            Debug.LogMistake("Object pool already exists: " + template.Name);
            return;
        }
        var bank = new SceneObject(template.Name + "Pool", Object);
        bank.SetActive(false);
        bank.Transform.Position = Vector3.Zero;
        var added = new PoolData(template, bank, objParent);
        pools.Add(added);
        byKey.TryAdd(added.Key, added);
    }

    public void AddPool(IEnumerable<Template> templates, SceneObject? parent = null)
    {
        foreach (var template in templates)
            AddPool(template, parent);
    }

    /// <summary>
    /// Takes the object stored longest ago, or a new one; below a parent it starts at the parent's place. Without a pool
    /// of that name there is nothing to take. After <paramref name="returnTime"/> seconds it goes back by itself.
    /// </summary>
    public SceneObject? GetObject(string key, SceneObject? parent = null, float? returnTime = null) =>
        Lend(key, parent is null ? null : Vector3.Zero, parent, returnTime);

    public SceneObject? GetObject(string key, Vector3 localPosition, SceneObject? parent = null, float? returnTime = null) =>
        Lend(key, localPosition, parent, returnTime);

    /// <summary>For a template that may be new here: its pool is made on first use.</summary>
    public SceneObject GetObject(Template template, SceneObject? parent = null, float? returnTime = null) =>
        GetObject(KeyOf(template), parent, returnTime)!;

    /// <inheritdoc cref="GetObject(Template, SceneObject, float?)"/>
    public SceneObject GetObject(Template template, Vector3 localPosition, SceneObject? parent = null, float? returnTime = null) =>
        GetObject(KeyOf(template), localPosition, parent, returnTime)!;

    /// <summary>Puts it back into its own pool; one that never came from a pool goes where its name fits best.</summary>
    public void StoreObject(SceneObject? obj)
    {
        if (obj.IsAlive())
            FindPool(obj.Name)?.StoreObject(obj);
    }

    /// <summary>Puts it back later, whoever holds it then.</summary>
    public void StoreObject(SceneObject? obj, float delay) => this.Invoke(delay, () => StoreObject(obj));

    public void ClearAllPools()
    {
        foreach (var pool in pools)
            pool.Bank.DestroyNow();
        pools.Clear();
        byKey.Clear();
    }

    protected override void Wake()
    {
        base.Wake();
        AddPool(PreAddPools);
    }

    private string KeyOf(Template template)
    {
        if (!byKey.ContainsKey(template.Name))
            AddPool(template);
        return template.Name;
    }

    private SceneObject? Lend(string key, Vector3? localPosition, SceneObject? parent, float? returnTime)
    {
        var taken = byKey.GetValueOrDefault(key)?.GetObject(localPosition, parent);
        if (taken is not null && returnTime is { } delay)
            StoreObject(taken, delay);
        return taken;
    }

    /// <summary>The longest key within the name. What came from a pool bears its key, so that is found at once.</summary>
    private PoolData? FindPool(string name)
    {
        if (byKey.TryGetValue(name, out var own))
            return own;
        PoolData? best = null;
        foreach (var pool in pools)
            if (pool.Key.Length > (best?.Key.Length ?? -1) && name.Contains(pool.Key, StringComparison.Ordinal))
                best = pool;
        return best;
    }

    /// <summary>One template's pool.</summary>
    public sealed class PoolData(Template template, SceneObject bank, SceneObject? actionParent)
    {
        public string Key => template.Name;

        public Template Template => template;

        public SceneObject Bank => bank;

        public SceneObject? ActionParent => actionParent.OrNull();

        /// <summary>The object is named and placed before it comes into the scene.</summary>
        public SceneObject GetObject(Vector3? localPosition = null, SceneObject? parent = null)
        {
            var thing = bank.Children.Count > 0 ? bank.Children[0] : template.Create(bank);
            var isOn = thing.IsSwitchedOn;
            thing.SetActive(false);
            thing.Name = Key;
            thing.SetParent(parent ?? ActionParent);
            thing.Transform.LocalScale = template.Scale;
            if (localPosition is { } place)
                thing.Transform.LocalPosition = place;
            thing.SetActive(isOn);
            return thing;
        }

        public void StoreObject(SceneObject thing) => thing.SetParent(bank);
    }
}
