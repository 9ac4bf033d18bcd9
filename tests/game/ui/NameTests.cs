/*
 * Puts dice, blessings and enemies from the game's data into places where a sample shows a few,
 * and reports the texts that have no room. Screens.ExpectNoneInAnyLanguage opens the sample anew
 * for each language and calls the test's function with that world. It reads the result before the
 * world is disposed of, so the lazy queries returned here may still write to labels and step the
 * world.
 */
namespace Ondrel.Tests;

/// <summary>A sample shows a few names only. Here, all others stand in their place.</summary>
public sealed class NameTests
{
    [Theory]
    [InlineData("DailyRun")]
    [InlineData("PastRuns")]
    [InlineData("StarterDiceSets")]
    public void Every_die_of_a_list_has_room_for_its_name_in_every_language(string sample) =>
        Screens.ExpectNoneInAnyLanguage(sample, static world =>
        {
            var list = Shown<DiceItem>(world).First().Object.Parent!;
            // ToArray adds the rows now. Left lazy, they would be made only while the result is
            // read, after the two steps below.
            var rows = world.Assets.All<PlayerDice>().Select(die => AddRow(list, die)).ToArray();
            world.Step(2);
            return rows.Where(static row => !row.NameText.HasRoom).Select(static row => row.NameText.Text);
        });

    /// <summary>Three cards stand closer than one.</summary>
    [Fact]
    public void Each_of_three_blessings_in_the_telescope_has_room_for_its_name_and_its_rule_in_every_language() =>
        Screens.ExpectNoneInAnyLanguage("Telescope", static world =>
        {
            // The cards come once the telescope has turned.
            world.Step(5 * Clock.StepsPerSecond);
            var name = world.Scenes.FindFirst<OmenRewardInstance>(withInactive: true)!.NameText!;
            var rules = world.Scenes.FindFirst<OmenRewardPanel>()!.Object.AllBelow<ActionDescriptionInstance>();
            List<OmenData> blessings = [.. OmensListsList.Instance.GetAllOmensList().SelectMany(static list => list.OmenDatas)];
            // One label tries the names in turn, so each text is judged as soon as it is written
            // and before the next replaces it. The rules are tried after the last name.
            return blessings
                .Select(static blessing => blessing.GetOmenName())
                .Where(text => !HasRoom(name, text))
                .Concat(blessings.Where(blessing => !HasRoomForRule(blessing)).Select(static blessing => $"The rule of {blessing.Name}"));

            // It shares its side of the telescope with that of another.
            bool HasRoomForRule(OmenData blessing)
            {
                // Only the first place is rewritten, but the result covers all of them, so a rule
                // that squeezes its neighbour counts as too long as well.
                rules[0].InitializeOmenDescription(blessing, omenInstance: null);
                world.Step();
                return rules.TrueForAll(static rule => rule.ActionNameText.HasRoom && rule.ActionDescriptionText.HasRoom);
            }
        });

    [Fact]
    public void Whoever_defeats_the_player_is_named_on_one_line_in_every_language() =>
        Screens.ExpectNoneInAnyLanguage("RunLost", static world =>
        {
            var winners = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals.Select(static enemy =>
                enemy.EnemyCorruption.CorruptedAnimalData
            );
            // Finds the label by the very text that NamesOf makes, so the screen has to join the
            // names in the same way. Single throws if no label matches, or more than one.
            var shown = Shown<Label>(world).Single(label => label.Text == NamesOf(winners));
            var battles = world.Assets.All<BattleCorruptedAnimals>();
            // The longest is the one with the most characters, which need not be the widest.
            shown.Text = battles.Select(static battle => NamesOf(battle.CorruptedAnimals)).MaxBy(static names => names.Length)!;
            world.Step(2);
            return shown.LineCount > 1 ? [shown.Text] : [];
        });

    private static DiceItem AddRow(SceneObject list, Dice die)
    {
        var row = DiceItem.Template.Create(list).Get<DiceItem>()!;
        row.SetDice(die, count: 10, forceDiscovered: true);
        return row;
    }

    private static bool HasRoom(Label place, string text)
    {
        place.Text = text;
        return place.HasRoom;
    }

    /// <summary>
    /// Distinct compares the localized names: two enemies of one name and a third of another give a
    /// list of two.
    /// </summary>
    private static string NamesOf(IEnumerable<CorruptedAnimalData> enemies) =>
        LocalizationManager.Instance.List(enemies.Select(static enemy => enemy.GetLocalizedName()).Distinct());

    private static IEnumerable<T> Shown<T>(World world)
        where T : Component => world.Scenes.Active.Objects.SelectMany(static top => top.AllBelow<T>());
}
