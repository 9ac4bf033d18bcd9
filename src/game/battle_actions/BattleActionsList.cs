/*
 * Turns a written name into the one asset that stands for an action. GetBattleAction strips the
 * name, sends it through Renamed and searches BattleActions, first without the word "Action" and
 * then by the whole name. Whoever renames an action adds its former name to Renamed and redirects
 * the entries that led there, because only one step is followed: AutoTurret and
 * AreaCompanionAutoTurret both point straight to AreaSentinelAutoTurret.
 */
using System.Collections.Frozen;

namespace Ondrel.BattleActions;

/// <summary>Finds battle actions by the names that saves and content hold.</summary>
public sealed class BattleActionsList
{
    /// <summary>Names that actions no longer have.</summary>
    private static readonly FrozenDictionary<string, string> Renamed = new Dictionary<string, string>
    {
        ["AutoTurret"] = "AreaSentinelAutoTurret",
        ["EurekaHand"] = "Eureka",
        ["LunarAlignmentAllHand"] = "LunarAlignment",
        ["InventiveHand"] = "Inventive",
        ["MarineOfferingHand"] = "MarineOffering",
        ["BrightEnhancementHand"] = "BrightEnhancement",
        ["AmplifyHand"] = "Amplify",
        ["InsightHand"] = "Insight",
        ["PlayerForcefulStream"] = "ForcefulStream",
        ["PlayerFrenzy"] = "Frenzy",
        ["PlayerHammerheadWill"] = "HammerheadWill",
        ["PlayerIndigoSoul"] = "IndigoSoul",
        ["PlayerReefSong"] = "ReefSong",
        ["EnemyWave"] = "Wave",
        ["PlayerApexInstinct"] = "ApexInstinct",
        ["PlayerVorpalPlate"] = "PlayerSelfVorpalPlate",
        ["PlayerMoonlight"] = "Moonlight",
        ["PlayerBoost"] = "PlayerSelfBoost",
        ["PlayerProtection"] = "PlayerSelfProtection",
        ["CosmicWisdomAllHand"] = "CosmicWisdom",
        ["DarkEnlightenment"] = "GloomyEnlightenment",
        ["EnemyAnchorJudgement"] = "AnchorJudgement",
        ["EnemyMaelstromImpact"] = "MaelstromImpact",
        ["EnemySeaRequiem"] = "SeaRequiem",
        ["EnemyTwinSmash"] = "TwinSmash",
        ["BloodyMoonRayEnemy"] = "BloodyMoonRay",
        ["CrescentBeamEnemy"] = "CrescentBeam",
        ["NewMoonRayEnemy"] = "NewMoonRay",
        ["PlayerAgony"] = "PlayerSelfAgony",
        ["Owl-Light"] = "OwlLight",
        ["AreaCompanionAutoTurret"] = "AreaSentinelAutoTurret",
        ["AreaCompanionBoost"] = "AreaSentinelBoost",
        ["AreaCompanionDoom"] = "AreaSentinelDoom",
        ["AreaCompanionEmpower"] = "AreaSentinelEmpower",
        ["AreaCompanionReshape"] = "AreaSentinelReshape",
        ["AreaCompanionTorment"] = "AreaSentinelTorment",
        ["AreaCompanionVorpalPlate"] = "AreaSentinelVorpalPlate",
        ["CompanionBoost"] = "SentinelBoost",
        ["CompanionEmpower"] = "SentinelEmpower",
        ["CompanionLinkBoost"] = "SentinelLinkBoost",
        ["CompanionLinkEmpower"] = "SentinelLinkEmpower",
        ["CompanionLinkRockPlate"] = "SentinelLinkRockPlate",
        ["CompanionLinkVorpalPlate"] = "SentinelLinkVorpalPlate",
        ["CompanionVorpalPlate"] = "SentinelVorpalPlate",
        ["RadiantBombAreaCompanion"] = "AreaSentinelRadiantBomb",
        ["RandomCompanionConfuse"] = "RandomSentinelConfuse",
        ["RandomCompanionCorrupt"] = "RandomSentinelCorrupt",
        ["RandomCompanionDoom"] = "RandomSentinelDoom",
        ["RandomCompanionPurify"] = "RandomSentinelPurify",
        ["RandomCompanionReshape"] = "RandomSentinelReshape",
        ["UnstableScrapping"] = "EnduringScrapping",
        ["OverloadedRepair"] = "EnduringRepair",
        ["ClamourPact"] = "ClamorPact",
    }.ToFrozenDictionary();

    /// <summary>
    /// Looked up in the current world at each call. PurifyAction and CorruptAction stay with the
    /// instance once fetched, whereas BattleActions asks the current world every time, so an
    /// instance kept across a change of world would mix the two.
    /// </summary>
    public static BattleActionsList Instance => World.Current.Get<BattleActionsList>();

    /// <summary>What old saves may still call an action.</summary>
    public static IEnumerable<string> OldNames => Renamed.Keys;

    /// <summary>The plain one, on which most that purify are built.</summary>
    public PurifyAction PurifyAction => field ??= AssetsReference.Asset<PurifyAction>();

    /// <inheritdoc cref="PurifyAction"/>
    public CorruptAction CorruptAction => field ??= AssetsReference.Asset<CorruptAction>();

    /// <summary>Every action of the game.</summary>
    public IReadOnlyList<BattleAction> BattleActions => World.Current.Assets.All<BattleAction>();

    /// <summary>With or without blanks and the word "Action", and by old names too.</summary>
    public BattleAction? GetBattleAction(string battleActionName)
    {
        // Only the name asked for loses its blanks, so an asset whose own name has one is not
        // found.
        var whole = battleActionName.Replace(" ", "");
        var key = whole.Replace("Action", "");
        // Case matters here, unlike in the searches below: "PlayerFrenzy Action" becomes
        // PlayerFrenzy and then Frenzy, but "playerfrenzy" stays as it is. An old name is replaced
        // before the search, so a new action that reuses one is hidden by the action it now leads
        // to.
        key = Renamed.GetValueOrDefault(key, key);
        // The second search catches what the stripping misses. Replace heeds case, so
        // "frenzyaction" keeps its ending and differs from Frenzy, yet it equals the whole name of
        // an asset called FrenzyAction.
        var found = BattleActions.FirstOrDefault(action =>
            action.Name.Replace("Action", "").Equals(key, StringComparison.OrdinalIgnoreCase)
        ) ?? BattleActions.FirstOrDefault(action => action.Name.Equals(whole, StringComparison.OrdinalIgnoreCase));
        // An unknown name is logged and comes back as null, so callers have to cope with that.
        if (found is null)
            Debug.Log($"Battle Action: {battleActionName} not found. Searching Name: {whole.ToLowerInvariant()}");
        return found;
    }
}
