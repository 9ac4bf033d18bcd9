/*
 * Plays runs with mods and checks what the mods change, what a save keeps of them and what stays
 * untouched. Battles are set up through Arena, while whole runs go through ChooseSets, which
 * stores the chosen sets, and BeginRun, which loads the battle scene. Describe turns the state of
 * the current run into one line of text, so that runs can be compared across worlds. ContinueRun
 * starts a fresh world on the same folder, continues the saved run and saves it again. Nearly
 * everything is reached through singletons of the world entered last, so the order of opening
 * worlds, loading scenes and saving matters.
 */
using Ondrel.BattleActions;
using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>What mods do to runs, and what they don't.</summary>
public sealed class ModRunTests : ModTest
{
    private static PlayerDiceInventoryData Pool => PlayerDiceHolder.Instance.DicePool;

    [Fact]
    public void AnActionOfACodeModIsCastByTheDieOfAMod()
    {
        using var battle = Arena.With("Vevuvu");
        // The name has a placeholder and a lone brace in it, so a name passed through
        // string.Format as a format would throw. The face asks for the action by its class name,
        // Sunbeam.
        folder.Write(
            "DiceModifications/Sun.json",
            $$"""{ "DieName": "Sun {0} {", "DieTier": "Safe", "DieFaces": [{{Faces("Sunbeam", "3")}}] }"""
        );
        var early = new SceneObject("Early");
        // The action is registered before the title is opened, because the record that names it is
        // read there and would otherwise find no such action.
        early.Add<ModHelper>().CreateBattleAction(new Sunbeam());
        folder.OpenTitle();
        Expect.None(mistakes);
        var die = AllPlayerDicesList.Instance.GetDice("Sun {0} {Die")!;
        battle.Preparing(() => Pool.SetInventoryItems([new(die, 5)])).AgainstDummy(20);
        battle.Cast(battle.Hand[0], on: battle.Enemy);
        // Sunbeam doubles its amount: the face's 3 becomes 6, and 20 - 6 = 14.
        Assert.Equal(14, battle.Enemy.Corruption.CurrentCorruption);
        // The number is filled in and the stray brace stays as it was written.
        Assert.Equal("Takes 3, {", die.GetDiceFaces()[0].BattleAction!.GetActionDescription(3));
    }

    [Fact]
    public void ASentinelOfAModFightsBreaksAndIsRepaired()
    {
        using var battle = Arena.With("Vevuvu");
        folder.FollowPage();
        folder.OpenTitle();
        var owl = CompanionsListsList.Instance.GetCompanionData("Frost Owl")!;
        CurrentCompanions.Instance.DebugCompanionsList.Add(new(owl, 4));
        battle.AgainstDummy(20);
        var unit = battle.Sentinels[0];
        // The values of the mod's record for the level given above, read from the unit in battle
        // and not from the data.
        Assert.Equal((9, 2), (unit.Corruption.MaxCorruption, battle.Amount(unit, "ProtectionEffect")));
        // 30 is far above the maximum of 9, so the sentinel breaks, and after the turn it is no
        // longer among the active ones.
        battle.Cast("CorruptAction", 30, on: unit).EndTurn();
        Assert.Empty(CurrentCompanions.Instance.ActiveCompanions);
    }

    [Fact]
    public void TheDiceOfASetAreKnownBesideTheCharactersOwnButNotItsBlessings()
    {
        // Amounts may be texts or numbers, and lines for the same die add up: 0 + 2 + 3 gives the
        // "5 Daybreak" expected below.
        var dice =
            """[{ "DieName": "Daybreak", "DieAmount": "0" }, { "DieName": "Daybreak", "DieAmount": 2 }, { "DieName": "Daybreak", "DieAmount": 3 }]""";
        folder.Write("StarterDiceSets/Ice.json", $$"""{ "Character": "Vevuvu", "Dice": {{dice}} }""");
        folder.Write("BlessingsSets/Calm.json", """{ "Character": "Vevuvu", "Blessings": ["Daydreams Mask"] }""");
        folder.OpenTitle();
        ChooseSets("Vevuvu");
        BeginRun();
        Assert.StartsWith("5 Daybreak; ", Describe());
        // Daybreak comes from the set and Moonbeam from the character's own dice. Except leaves
        // those that aren't discovered, so nothing may remain.
        Expect.None(((string[])["Daybreak", "Moonbeam"]).Except(DicesRewardsListsList.Instance.DiscoveredDice));
        Assert.DoesNotContain("DaydreamsMaskOmenData", OmensListsList.Instance.DiscoveredBlessings);
    }

    [Fact]
    public void ChaosFindsFacesEvenWhereAModKeepsAllDiceOut()
    {
        using var battle = Arena.With("Vevuvu").WithSentinel("UnknownDevice");
        // With all dice muted there is none left that a mod allows. The sentinel's chaotic faces
        // must still have been replaced by real actions.
        foreach (var die in AllPlayerDicesList.Instance.Dice)
            die.MuteForMod = true;
        Assert.DoesNotContain(battle.DieOf(battle.Sentinels[0]).Dice.GetDiceFaces(), static face => face.BattleAction is ChaoticAction);
    }

