using Ondrel.BattleActions;

namespace Ondrel.Look;

/// <summary>
/// What a character builds up in a battle, and some faces read. A <see cref="Trial"/> of such a face is that character's,
/// at the battle's reading.
/// </summary>
/// <param name="Read">In the battle at hand, for a cast at that target.</param>
/// <param name="Usual">The readings by which a face is judged outside any battle.</param>
/// <param name="Set">The last thing that is done to the arena before the cast.</param>
internal sealed record Gauge(
    string Character,
    Func<BattleAction, bool> IsReadBy,
    Func<SceneObject?, int> Read,
    int[] Usual,
    Action<Arena, int> Set
)
{
    /// <summary>Opens every gate, and is near enough to going off for a gain to be seen.</summary>
    private const int UsualAstrium = 8;

    /// <summary>No face asks for more.</summary>
    private const int HighestWave = 12;

    public static readonly Gauge Heat = new(
        "Ravavi",
        // These two only speak of it.
        IsReadBy: static action => HasTag(action, "SoulHeatTag") && action is not (DefaultEffectAction or AreaPurifyEffectBasedAction),
        Read: static _ => Math.Min(SoulHeat.Instance.SoulHeatCounter, SoulHeat.MaxSoulHeat),
        Usual: [4],
        Set: static (battle, heat) => battle.Do(() => SoulHeat.Instance.ModifySoulHeat(heat))
    );

    private static readonly Gauge OrbInStar = new(
        "Duzuv",
        IsReadBy: static action => HasTag(action, "OrbsTag") || action.GetEffects().Any(static effect => effect is AstriumEffect),
        Read: static _ => Constellation.Own.ActiveStarIndexIntReference.Value,
        Usual: [0, 1, 2, 3],
        Set: static (battle, orb) =>
        {
            Constellation.Own.ActiveStarIndexIntReference.SetValue(orb);
            battle.Give(battle.Player, "AstriumEffect", UsualAstrium);
        }
    );

    private static readonly Gauge Water = new(
        "Vizuvodad",
        IsReadBy: static action => action is SharkRuptureAction,
        Read: static _ => (int)BattleHandler.Instance.PlayerSceneObject!.Corruption.CurrentCorruption,
        Usual: [3],
        Set: static (battle, corruption) => battle.Corrupted(corruption)
    );

    private static readonly Gauge Wave = new(
        "Vizuvodad",
        IsReadBy: static action => HasTag(action, "WaveTag") || action.GetEffects().Contains(WaveEffect),
        Read: static target => Math.Min(target?.Effects.IsEffectActiveGetAmount(WaveEffect) ?? 0, HighestWave),
        Usual: [0, 4],
        Set: static (battle, wave) =>
        {
            if (wave > 0)
                battle.Give(battle.Enemy, WaveEffect.Name, wave);
        }
    );

    /// <summary>The lamp's second strike alone: its dodge would blur every trial.</summary>
    private static readonly Gauge Lamp = new(
        "Zarove",
        IsReadBy: static action =>
            ZaroveOmensHandler.Instance.ApianLampOmenDataActive.IsHeld
            && (action is PurifyAction { RandomPurify: true } || Owners.Of(action) == "Zarove"),
        Read: static _ => 1,
        Usual: [1],
        Set: static (battle, _) =>
            battle.Do(static () =>
                ZaroveOmensHandler.Instance.ApianLampOmenDataActive.Add(AssetsReference.Asset<OmenData>("ApianLampOmenData"))
            )
    );

    private static readonly Gauge Sentinels = new(
        "Vadorezo",
        IsReadBy: static action => Owners.Of(action) == "Vadorezo",
        Read: static _ => CurrentCompanions.Instance.ActiveCompanions.Count,
        Usual: [2],
        Set: static (battle, sentinels) =>
        {
            for (; sentinels > 0; sentinels--)
                battle.WithSentinel(Trial.Sentinel, rolls: Arena.PlainFace);
        }
    );

    private static readonly Gauge[] All = [Heat, OrbInStar, Water, Wave, Lamp, Sentinels];

    private static Effect WaveEffect => CorruptedAnimalEffectsList.Instance.WaveEffect;

    /// <summary>Nothing for a face that does the same in anybody's hand.</summary>
    public static Gauge? Of(ActionFace face) => Array.Find(All, gauge => gauge.IsReadBy(face.BattleAction!));

    private static bool HasTag(BattleAction action, string name) => action.BaseBattleActionData?.Tags.Any(tag => tag.Name == name) == true;
}
