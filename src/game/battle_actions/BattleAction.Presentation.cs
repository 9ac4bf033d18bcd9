using System.Collections;

namespace Ondrel.BattleActions;

/// <summary>What is heard and seen of an action. Whoever gets a visual effect asks first whether it is enabled.</summary>
public abstract partial class BattleAction
{
    public void PlaySFX() => BaseBattleActionData?.PlaySFX();

    public void PlaySecondSFX() => BaseBattleActionData?.PlaySecondSFX();

    public void PlayLoopableSFX() => BaseBattleActionData?.PlayLoopableSFX();

    public void StopLoopableSFX() => BaseBattleActionData?.StopLoopableSFX();

    public void PlaySFXWithParameter(string parameter, int value) => BaseBattleActionData?.PlaySFXWithParameter(parameter, value);

    public void SetSFXWithParameter(string parameter, int value, bool release) =>
        BaseBattleActionData?.SetSFXWithParameter(parameter, value, release);

    public bool IsVFXEnabled() => BaseBattleActionData?.IsVFXEnabled() == true;

    public bool IsSecondVFXEnabled() => BaseBattleActionData?.IsSecondVFXEnabled() == true;

    public bool IsThirdVFXEnabled() => BaseBattleActionData?.IsThirdVFXEnabled() == true;

    public void SpawnVFX() => BaseBattleActionData?.SpawnVFX();

    public void SpawnVFX(Vector3 position) => BaseBattleActionData?.SpawnVFX(position);

    public void SpawnVFXOn(SceneObject unit) => BaseBattleActionData?.SpawnVFXOn(unit);

    public void SpawnVFXOnPlayerPosition() => BaseBattleActionData?.SpawnVFXOnPlayerPosition();

    public void SpawnSecondVFX() => BaseBattleActionData?.SpawnSecondVFX();

    public void SpawnSecondVFX(Vector3 position) => BaseBattleActionData?.SpawnSecondVFX(position);

    public void SpawnSecondVFXOn(SceneObject unit) => BaseBattleActionData?.SpawnSecondVFXOn(unit);

    public void SpawnSecondVFXOnPlayerPosition() => BaseBattleActionData?.SpawnSecondVFXOnPlayerPosition();

    public SceneObject GetVFX(float? storeDelay = null) => BaseBattleActionData!.GetVFX(storeDelay);

    public SceneObject GetVFX(Vector3 position, float? storeDelay = null) => BaseBattleActionData!.GetVFX(position, storeDelay);

    public SceneObject GetSecondVFX(float? storeDelay = null) => BaseBattleActionData!.GetSecondVFX(storeDelay);

    public SceneObject GetSecondVFX(Vector3 position, float? storeDelay = null) => BaseBattleActionData!.GetSecondVFX(position, storeDelay);

    public SceneObject GetThirdVFX(float? storeDelay = null) => BaseBattleActionData!.GetThirdVFX(storeDelay);

    public SceneObject GetThirdVFX(Vector3 position, float? storeDelay = null) => BaseBattleActionData!.GetThirdVFX(position, storeDelay);

    public Vector3 GetVFXOwnerPosition(SceneObject owner) => BaseBattleActionData?.GetVFXOwnerPosition(owner) ?? Vector3.Zero;

    /// <summary>The sound belongs to the visual effect: a player who has switched those off hears only the blow.</summary>
    protected void PlaySFXIfVFXEnabled()
    {
        if (IsVFXEnabled())
            PlaySFX();
    }

    protected void ShowOn(SceneObject unit) => ShowOn([unit]);

    /// <summary>The visual effect on each of the units, and its sound once.</summary>
    protected void ShowOn(IEnumerable<SceneObject> units)
    {
        foreach (var unit in units)
            SpawnVFXOn(unit);
        PlaySFXIfVFXEnabled();
    }

    /// <summary>
    /// With a delay, and a visual effect that the player sees, both steps wait their turn in the queue. Else both happen now.
    /// </summary>
    protected void ShowThenLand(float vfxDelay, Action show, Action land)
    {
        if (IsDelayedByVFX(vfxDelay))
        {
            Queue.EnqueueAction(Later());
            return;
        }
        show();
        land();

        IEnumerator Later()
        {
            show();
            yield return Wait.Seconds(vfxDelay);
            land();
        }
    }

    protected bool IsDelayedByVFX(float vfxDelay) => vfxDelay > 0 && IsVFXEnabled();
}