    /// <summary>A run that had nothing else plays on with the character's own dice, and gives them back.</summary>
    [Theory]
    [InlineData("", "5 Moonbeam, 3 Night Breeze, 2 Dark Side")]
    [InlineData(""", { "DieName": "Dark Side", "DieAmount": "2" }""", "2 Dark Side")]
    public void WhatARunHasFromAModIsMissingWithoutItAndBackWithIt(string otherDice, string without)
    {
        folder.FollowPage();
        folder.Write(
            "StarterDiceSets/Ice.json",
            $$"""{ "Character": "Vevuvu", "Dice": [{ "DieName": "Frostbite", "DieAmount": "9" }{{otherDice}}] }"""
        );
        folder.OpenTitle();
        ChooseSets("Vevuvu");
        BeginRun();
        // Splits the nine Frostbite into one forged die, placed first, and eight plain ones. This
        // gives the saved run a die that the mod's record alone couldn't bring back.
        Forge(Pool.InventoryItems[0].Dice);
        var owl = CurrentCompanions.Instance.RuntimeCompanions[0];
        // The level and the added effect are changes made during the run, so a sentinel built
        // again from its record alone wouldn't match the remembered text.
        owl.CompanionLevel = 2;
        owl.MergeStartingEffect(new(EffectsList.Instance.GetEffect("Boost"), 3));
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        world.Scenes.Load("MainMenu");
        world.Step();
        // Remembered as saved with the mod in place, and compared once the mod has been away and
        // is back.
        var sentinels = RunMemory.Belongings()["sentinels"];
        Assert.StartsWith("1 Frostbite, 8 Frostbite", Describe());

        TakeModOut();
        ContinueRun(() => Assert.Equal($"{without}; InkwellMouse; DaydreamsMaskOmenData; RerollAction", Describe()));
        // The second start reads a save that was itself written without the mod. The Owl Lamp won
        // meanwhile must later stand beside the returned Frostbite.
        ContinueRun(() =>
        {
            Assert.StartsWith(without + ";", Describe());
            Pool.IncreaseDiceAmount(AllPlayerDicesList.Instance.GetDice("OwlLampDie")!, 1, insertAsFirst: false, updateDicePoolText: true);
        });
        PutModBack();
        // The first round brings the mod's things back and saves them, and the second shows that
        // this save neither doubles nor loses them.
        for (var times = 0; times < 2; times++)
            ContinueRun(() =>
            {
                Assert.Equal(sentinels, RunMemory.Belongings()["sentinels"]);
                // Where the run had only Frostbite, the character's own dice that filled in are
                // gone again. In the other case the two Dark Side stay.
                Assert.StartsWith("1 Frostbite, 8 Frostbite, " + (otherDice == "" ? "" : without + ", ") + "1 Owl Lamp;", Describe());
                // The forged face still has 7, and the plain dice have the 4 of the mod's record.
                Assert.Equal((7, 4), (FirstValueOf(0), FirstValueOf(1)));
            });

        TakeModOut();
        // The empty second part means no sentinel: the chosen sets can't be had while the mod is
        // out.
        const string NewRun = "5 Moonbeam, 3 Night Breeze, 2 Dark Side; ; FledglingMoonOmenData; ConvertAction";
        ContinueRun(() =>
        {
            BeginRun();
            Assert.Equal(NewRun, Describe());
        });
        PutModBack();
        // What was put by for the old run must not turn up in the new one when the mod returns.
        ContinueRun(() => Assert.Equal(NewRun, Describe()));

        static int FirstValueOf(int item) => Pool.InventoryItems[item].Dice.GetDiceFaces()[0].ActionValue;

        void TakeModOut() => Directory.Move(folder.PathOf("Mods/Frost"), folder.PathOf("Frost"));

        void PutModBack() => Directory.Move(folder.PathOf("Frost"), folder.PathOf("Mods/Frost"));
    }

    [Fact]
    public void TheDailyRunIgnoresMods()
    {
        folder.OpenTitle();
        // Taken before any mod is written, in a world of its own, as the measure for the modded
        // one.
        var plain = DescribeDailyRun();
        using var modded = Game.NewWorld(2);
        using var _ = modded.Enter();
        folder.FollowPage();
        folder.Write("StarterDiceSets/Ice.json", """{ "Character": "neutral", "Dice": [{ "DieName": "Frostbite", "DieAmount": "9" }] }""");
        folder.OpenTitle();
        // The sets are chosen for each playable character, so the result doesn't depend on whom
        // the daily run picks.
        foreach (var character in CharactersList.Instance.Playable)
            ChooseSets(character.CharacterName);
        // Makes sure that the mod was loaded, as the comparison below would otherwise prove
        // nothing.
        Assert.NotEmpty(AllPlayerDicesList.Instance.DiceMods);
        Assert.Equal(plain, DescribeDailyRun());
    }

