/*
 * Strikes all active enemies after a dodge, by the effect's amount times the corruption dodged.
 * DodgeEffect.DodgeTriggered calls ActivateThunderingRiposte, which hands a routine to the volley.
 * That routine strikes through HitAllEnemies once for each count in the volley, then clears the
 * count and puts the lasting visual effect away.
 */
using System.Collections;
using Ondrel.BattleActions;

namespace Ondrel;

/// <summary>Every dodge strikes all enemies, the harder the more was dodged.</summary>
public sealed class ThunderingRiposteEffect : Effect
{
    private readonly Volley volley = new();

    /// <summary>
    /// Set only while a riposte runs with the third visual effect enabled, otherwise null.
    /// </summary>
    private SceneObject? constantVFXSceneObjectDuringThunderingRiposte;

    /// <summary>Never cast: the strikes only take their pace and their sound from it.</summary>
    public PurifiedLightningAction PurifiedLightningAction { get; init; } = null!;

    /// <summary>Where the cloud hangs.</summary>
    public Vector2 LightningStartPosition { get; init; } = new(4.5f, 6);

    /// <summary>Only quoted in the description.</summary>
    public PurifyAction PurifyAction { get; init; } = null!;

    public override void Initialize(int effectAmount, SceneObject owner, SceneObject? source) => volley.Clear();

    /// <summary>Dodges that come while a riposte is under way add strikes as hard as its first.</summary>
    public int ActivateThunderingRiposte(int effectAmount, SceneObject owner, int corruptionDodgedAmount)
    {
        volley.Add(ThunderingRiposteActivation(effectAmount, owner, corruptionDodgedAmount));
        return effectAmount;
    }

    protected override string GetEffectDescriptionWithAmount(int amount, SceneObject? owner)
    {
        var answer = Texts.GetLocalizedForEachFormatted(PurifyAction.GetActionDescription(ForAction(amount)), GetLocalizedDescription());
        return Texts.Format("WheneverYouDodgeCorruption", answer);
    }

    protected override string AppendedDescription() => "\n" + Texts.GetLocalizedString("ThisPurifyCanTriggerCritical");

    private IEnumerator ThunderingRiposteActivation(int purifyAmount, SceneObject owner, int corruptionDodgedAmount)
    {
        yield return Wait.Seconds(.1);
        if (Enemies.ActiveCorruptedAnimals.Count > 0)
        {
            owner.Effects.ShowEffectAtOnce(this);
            if (IsThirdVFXEnabled())
                constantVFXSceneObjectDuringThunderingRiposte = GetThirdVFX(0).StartEmitting();
            yield return Wait.Seconds(.5);
            // The amount is read on each pass, so one that grows during a pause adds a strike.
            for (var i = 0; i < volley.Amount; i++)
            {
                // With an amount of 2 and 7 dodged, 14 goes into StrikeAsPlayer. It is called once
                // per strike, so all enemies in that strike get the same result.
                HitAllEnemies(StrikeAsPlayer(purifyAmount * corruptionDodgedAmount));
                if (i < volley.Amount - 1)
                    yield return Wait.Seconds(PurifiedLightningAction.DelayBetweenCorruptPurify);
            }
        }
        volley.Clear();
        // Forgotten once stored, or a later riposte without the visual effect would stop the same
        // object again.
        constantVFXSceneObjectDuringThunderingRiposte?.StopEmittingAndStore();
        constantVFXSceneObjectDuringThunderingRiposte = null;
    }

    private void HitAllEnemies(int amount)
    {
        // Loops over a copy, since a change to the collection during Purify would otherwise break
        // the enumeration.
        foreach (var enemy in Enemies.ActiveCorruptedAnimals.ToArray())
        {
            enemy.Corruption.Purify(amount);
            // Skips only the sight and sound for this enemy; the purifying is already done.
            if (!IsSecondVFXEnabled())
                continue;
            PlayEffectActivationSFX();
            // The visual effect belongs to the enemy's position, but its first grandchild is moved
            // to the cloud. It therefore needs two levels of children.
            GetSecondVFX(GetVFXOwnerPosition(enemy)).GetFirstChild().GetFirstChild().Transform.Position = new(LightningStartPosition, 0);
        }
        // Played once per strike, however many enemies it hits, and even without visual effects.
        PurifiedLightningAction.PurifyAction.PlaySFX();
    }
}
