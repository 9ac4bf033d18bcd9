namespace Ondrel;

/// <summary>Asked whenever somebody is purified, for blessings that have a say in how much.</summary>
public sealed class PurifyOmensHandler
{
    public static PurifyOmensHandler Instance => World.Current.Get<PurifyOmensHandler>();

    public int OnPlayerDealPurifyStartModifiers(int purifyAmount) => purifyAmount;

    public int OnPlayerDealPurifyBlazarDiskModifier(int purifyAmount) => purifyAmount;

    public int OnAnyTargetReceivePurifyModifiers(int purifyAmount) => purifyAmount;

    public int OnPlayerDealPurifyOnTargetModifier(int purifyAmount, SceneObject target) => purifyAmount;

    public int OnPlayerDealPurifyFinalModifier(int purifyAmount) => purifyAmount;

    public int OnEnemiesReceivePurifyModifiers(int purifyAmount) => purifyAmount;

    public void OnEnemyPurifiedSyzygyStarDealCorruption(SceneObject enemy) { }

    public void OnPlayerDealPurify() { }

    public void OnPlayerDealPurifyOnEnemies() { }

    public void OnPlayerDealPurifyOnSentinels() { }

    public void OnPlayerAndSentinelsExceededPurify(int exceedPurifyAmount) { }

    public void OnPlayerPurifiedCorruptedCheckZenithRingOmenFeedback(float playerCurrentCorruption) { }

    public void OnPlayerHeartModifiedCheckAzimuthRingOmenFeedback() { }
}
