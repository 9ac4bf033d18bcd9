/*
 * Gives each asset built on it three optional effect slots and two ways to play them through the
 * shared VFXHandler. The Spawn methods are fire and forget: they all end in one helper, which does
 * nothing if the slot is empty or no handler exists. The Get methods hand the effect's object to
 * the caller and skip those checks, so the matching enabled check belongs before them. Nothing is
 * kept between calls.
 */
namespace Ondrel;

/// <summary>Something with up to three visual effects of its own. They go back to the pool by themselves.</summary>
public abstract class VFXSpawner : DataAsset
{
    /// <summary>How far from the viewer effects on units stand.</summary>
    private const float Depth = 80;

    public Template? VfxTemplate { get; init; }

    public Template? SecondVfxTemplate { get; init; }

    public Template? ThirdVfxTemplate { get; init; }

    /// <summary>None where nobody looks.</summary>
    private static VFXHandler? Handler => VFXHandler.InstanceOrNull;

    /// <summary>
    /// Asked anew on each call, also to compare owners, so placing an effect on any unit needs
    /// BattleHandler.
    /// </summary>
    private static SceneObject? Player => BattleHandler.Instance.PlayerSceneObject;

    /// <summary>The effect exists, and the player wants to see effects.</summary>
    public bool IsVFXEnabled() => IsEnabled(VfxTemplate);

    public bool IsSecondVFXEnabled() => IsEnabled(SecondVfxTemplate);

    public bool IsThirdVFXEnabled() => IsEnabled(ThirdVfxTemplate);

    /// <summary>
    /// Throws where no handler exists; the enabled check covers only the template and the setting.
    /// </summary>
    public SceneObject GetVFX(float? storeDelay = null) => Handler!.GetVFX(VfxTemplate!, storeDelay);

    public SceneObject GetVFX(Vector3 position, float? storeDelay = null) => Handler!.GetVFX(VfxTemplate!, position, storeDelay);

    public SceneObject GetSecondVFX(float? storeDelay = null) => Handler!.GetVFX(SecondVfxTemplate!, storeDelay);

    public SceneObject GetSecondVFX(Vector3 position, float? storeDelay = null) =>
        Handler!.GetVFX(SecondVfxTemplate!, position, storeDelay);

    public SceneObject GetThirdVFX(float? storeDelay = null) => Handler!.GetVFX(ThirdVfxTemplate!, storeDelay);

    public SceneObject GetThirdVFX(Vector3 position, float? storeDelay = null) => Handler!.GetVFX(ThirdVfxTemplate!, position, storeDelay);

    public void SpawnVFX() => Spawn(VfxTemplate);

    public void SpawnVFX(Vector3 position) => Spawn(VfxTemplate, position);

    /// <summary>
    /// The unit's own depth is dropped: one at (2, 1, 5) gets its effect at (2, 1, 80), the player
    /// there at (2, 0.7, 80).
    /// </summary>
    public void SpawnVFXOn(SceneObject unit) => SpawnVFX(GetVFXOwnerPosition(unit));

    /// <summary>
    /// Without a player this throws even if the slot is empty, since the position is worked out
    /// first.
    /// </summary>
    public void SpawnVFXOnPlayerPosition() => SpawnVFXOn(Player!);

    public void SpawnSecondVFX() => Spawn(SecondVfxTemplate);

    public void SpawnSecondVFX(Vector3 position) => Spawn(SecondVfxTemplate, position);

    public void SpawnSecondVFXOn(SceneObject unit) => SpawnSecondVFX(GetVFXOwnerPosition(unit));

    public void SpawnSecondVFXOnPlayerPosition() => SpawnSecondVFXOn(Player!);

    public void SpawnThirdVFX() => Spawn(ThirdVfxTemplate);

    public void SpawnThirdVFX(Vector3 position) => Spawn(ThirdVfxTemplate, position);

    public void SpawnThirdVFXOn(SceneObject unit) => SpawnThirdVFX(GetVFXOwnerPosition(unit));

    /// <summary>Where a unit's effects appear; the player stands nearer, so a little lower.</summary>
    public Vector3 GetVFXOwnerPosition(SceneObject owner) =>
        owner.Transform.Position with { Z = Depth } - (owner == Player ? new Vector3(0, .3f, 0) : Vector3.Zero);

    private static bool IsEnabled(Template? template) => template is not null && VFXHandler.AreEffectsOn;

    private static void Spawn(Template? template, Vector3? position = null)
    {
        if (template is null)
            return;
        // Only a missing position takes the other branch; the zero vector counts as a place.
        if (position is { } place)
            Handler?.SpawnVFX(template, place);
        else
            Handler?.SpawnVFX(template);
    }
}
