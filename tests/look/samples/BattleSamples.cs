/*
 * Lays out battles as samples by driving the real game to a chosen state. Enter loads the battle
 * scene, waits for the map, places the player on a node and starts the battle with a forced
 * package. Begin wraps it with two hooks: equip runs before the battle is initialized, dress once
 * the enemies stand, and then it steps until the player is free to act. Most samples call Begin
 * and change the running battle afterwards; what the battle must know from its start, such as the
 * character, is set before it.
 */
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>Battles that are hard to lay out, each played up to the player's first choice.</summary>
internal static class BattleSamples
{
    /// <summary>
    /// A limit for each single wait, not for the whole sample: Begin waits three times, counting
    /// the wait within Enter, and each starts again from zero.
    /// </summary>
    private const int MostSteps = 3600;

    /// <summary>
    /// The position in this list is the slot that Dress puts the virtue in, so reordering it moves
    /// the virtues on the panel.
    /// </summary>
    private static readonly ShownFace[] Virtues =
    [
        new("Reroll", 1),
        new("PlayerSelfLightShield", 2),
        new("Purify", 2),
        new("Purify", 3),
        new("Draw", 1),
        new("PlayerSelfDodge", 10),
        new("SeaRequiem", 8),
    ];

    /// <summary>
    /// Order matters: BeginFullest derives each amount from the position, and the names at the end
    /// are the first to be left out when the player already has other effects.
    /// </summary>
    private static readonly string[] PlayersEffects =
    [
        "LightShield",
        "Dodge",
        "Barrier",
        "Thorn",
        "Serenity",
        "Relief",
        "VorpalPlate",
        "TwilightSigil",
        "Research",
        "Empower",
        "Protection",
        "Safeguard",
    ];

    /// <summary>
    /// Order matters, as Dress takes names from the front: four for an ordinary enemy, seven for a
    /// corruption source.
    /// </summary>
    private static readonly string[] EnemyEffects = ["Boost", "Affliction", "ThickSkin", "Doom", "Agony", "Ruin", "Reinforced", "Barrier"];

    /// <summary>What dice show that do two things at once.</summary>
    private static readonly ShownFace[] FacesOfTwo =

        [
            new("Corrupt", 12, "EnemySelfShadowMantleAction", 14),
            new("AllTargetsCorrupt", 4, "ConfuseHex", 1),
            new("Corrupt", 6, "Wound", 1),
        ],
        OwnFacesOfTwo = [new("Purify", 10, "PlayerSelfAgonyAction", 1), new("Affliction", 2, "AreaPurify", 4)];

    private static World World => World.Current;

    /// <summary>All that the rules let a battle hold at once. Nobody in it falls soon, so that it can be measured.</summary>
    [Sample]
    public static void FullestBattle() => BeginFullest(Equip);

    /// <summary>The same, entered with keys or a pad, and with dice of all sides that do two things at once.</summary>
    [Sample]
    public static void PadBattle()
    {
        // The input mode is switched inside the equip hook, when the scene is loaded but the
        // battle is not yet initialized.
        BeginFullest(static () =>
        {
            InputManager.Instance.ChangeToKeyboardOrJoystick();
            Equip();
        });
        // Faces are put on after the battle has begun, so that the throw can't replace them. Zip
        // stops at the shorter side: with two enemies the third face is left out.
        foreach (var (enemy, face) in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Zip(FacesOfTwo))
            face.PutOn(enemy.DiceActivation.BasicDiceInstance!);
        foreach (var (die, face) in FindSentinelsDice().Zip(OwnFacesOfTwo))
            face.PutOn(die);
        // The first four dice of the hand keep the faces they were thrown with; at most the next
        // two are changed.
        foreach (var (die, face) in PlayerDiceHolder.Instance.HandDices.Skip(4).Zip(OwnFacesOfTwo))
            face.PutOn(die);
    }

    private static void BeginFullest(Action equip)
    {
        Begin(area: 1, "BullGate", equip, Dress);
        var player = BattleHandler.Instance.PlayerSceneObject!;
        var meter = player.Get<PlayerCorruptionStats>()!;
        meter.SetCorruption(4, meter.MaxCorruption);
        meter.OnPlayerPurifiedCorrupted.Raise(4);
        // The count is read again before each effect, so those the player already has use up
        // places: with three there beforehand, and each given one adding an entry, only the first
        // nine names are given. Amounts are 99 for the first two, then the index itself, as 2 for
        // Barrier and 3 for Thorn.
        foreach (var (index, name) in PlayersEffects.Index())
            if (player.Effects.ActiveEffectsList.Count < PlayersEffects.Length)
                Give(player, name, index < 2 ? 99 : index);
        World.Step(120);
    }

    [Sample]
    public static void WhaleBattle() => Begin(area: 0, "WhaleFall");

