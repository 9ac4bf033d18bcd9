/*
 * Brings up the gate with a chosen progress, or plays the goddess battle forward to one of its
 * moments. The battle samples form a chain: GoddessSplits enters the battle, GoddessBattle waits
 * until the player may act, and the later ones call an earlier sample and add one more step. A
 * change to an early link therefore moves all that follow it. They share the live list of enemies
 * and use StepUntil to let the battle reach a state before they act on it.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>The gate, and each moment of the battle against the goddess.</summary>
internal static class GoddessSamples
{
    public const string Throne = "OndrelsThrone";

    /// <summary>
    /// Read from the battle at each use, so the conditions given to StepUntil see enemies come and
    /// go.
    /// </summary>
    private static List<SceneObject> Enemies => CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;

    [Sample(In = "BattleScene", After = 8)]
    public static void GateClosed() => ShowGate(goddessLevel: 0, reachedBy: ["Vizuvodad", "Vadorezo"]);

    [Sample(In = "BattleScene", After = 8)]
    public static void GateWakesDuzuv() => ShowGate(goddessLevel: 0, reachedBy: ["Vizuvodad", "Vadorezo", "Zarove", "Ravavi"]);

    [Sample(In = "BattleScene", After = 8)]
    public static void GateToOpen() =>
        ShowGate(goddessLevel: 1, reachedBy: [.. CharactersList.Instance.Playable.Select(static hero => hero.Name)]);

    [Sample]
    public static void GoddessSplits()
    {
        // The level is set in the action given to Enter, not after the call, so that it belongs to
        // the setup of the battle.
        BattleSamples.Enter(MapHandler.OndrelsHeartIndex, Throne, static () => PlayerData.Instance.CurrentRunOndrelLevel = 1);
        BattleSamples.StepUntil(static _ => Enemies.Count > 0);
    }

    [Sample]
    public static void GoddessBattle()
    {
        GoddessSplits();
        BattleSamples.StepUntil(static _ => BattleBot.IsFree);
    }

    [Sample]
    public static void GoddessCollapses()
    {
        GoddessBattle();
        Purify(Enemies[0]);
    }

    [Sample]
    public static void GoddessIsReborn()
    {
        GoddessCollapses();
        // Waits for the collapse to take effect and only then for a free moment; the second wait
        // alone could end before the collapse has begun.
        BattleSamples.StepUntil(static _ => Enemies[0].Effects.IsEffectActive(CorruptedAnimalEffectsList.Instance.CollapsedSunEffect));
        BattleSamples.StepUntil(static _ => BattleBot.IsFree);
        Enemies[0].Get<CorruptedAnimalCorruptionStats>()!.ModifyOverCorruption(99);
    }

    [Sample]
    public static void GoddessMergesWithoutEffects()
    {
        GoddessBattle();
        // Effects are switched off before the defeat, as this sample differs from GoddessMerges in
        // nothing else.
        VFXHandler.Instance.SetVFXDisabled(true);
        PurifyAll();
    }

    [Sample]
    public static void GoddessMerges()
    {
        GoddessBattle();
        PurifyAll();
    }

    [Sample]
    public static void GoddessReturns()
    {
        GoddessMerges();
        // One enemy alone isn't enough: the bot must also be free, so that later samples can act
        // on Enemies[0].
        BattleSamples.StepUntil(static _ => Enemies.Count == 1 && BattleBot.IsFree);
    }

    [Sample]
    public static void GoddessTurnsMoon()
    {
        GoddessReturns();
        var singularity = CorruptedAnimalEffectsList.Instance.SingularityGoddessEffect;
        singularity.ActivateEffectWithSource(effectAmount: 1, Enemies[0], source: null);
    }

    [Sample]
    public static void GoddessTurnsPure()
    {
        GoddessReturns();
        Purify(Enemies[0]);
    }

    /// <summary>
    /// Works on a copy, because ForEach throws if the list it walks is changed, as a defeat may do
    /// to the live one.
    /// </summary>
    public static void PurifyAll() => Enemies.ToList().ForEach(Purify);

    private static void Purify(SceneObject ondrel) =>
        ondrel.Get<CorruptedAnimalCorruptionStats>()!.InstantlyDefeatEnemy(minionDefeatedByBossDefeat: false);

    public static void ShowGate(int goddessLevel, string[] reachedBy)
    {
        PlayerData.Instance.CurrentRunOndrelLevel = goddessLevel;
        // Writes both flags for all playable heroes, so those not named in reachedBy lose them.
        // With two names given, just those two are unlocked and have reached the heart.
        foreach (var hero in CharactersList.Instance.Playable)
        {
            hero.CharacterProgression.OndrelHeartReached = reachedBy.Contains(hero.Name);
            hero.CharacterProgression.CharacterUnlocked = reachedBy.Contains(hero.Name);
        }
        RewardChannels.Current.OnToggleUpperHUDFade.Raise(item: false);
        GateScene.Template.Create();
    }
}
