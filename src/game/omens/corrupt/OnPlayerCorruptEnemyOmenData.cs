/*
 * Listens for corrupted enemies, drops amounts below MinimumCorruptAmount, and then shows the icon
 * feedback and activates the blessing on the enemy. Subclasses can change what is listened to
 * through Listen, or what happens through the activation methods.
 */
namespace Ondrel;

/// <summary>Fires on an enemy that the player or a sentinel corrupts by enough.</summary>
public class OnPlayerCorruptEnemyOmenData : OmenData
{
    public int MinimumCorruptAmount { get; init; }

    public static string GetWheneverCorruptEnemyChantLocalized() => Texts.GetLocalizedString("CorruptEnemyChant");

    public bool IsMinimunCorruptAmount(int amount) => amount >= MinimumCorruptAmount;

    /// <summary>
    /// Minimums of 0 and 1 share the plain text; from 2 on the number is named.
    /// </summary>
    public string GetOnCorruptEnemyDescription() =>
        MinimumCorruptAmount < 2 ? GetWheneverCorruptEnemyChantLocalized() : Texts.Format("CorruptEnemyMinimumChant", MinimumCorruptAmount);

    public override void Initialize(OmenInstance? omenInstance)
    {
        base.Initialize(omenInstance);
        Listen();
    }

    public override string OmenConvertedDescription() => Join(GetOnCorruptEnemyDescription(), GetBaseDescription());

    /// <summary>
    /// Initialize calls this last. An override replaces the subscription, and with it the minimum
    /// check and the feedback in OnEnemyCorrupted.
    /// </summary>
    protected virtual void Listen() => Subscribe(MiscOmensHandler.Instance.OnPlayerCorruptEnemyOmenActions, OnEnemyCorrupted);

    protected virtual void ActivateOnCorruptEnemyOmen(SceneObject enemyTarget) => ActivateOmen(enemyTarget);

    private void OnEnemyCorrupted(SceneObject enemy, int amount)
    {
        if (!IsMinimunCorruptAmount(amount))
            return;
        PopUp();
        ActivateOnCorruptEnemyOmen(enemy);
    }
}
