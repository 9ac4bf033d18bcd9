/*
 * Plays the effects of a data asset through the current VFXHandler, one family of methods for each
 * template slot. The Get methods hand back the effect's scene object and need both a template and
 * a handler. The Spawn methods return nothing, meet in Spawn, and skip a missing template or
 * handler. Those that take a unit first turn it into a place with GetVFXOwnerPosition.
 */
namespace Ondrel;

/// <summary>Something with up to three visual effects of its own. They go back to the pool after their delay.</summary>
public abstract class VFXSpawner : DataAsset
{
    /// <summary>How far from the viewer effects on units stand.</summary>
    private const float Depth = 80;

    public Template? VfxTemplate { get; init; }

    public Template? SecondVfxTemplate { get; init; }

    public Template? ThirdVfxTemplate { get; init; }

    /// <summary>None where nobody looks.</summary>
    private static VFXHandler? Handler => VFXHandler.InstanceOrNull;

    private static SceneObject? Player => BattleHandler.Instance.PlayerSceneObject;

    /// <summary>The effect exists, and the player wants to see effects.</summary>
    public bool IsVFXEnabled() => IsEnabled(VfxTemplate);

    public bool IsSecondVFXEnabled() => IsEnabled(SecondVfxTemplate);

    public bool IsThirdVFXEnabled() => IsEnabled(ThirdVfxTemplate);

    /// <summary>
    /// The template and the handler must both be there, as nothing here checks them. IsVFXEnabled
    /// answers for the template and the player's setting, but not for the handler.
    /// </summary>
    public SceneObject GetVFX(float storeDelay) => Handler!.GetVFX(VfxTemplate!, storeDelay);

    public SceneObject GetVFX(Vector3 position, float storeDelay) => Handler!.GetVFX(VfxTemplate!, position, storeDelay);

    public SceneObject GetSecondVFX(float storeDelay) => Handler!.GetVFX(SecondVfxTemplate!, storeDelay);

    public SceneObject GetSecondVFX(Vector3 position, float storeDelay) => Handler!.GetVFX(SecondVfxTemplate!, position, storeDelay);

    public SceneObject GetThirdVFX(float storeDelay) => Handler!.GetVFX(ThirdVfxTemplate!, storeDelay);

    public SceneObject GetThirdVFX(Vector3 position, float storeDelay) => Handler!.GetVFX(ThirdVfxTemplate!, position, storeDelay);

    public void SpawnVFX(float storeDelay) => Spawn(VfxTemplate, null, storeDelay);

    public void SpawnVFX(Vector3 position, float storeDelay) => Spawn(VfxTemplate, position, storeDelay);

    /// <summary>
    /// The place is worked out before Spawn looks at the template, so the unit must exist even
    /// where there is no effect to play.
    /// </summary>
    public void SpawnVFXOn(SceneObject unit, float storeDelay) => SpawnVFX(GetVFXOwnerPosition(unit), storeDelay);

    /// <summary>
    /// Needs a player in the battle; a missing one is not skipped as a missing template is.
    /// </summary>
    public void SpawnVFXOnPlayerPosition(float storeDelay) => SpawnVFXOn(Player!, storeDelay);

    public void SpawnSecondVFX(float storeDelay) => Spawn(SecondVfxTemplate, null, storeDelay);

    public void SpawnSecondVFX(Vector3 position, float storeDelay) => Spawn(SecondVfxTemplate, position, storeDelay);

    public void SpawnSecondVFXOn(SceneObject unit, float storeDelay) => SpawnSecondVFX(GetVFXOwnerPosition(unit), storeDelay);

    public void SpawnSecondVFXOnPlayerPosition(float storeDelay) => SpawnSecondVFXOn(Player!, storeDelay);

    public void SpawnThirdVFX(float storeDelay) => Spawn(ThirdVfxTemplate, null, storeDelay);

    public void SpawnThirdVFX(Vector3 position, float storeDelay) => Spawn(ThirdVfxTemplate, position, storeDelay);

    public void SpawnThirdVFXOn(SceneObject unit, float storeDelay) => SpawnThirdVFX(GetVFXOwnerPosition(unit), storeDelay);

    /// <summary>Where a unit's effects appear; the player stands nearer, so a little lower.</summary>
    public Vector3 GetVFXOwnerPosition(SceneObject owner) =>
        owner.Transform.Position with { Z = Depth } - (owner == Player ? new Vector3(0, .3f, 0) : Vector3.Zero);

    /// <summary>
    /// AreEffectsOn is read on each call, so a changed setting counts from the next question on.
    /// </summary>
    private static bool IsEnabled(Template? template) => template is not null && VFXHandler.AreEffectsOn;

    private static void Spawn(Template? template, Vector3? position, float storeDelay)
    {
        if (template is null)
            return;
        // Null means that no place was given, and the handler's overload without one is used.
        // Vector3.Zero is a real place and is passed on.
        if (position is { } place)
            Handler?.SpawnVFX(template, place, storeDelay);
        else
            Handler?.SpawnVFX(template, storeDelay);
    }
}
