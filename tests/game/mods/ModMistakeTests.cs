/*
 * Feeds the mod loader faulty files and checks that each is reported in mistakes while sound
 * records still take effect. The first test writes a whole table of broken records and one good
 * die into the same mod, opens the title once, and then compares the reported lines and the state
 * of the dice and sentinels. The second covers what is passed over: a link that leads out of the
 * mod, a plain text file and a mod without a manifest. Files must be written before OpenTitle,
 * because the reading and the reporting happen there.
 */
namespace Ondrel.Tests;

/// <summary>Files of players are full of mistakes. Each costs its own record, is named, and nothing else.</summary>
public sealed class ModMistakeTests : ModTest
{
    /// <summary>
    /// Levels without any content. The count of five is accepted for a sentinel, so a record built
    /// with them gets past the check on the count that four levels fail.
    /// </summary>
    private static readonly string FiveLevels = string.Join(", ", Enumerable.Repeat("{}", 5));

    /// <summary>
    /// Gives five equal levels that are complete except for the effect and amount passed in, so
    /// that a mistake reported for them comes from those two values.
    /// </summary>
    private static string Levels(string effect, int amount) =>
        string.Join(
            ", ",
            Enumerable.Repeat(
                $$"""
                {
                    "MaxCorruption": 5,
                    "DieName": "InkwellMouseLevel1",
                    "SentinelStartingEffects": [{ "EffectName": "{{effect}}", "EffectAmount": {{amount}} }]
                }
                """,
                5
            )
        );

    /// <summary>
    /// Looked up anew at each use, so after OpenTitle it shows the die as the mods left it.
    /// </summary>
    private static Dice Moonbeam => AllPlayerDicesList.Instance.GetDice("MoonbeamDie")!;

