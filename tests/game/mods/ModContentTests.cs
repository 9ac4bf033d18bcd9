/*
 * Checks that files in a mods folder become dice, sentinels, virtues and omens in the game. The
 * base class provides the folder and the list of reported mistakes. A test fills the folder
 * through FollowPage or Write and then opens the title, which is when mods are read, so files have
 * to be in place by then. What was read is looked up in the game's own lists and, for sets, in the
 * custom lists of a character.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class ModContentTests : ModTest
{
    private static Character Vevuvu => CharactersList.Instance.GetCharacter("Vevuvu")!;

    [Fact]
    public void ThePageOnModsLeadsToANewDieInABattle()
    {
        using var battle = Arena.With("Vevuvu");
        folder.FollowPage();
        folder.OpenTitle();
        // The set can be chosen only after the title has read it, and must be saved before the
        // dice pool is reset below, as the reset is what puts the chosen dice into the battle.
        Saves.ModSetSelection(ModSetKind.StarterDice, "Vevuvu").Save(new("Frost", "Ice"));
        battle.Preparing(PlayerDiceHolder.Instance.DicePool.OnResetToStartRunState).AgainstDummy(20);
        var die = battle.Hand.First(static die => die.Dice.DiceName == "Frostbite");
        Assert.Equal("Frostbite (custom)", die.Dice.GetLocalizedName());
        // The face takes 4 off the 20 that the dummy starts with.
        battle.Cast(battle.Show(die, new("PurifyAction", 4)), on: battle.Enemy);
        Assert.Equal(16, battle.Enemy.Corruption.CurrentCorruption);
    }

    [Fact]
    public void EverythingOnThePageIsThereAndNothingIsReported()
    {
        folder.FollowPage();
        folder.OpenTitle();
        Expect.None(mistakes);
        var moonbeam = AllPlayerDicesList.Instance.GetDice("MoonbeamDie")!;
        Assert.Equal((5, true), (moonbeam.GetDiceFaces()[0].ActionValue, moonbeam.IsModdedDie()));
        // The mod lies over the die without replacing its faces, so the own value can still be
        // asked for.
        Assert.NotEqual(5, moonbeam.GetDiceFaces(ignoreMod: true)[0].ActionValue);
        var owl = CompanionsListsList.Instance.GetCompanionData("Frost Owl")!;
        Assert.Equal(("Frost Owl", 9), (owl.GetLocalizedCompanionName(), owl.GetCompanionLevels()[4].MaxCorruption));
        Assert.All((AnimationType[])[AnimationType.Idle, AnimationType.Die], type =>
            Assert.NotNull(owl.AnimationData.GetModdedSpriteByType(type))
        );
        Assert.True(AllPlayerDicesList.Instance.GetDice("Daybreak+Die")!.MuteForMod);
        Assert.True(OmensListsList.Instance.GetOmenData("QuanticFungus")!.MuteForMod);
        // Spaces are removed so that the check does not depend on how a sentinel's name is spaced.
        Assert.Equal(
            ["FrostOwl", "InkwellMouse"],
            Vevuvu.CharacterCompanions.CustomCompanionsList[0].Sets[0].Sentinels.Select(static data => data.Name.Replace(" ", ""))
        );
        Assert.Equal(["DaydreamsMaskOmenData"], Vevuvu.CharacterOmens.CustomOmenList[0].Sets[0].Omens.Select(static omen => omen.Name));
        // A slot that the set leaves open is kept as null, so the actions stay in their places
        // among the seven.
        Assert.Equal(
            ["RerollAction", null, "PurifyAction", null, null, null, null],
            Vevuvu.CharacterRunes.CustomRunesList[0].Sets[0].Runes.Select(static rune => rune.BattleAction?.Name)
        );
    }

    /// <summary>The game's own dice say -2 where an action has no number, and a sentinel may do with one picture.</summary>
    [Theory]
    [InlineData("-2")]
    [InlineData("none")]
    public void WhatNeedsNoNumberIsTakenWithWhateverStandsThere(string number)
    {
        // Name and description are far longer than usual, and the name also serves as the file
        // name of the picture, which is how the two are matched.
        const string Name = "Ghost of the very old and very long lighthouse";
        var words = string.Join('\n', Enumerable.Repeat("It haunts whoever reads all of this.", 9));
        // In these strings double braces insert a value and single ones belong to the JSON.
        folder.Write("DiceModifications/Song.json", $$"""{ "DieName": "Moonbeam", "DieFaces": [{{Faces("Chanting", number)}}] }""");
        folder.Write(
            "VirtuesSets/Song.json",
            $$"""{ "Character": "neutral", "Actions": [{ "ActionName": "Chanting", "ActionNumber": "{{number}}" }] }"""
        );
        // The huge amount must be read as infinity, and the number of the case, be it -2 or a
        // word, as no value.
        var effects = $$"""
            [{ "EffectName": "Boost", "EffectAmount": "100000000" }, { "EffectName": "Frenzy Active", "EffectAmount": "{{number}}" }]
            """;
        var level = $$"""{ "MaxCorruption": "5", "DieName": "InkwellMouseLevel1", "SentinelStartingEffects": {{effects}} }""";
        folder.Write($"SentinelsModifications/{Name}.png", PictureFile.Plain(90, 90, Color.White));
        folder.Write(
            "SentinelsModifications/Ghost.json",
            $$"""
            {
                "SentinelName": "{{Name}}",
                "SentinelDescription": {{System.Text.Json.JsonSerializer.Serialize(words)}},
                "Character": "neutral",
                "SentinelLevels": [{{string.Join(", ", Enumerable.Repeat(level, 5))}}]
            }
            """
        );
        folder.OpenTitle();
        Expect.None(mistakes);
        Assert.Equal(EffectsValues.NO_VALUE, AllPlayerDicesList.Instance.GetDice("MoonbeamDie")!.GetDiceFaces()[0].ActionValue);
        Assert.Equal("ChantingAction", Vevuvu.CharacterRunes.CustomRunesList[0].Sets[0].Runes[0].BattleAction?.Name);
        var ghost = CompanionsListsList.Instance.GetCompanionData(Name)!;
        Assert.Equal(words, ghost.CompanionDescriptionModded);
        // Only one picture was written, so it has to stand in for the other animations as well.
        Assert.NotNull(ghost.AnimationData.GetModdedSpriteByType(AnimationType.Die));
        Assert.Equal(
            [EffectsValues.INFINITY, EffectsValues.NO_VALUE],
            ghost.GetCompanionLevels()[0].StartingEffects.Select(static start => start.EffectAmount)
        );
    }

    [Fact]
    public void TheTitleTellsOfModsEachTimeButReadsThemOnce()
    {
        folder.FollowPage();
        folder.OpenTitle();
        // With the files gone, whatever the second opening shows must come from the first reading.
        // The listener is added after that reading, so it counts the second opening alone, and a
        // single set of dice shows that nothing was added twice.
        Directory.Delete(folder.PathOf("Mods/Frost"), recursive: true);
        var news = 0;
        ModChannels.Current.OnEnableSetsModsButton.EventListeners += _ => news++;
        folder.OpenTitle();
        Assert.Equal((4, 1), (news, Vevuvu.CharacterDice.CustomInventoryItemsList.Count));
        using var other = Game.NewWorld(2);
        // Makes the second world the current one until the end of the test. Its die is unchanged,
        // so mods belong to the world that read them.
        using var _ = other.Enter();
        Assert.False(AllPlayerDicesList.Instance.GetDice("MoonbeamDie")!.IsModdedDie());
    }

    [Theory]
    [InlineData("Frost", true)]
    [InlineData(ModLoaderMod.Id, false)]
    public void AModThatIsSwitchedOffIsNotRead(string id, bool areModsOn)
    {
        folder.FollowPage();
        // The list is written with a byte order mark, Windows line ends, a blank line and no final
        // line break. The id must be recognised in spite of them.
        File.WriteAllText(folder.PathOf("mod-projects-disabled.txt"), $"\uFEFFOther\r\n\r\n{id}");
        folder.OpenTitle();
        Assert.Equal((0, areModsOn), (AllPlayerDicesList.Instance.DiceMods.Count, GameController.Instance.IsModEnabled));
    }
}