    /// <summary>The first blob has just taken in too much.</summary>
    [Sample]
    public static void BlobBursts()
    {
        Begin(area: 0, "DesecratedPool");
        var blob = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals[0].Get<CorruptedAnimalCorruptionStats>()!;
        // The cast drops any fraction of the limit, as the blob is corrupted by whole points.
        blob.Corrupt((int)blob.MaxOverCorruption);
    }

    [Sample]
    public static void BattleTalk()
    {
        Begin(area: 2, "CinderDrift");
        Conversation.Begin();
    }

    [Sample]
    public static void ZeroBattle() => Begin(area: 2, "CinderDrift");

    [Sample]
    public static void OracleBattle() => Begin(area: 3, "OracleRavavi");

    /// <summary>Ravavi's brazier against that of her oracle.</summary>
    [Sample]
    public static void SoulHeatBattle()
    {
        // The character is set before Begin, since the battle is built for whoever is current; the
        // two heats are changed after it, on the battle that is running.
        PlayerData.Instance.CurrentCharacter = World.Assets.Find<Character>("Ravavi")!;
        Begin(area: 3, "OracleRavavi");
        SoulHeat.Instance.ModifySoulHeat(7);
        EvilSoulHeat.Instance.ModifyEvilSoulHeat(3);
    }

    [Sample]
    public static void OrbsBattle()
    {
        PlayerData.Instance.CurrentCharacter = World.Assets.Find<Character>("Duzuv")!;
        Begin(area: 0, "WhaleFall");
    }

    [Sample]
    public static void SoulHeatLesson()
    {
        PlayerData.Instance.CurrentCharacter = World.Assets.Find<Character>("Ravavi")!;
        Begin(area: 0, "WhaleFall");
        RavaviTutorialHandler.Template.Create().Get<RavaviTutorialHandler>()!.PlayHighlightAnimationAndShowTooltip();
    }

    [Sample]
    public static void EpicRewards()
    {
        Begin(area: 0, "WhaleFall");
        var panel = EpicRewardPanel.Add();
        // The purge comes first, and the button is then pressed from code in the player's place.
        panel.OnCorruptionSourcePurged();
        panel.OnRewardOkButtonPressed();
    }

    /// <summary>A virtue converts two of the dice in the hand. The first sentinel's die corrupts too, but is not the player's.</summary>
    [Sample]
    public static void ChosenDice()
    {
        Begin(
            area: 0,
            "WhaleFall",
            static () => Equip(),
            static () => RunesPanelInitializer.Instance.AddNewRune(new ShownFace("Convert", 2).Create().BattleAction!, 2, 0)
        );
        // The index runs on from the hand into the sentinels' dice, so the first sentinel's face
        // depends on the size of the hand: after six dice it has index 6 and gets Corrupt, after
        // five it would get Purify.
        foreach (var (i, die) in PlayerDiceHolder.Instance.HandDices.Concat(FindSentinelsDice()).Index())
            new ShownFace(i % 2 == 0 ? "Corrupt" : "Purify", 2).PutOn(die);
    }

    /// <summary>Any battle of the game, in the scenery of its area.</summary>
    public static void Show(BattleCorruptedAnimals package)
    {
        // An area is found by the package it contains, and First throws if none does. Begin wants
        // a number, which is the place of the area's scenery among all loaded sceneries.
        var area = AreaEnumsList.Instance.AreaEnums.First(area => area.GetAllBattleCorruptedAnimals().Contains(package));
        Begin(World.Assets.All<AreaEnviromentData>().ToList().IndexOf(area.AreaEnviromentData), package.Name);
    }

    private static void Equip()
    {
        var all = CompanionsListsList.Instance;
        var own = CompanionEffectsList.Instance;
        CurrentCompanions.Instance.AddCompanion(new(all.GetCompanionData("CometRam")!, 1, [], [new(own.ThornLinkEffect, 2)]));
        CurrentCompanions.Instance.AddCompanion(
            new(
                all.GetCompanionData("VaneHare")!,
                3,
                [new(own.AutoTurretEffect, 1)],
                [new(own.BoostEffect, 9), new(own.ThornLinkEffect, 2)]
            )
        );
        // Called once both sentinels have been added, so that the panel is set up with the two of
        // them.
        CompanionPanel.Instance.OnInitializeCompanions();

        var bar = World.Scenes.FindFirst<OmensPanel>()!;
        var shared = OmensListsList.Instance.GetOmensList(CharactersList.Instance.GetCharacter(Character.Any)!)!;
        // The aurora would hold the draw for an answer.
        var stars = shared.OmenDatas.Where(static blessing => blessing.OmenTier == OmenTier.Star && blessing is not BottledAuroraOmenData);
        foreach (var blessing in stars.Take(19))
            bar.Gain(blessing);

        var player = PlayerData.Instance;
        // Both levels are written before the info panel is initialized below, so that it can show
        // them.
        player.CurrentRunAnomalyLevel = 1;
        player.CurrentRunOndrelLevel = 1;
        World.Scenes.FindFirst<CharacterInfoPanel>()!.Initialize();
    }