    private static void Forge(Dice die)
    {
        // Works on a copy, because the dice left in the old item must keep their own first face.
        var forged = die.InstantiateDataAssetTryingToCopyDiceFacesModded();
        forged.GetDiceFaces()[0] = new("", 7, BattleActionsList.Instance.PurifyAction);
        // Called on the new face, so it has to follow the assignment above.
        forged.GetDiceFaces()[0].KeepForRun();
        Pool.DecreaseDiceAmount(die, 1, updateDicePoolText: true);
        Pool.IncreaseDiceAmount(forged, 1, insertAsFirst: true, updateDicePoolText: true);
    }

    /// <summary>The game is started anew, and saves the run again after what happens in it.</summary>
    private void ContinueRun(Action play)
    {
        // The new world is entered until the method ends, then left and disposed, as using
        // declarations end in reverse order. Whatever play looks up through a singleton therefore
        // belongs to this world.
        using var next = Game.NewWorld(2);
        using var _ = next.Enter();
        folder.OpenTitle();
        GameController.Instance.ContinueGame();
        next.Step(2 * Clock.StepsPerSecond);
        Assert.Equal("BattleScene", next.Scenes.Active.Name);
        play();
        // Saved after play, so that a change made there is found by the next ContinueRun.
        Saves.SaveDiceInventoryCompanionOmenPlayerRun();
        next.Step();
        Assert.Null(next.Log.FirstFailure);
    }

    /// <summary>Those of the page on mods.</summary>
    private static void ChooseSets(string character)
    {
        // Stores only the ids of mod and set. It doesn't check that they exist, and it has to run
        // before BeginRun for the choice to count.
        foreach (
            var (kind, set) in (ReadOnlySpan<(ModSetKind, string)>)
                [
                    (ModSetKind.StarterDice, "Ice"),
                    (ModSetKind.Sentinels, "Owls"),
                    (ModSetKind.Virtues, "Clear"),
                    (ModSetKind.Blessings, "Calm"),
                ]
        )
            Saves.ModSetSelection(kind, character).Save(new("Frost", set));
    }

    private static void BeginRun()
    {
        Saves.PlayedTutorial.Save(true);
        // The new-run mark and the character are set before the scene is loaded, since the run is
        // built from them during the load and the steps after it.
        GameController.Instance.SetIsNewRun(true);
        PlayerData.Instance.CurrentCharacter = CharactersList.Instance.GetCharacter("Vevuvu")!;
        World.Current.Scenes.Load("BattleScene");
        World.Current.Step(Clock.StepsPerSecond / 2);
    }

    /// <summary>What the run is played with, and what it offers.</summary>
    private static string DescribeDailyRun()
    {
        // A fixed time gives both worlds the same day, without which the two descriptions could
        // differ for reasons other than mods. It is set before SetupDailyRun.
        DailyRunHandler.Instance.Clock = new SetClock(new(2026, 12, 18, 18, 30, 0, TimeSpan.Zero));
        DailyRunHandler.Instance.SetupDailyRun(randomizeSeedDebug: false);
        World.Current.Scenes.Load("BattleScene");
        World.Current.Step(Clock.StepsPerSecond);
        var offers = DicesRewardsListsList.Instance;
        return string.Join(
            ", ",
            [
                Describe(),
                .. offers
                    .GetAllUnlockedDiceCurrentCharacter()
                    .Concat(offers.GetAllUnlockedDiceAnyCharacter())
                    .Select(static die => $"{die.Name} {die.GetDiceFaces()[0].ActionValue}"),
                .. OmensListsList
                    .Instance.CurrentCharacterUnlockedOmenTierOmenDatas.SelectMany(static list => list.OmenDatas)
                    .Select(static omen => omen.Name),
            ]
        );
    }

    /// <summary>
    /// Gives dice with amounts in pool order, sentinels, omens and the first rune's action, parted
    /// by "; ". An empty part keeps its separators, and a rune without an action gives an empty
    /// text, so positions stay fixed.
    /// </summary>
    private static string Describe() =>
        string.Join(
            "; ",
            string.Join(", ", Pool.InventoryItems.Select(static item => $"{item.Amount} {item.Dice.DiceName}")),
            string.Join(", ", CurrentCompanions.Instance.RuntimeCompanions.Select(static sentinel => sentinel.CompanionData.Name)),
            string.Join(", ", PlayerCurrentOmens.Instance.GetOmenDataList().Select(static omen => omen.Name)),
            PlayerCurrentRunes.Instance.Runes[0].BattleAction?.Name
        );

    /// <summary>An action whose text has a brace too many, as anybody's may.</summary>
    private sealed class Sunbeam : PurifyAction
    {
        public override void SetupModdedBattleAction() =>
            SetupModdedBattleAction(
                nameof(Sunbeam),
                "Takes {0}, {",
                BattleActionInteractionEnum.PURIFY,
                DiceActionLogicsList.DiceActionLogicEnum.DiceActionLogic_ChooseEnemy,
                battleActionSprite: null
            );

        /// <summary>
        /// Doubling makes this action distinguishable from the one it inherits from, which would
        /// take 3 where this takes 6.
        /// </summary>
        public override void CastTargetAmount(SceneObject target, int amount, SceneObject? source) =>
            base.CastTargetAmount(target, 2 * amount, source);
    }
}