    [Fact]
    public void GoodRecordsAreAppliedBetweenBrokenOnes()
    {
        (string File, string Text, string Mistake)[] broken =
        [
            ("modmanifest.json", "{", "depth"),
            ("DiceModifications/A.json", "{\n\"DieName\": ", "Path doesnt exists or file has wrong format. Line 2: "),
            ("DiceModifications/Blank.json", "", "wrong format"),
            ("DiceModifications/Empty.json", "null", "says nothing"),
            ("DiceModifications/Yes.json", """{ "DieName": true }""", "wrong format"),
            ("DiceModifications/Cut.json", """{ "DieName": "\ud800" }""", "wrong format"),
            ("DiceModifications/Deep.json", $$"""{ "DieFaces": {{new string('[', 9999)}}""", "wrong format"),
            ("DiceModifications/Five.json", $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("Purify", "1", 5)}}] }""", "only 5"),
            ("DiceModifications/Hole.json", """{ "DieName": "Daybreak", "DieFaces": [null, {}, {}, {}, {}, {}] }""", "Face 1"),
            ("DiceModifications/Typo.json", $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("Purfy", "1")}}] }""", "no action Purfy"),
            (
                "DiceModifications/Foreign.json",
                $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("EnemySelfBoost", "1")}}] }""",
                "EnemySelfBoostAction can't be cast"
            ),
            ("DiceModifications/Forgot.json", $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("Purify", "")}}] }""", "without a number"),
            ("DiceModifications/Slip.json", $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("Purify", "3x")}}] }""", "without a number"),
            ("DiceModifications/Flood.json", $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("Draw", "1000")}}] }""", "999"),
            (
                "DiceModifications/Aimless.json",
                $$"""{ "DieName": "Daybreak", "DieFaces": [{{Faces("Draw\", \"Affliction", "1\", \"2")}}] }""",
                "which has none"
            ),
            (
                "DiceModifications/Nameless.json",
                $$"""{ "DieName": "+", "DieTier": "Safe", "DieFaces": [{{Faces("Purify", "1")}}] }""",
                "one line"
            ),
            (
                "DiceModifications/Tier.json",
                $$"""{ "DieName": "New", "DieTier": "Best", "DieFaces": [{{Faces("Purify", "1")}}] }""",
                "DieTier"
            ),
            (
                "DiceModifications/Foe.json",
                $$"""{ "DieName": "New", "DieTier": "Enemy", "DieFaces": [{{Faces("Purify", "1")}}] }""",
                "Enemy"
            ),
            (
                "DiceModifications/Who.json",
                $$"""{ "DieName": "New", "DieTier": "Safe", "Character": "Nobody", "DieFaces": [{{Faces("Purify", "1")}}] }""",
                "Nobody"
            ),
            ("SentinelsModifications/Four.json", """{ "SentinelName": "CogAnt", "SentinelLevels": [{}, {}, {}, {}] }""", "SentinelLevels"),
            (
                "SentinelsModifications/Weak.json",
                $$"""{ "SentinelName": "CogAnt", "SentinelLevels": [{ "MaxCorruption": "x" }, {{FiveLevels}}] }""",
                "MaxCorruption"
            ),
            (
                "SentinelsModifications/New.json",
                $$"""{ "SentinelName": "../../New", "Character": "neutral", "SentinelLevels": [{{FiveLevels}}] }""",
                "needs a MaxCorruption"
            ),
            (
                "SentinelsModifications/Unseen.json",
                $$"""{ "SentinelName": "Ghost", "Character": "neutral", "SentinelLevels": [{{Levels("light shield effect", 1)}}] }""",
                "no picture Ghost"
            ),
            (
                "SentinelsModifications/Borrowed.json",
                $$"""{ "SentinelName": "CogAnt", "SentinelLevels": [{{Levels("CorruptedWelding", 1)}}] }""",
                "only enemies"
            ),
            (
                "SentinelsModifications/Endless.json",
                $$"""{ "SentinelName": "CogAnt", "SentinelLevels": [{{Levels("Boost", 1000)}}] }""",
                "999"
            ),
            ("VirtuesSets/Forgot.json", """{ "Character": "neutral", "Actions": [{ "ActionName": "Purify" }] }""", "without a number"),
            ("DiceAndBlessingsMute/Half.json", """{ "DiceMute": ["Moonbeam"] }""", "BlessingsMute"),
            (
                "StarterDiceSets/Many.json",
                """{ "Character": "Vevuvu", "Dice": [{ "DieName": "Moonbeam", "DieAmount": "2000000000" }, null, {}] }""",
                "from 0 to 99"
            ),
            ("SentinelsSets/Whose.json", """{ "Sentinels": [null] }""", "no character"),
        ];
        foreach (var (file, text, _) in broken)
            folder.Write(file, text);
        // One pixel wider than the longest side allowed, so it is the size that gets this picture
        // refused.
        folder.Write("SentinelsModifications/Huge.png", PictureFile.Plain(PictureFile.LongestSide + 1, 1, Color.White));
        // Cut off after its beginning, so it starts like a picture but can't be read to its end.
        folder.Write("SentinelsModifications/Torn.png", PictureFile.Plain(90, 90, Color.White)[..60]);
        // The one good die stands in the same mod and folder as the broken ones, and by name it
        // comes after them. Its face value " 1 2 " has to arrive as 12.
        folder.Write("DiceModifications/Z.json", $$"""{ "DieName": "Moonbeam", "DieFaces": [{{Faces("Purify", " 1 2 ")}}] }""");
        folder.OpenTitle();

        // A row is left over, and shown in the failure, unless one single line names both its file
        // and its mistake. A line about another file can't stand in for it.
        Expect.None(broken.Where(file => !mistakes.Exists(line => line.Contains(file.File) && line.Contains(file.Mistake))));
        Assert.All((string[])["Huge.png", "Torn.png"], file => Assert.Contains(mistakes, line => line.Contains(file)));
        // Half.json mutes Moonbeam but lacks BlessingsMute. MuteForMod must stay false, which
        // shows that a refused record isn't applied in part.
        Assert.Equal((12, false), (Moonbeam.GetDiceFaces()[0].ActionValue, ((PlayerDice)Moonbeam).MuteForMod));
        // Several refused records name Daybreak, some with only one bad face among six, and none
        // of them may have left a mark on it.
        Assert.False(AllPlayerDicesList.Instance.GetDice("DaybreakDie")!.IsModdedDie());
        // The records for new dice were all refused. Moonbeam doesn't count here, since a changed
        // die of the game isn't an added one.
        Assert.Empty(AllPlayerDicesList.Instance.DiceMods);
        Assert.False(CompanionsListsList.Instance.GetCompanionData("CogAnt")!.IsModdedCompanion());
        Assert.Equal("NoticeMod", world.Get<Notices>().Current!.Key);
    }

    [Fact]
    public void NothingIsReadThroughALinkOrWithoutAManifest()
    {
        var record = $$"""{ "DieName": "Moonbeam", "DieFaces": [{{Faces("Purify", "9")}}] }""";
        var outside = folder.PathOf("secret.json");
        File.WriteAllText(outside, record);
        folder.Write("DiceModifications/README.txt", "Not a die.");
        // The target is a valid record outside the mod. If the link were followed, Moonbeam would
        // be modded.
        File.CreateSymbolicLink(folder.PathOf("Mods/Frost/DiceModifications/Link.json"), outside);
        folder.Write("DiceModifications/Moonbeam.json", record, mod: "Mods/Loose");
        // Loose holds the same valid record, so only the missing manifest can keep it from being
        // applied.
        File.Delete(folder.PathOf("Mods/Loose/modmanifest.json"));
        folder.OpenTitle();
        Assert.False(Moonbeam.IsModdedDie());
        // A single line, about Loose, means that the link and the README are passed over without a
        // report.
        Assert.StartsWith("Mods/Loose", Assert.Single(mistakes));
    }
}