    /// <summary>
    /// Evaluated lazily, so it yields the sentinels present when it is enumerated, and it needs
    /// each to have its die by then.
    /// </summary>
    private static IEnumerable<DiceInstance> FindSentinelsDice() =>
        CurrentCompanions.Instance.ActiveCompanions.Select(static sentinel => sentinel.DiceActivation.BasicDiceInstance!);

    /// <summary>
    /// Relies on Equip having run, as it takes the first sentinel by index and would throw without
    /// one.
    /// </summary>
    private static void Dress()
    {
        Give(CurrentCompanions.Instance.ActiveCompanions[0], "SentinelBoostLink", 3);
        foreach (var (slot, face) in Virtues.Index())
            RunesPanelInitializer.Instance.AddNewRune(face.Create().BattleAction!, face.Value, slot);
        foreach (var (index, enemy) in CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Index())
        {
            var stats = (CorruptedAnimalCorruptionStats)enemy.Corruption;
            // Enemies differ by their index so that their numbers can be told apart: the first
            // gets 648 here and effects of 3, the second 748 and 7, the third 848 and 11.
            stats.ModifyMaxCorruption(648 + 100 * index, 920, extraFillDuration: 0, changingToInfinityCorruption: false);
            foreach (var name in EnemyEffects.Take(stats.CorruptedAnimalData.CorruptionSource ? 7 : 4))
                Give(enemy, name, 3 + 4 * index);
        }
    }

    /// <summary>
    /// Takes the name without its ending: "Thorn" looks up "ThornEffect". The lookup's result is
    /// not checked, so a new name in the lists above must match an asset.
    /// </summary>
    private static void Give(SceneObject unit, string effect, int amount) =>
        unit.Effects.AddEffect(World.Assets.Find<Effect>(effect + "Effect")!, amount, gain: EffectGain.Unnoticed);

    /// <param name="equip">Done before the battle begins.</param>
    /// <param name="dress">Done once the enemies stand, before any die is thrown.</param>
    public static void Begin(int area, string package, Action? equip = null, Action? dress = null)
    {
        Enter(area, package, equip);
        // Stops in the state where dress can reach the enemies; the second wait then carries the
        // battle on to the player's first choice.
        StepUntil(static states => states.CurrentState == states.InitializeBattleState);
        dress?.Invoke();
        StepUntil(static _ => BattleBot.IsFree);
    }

    /// <summary>The character has walked into it, and says so.</summary>
    [Sample]
    public static void Ambush()
    {
        Enter(area: 0, "TidePools", isAmbush: true);
        // Ends at this state, without Begin's second wait, so that the sample shows the opening
        // and not the player's turn.
        StepUntil(static states => states.CurrentState == states.InitializeBattleState);
    }

    public static void Enter(int area, string package, Action? equip = null, bool isAmbush = false)
    {
        World.Scenes.Register(GameScenesUtils.BATTLE_SCENE_NAME, static () => BattleScene.AddBattle());
        World.Scenes.Load(GameScenesUtils.BATTLE_SCENE_NAME);
        StepUntil(static states => states.CurrentState == states.MapState);
        FirstRunBattles.Instance.FirstBattleOverrideCorruptedAnimalPackageName = "";
        // The goddess parts only on her own node.
        var kind = package == GoddessSamples.Throne ? NodeEnum.BATTLEBOSS : NodeEnum.BATTLENORMAL;
        // The node is set before the scenery is initialized and the map is closed, and equip
        // follows only then, so it can use the panels of the loaded scene.
        Whereabouts.StandOn(kind, area, package: package);
        World.Scenes.FindFirst<EnviromentInitializer>()!.OnInitializeScenario();
        MapHandler.Instance.OnToggleMap.Raise(item: false);
        equip?.Invoke();
        // The package has to be forced before the next call, which settles the enemies.
        BattleHandler.Instance.SetForcedCurrentBattleCorruptedAnimals(World.Assets.Find<BattleCorruptedAnimals>(package)!);
        BattleHandler.Instance.InitializeBattle(isAmbush, resetDiceBagAndDiscard: true, dontPickCorruptedAnimalsToBattle: false);
    }

    public static void StepUntil(Func<GameStateManager, bool> isReached)
    {
        // The condition is tested before each step, so one that already holds costs none. While
        // there is no state manager yet, as during loading, it counts as not reached and the
        // callback isn't called.
        for (var steps = 0; GameStateManager.InstanceOrNull is not { } states || !isReached(states); steps++)
        {
            if (steps == MostSteps)
                throw new InvalidOperationException("The sample's battle stands still");
            World.Step();
        }
    }
}
