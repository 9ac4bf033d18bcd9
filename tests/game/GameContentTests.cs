/*
 * Holds the game's data, its English texts and the code that asks for them against each other. The
 * tests make a world of their own, gather whatever breaks a rule with a query and hand it to
 * Expect.None, so that a failure lists the offenders and not just a number. Some rules are read
 * off the types by reflection or out of the texts by regular expressions, so they depend on how
 * keys are built: a modifier's text has the suffix _D, a die's _T.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Ondrel.BattleActions;

namespace Ondrel.Tests;

public sealed class GameContentTests
{
    [Fact]
    public void The_content_has_no_mistakes()
    {
        using var world = Game.NewWorld(1);
        Expect.None(GameContent.Check(world));
    }

    [Fact]
    public void Every_enemy_but_the_people_of_the_story_is_heard_when_it_strikes()
    {
        // These may lack a sound. Any other enemy without EnemySFXData, or with one that has no
        // EnemyAttack, is reported.
        string[] silent = ["CorruptedAntiquarian", "StrongerCorruptedAntiquarian", "Veduzu", "Zavez"];
        using var world = Game.NewWorld(1);
        Expect.None(
            from enemy in world.Assets.All<CorruptedAnimalData>()
            where enemy.EnemySFXData?.EnemyAttack is null && !silent.Contains(enemy.Name)
            select $"{enemy.Name} strikes in silence: its EnemySFXData names an entry of content/unit_sounds that has an EnemyAttack"
        );
    }

    [Fact]
    public void Every_definition_that_the_code_asks_for_is_there()
    {
        using var world = Game.NewWorld(1);
        // Declared after the world, so it is disposed before it: the scope is left while the world
        // still exists.
        using var _ = world.Enter();
        // A request counts as answered if at least one asset fits it. The others are told with the
        // file and line that ask.
        var missing = AssetRequest.InGame().Where(request => !world.Assets.All<DataAsset>().Any(request.IsAnsweredBy));
        Expect.None(missing.Select(static request => AssetsReference.Missing(request.Type, request.Name, request.File, request.Line)));
    }

    /// <summary>A number that is typed into a text is still told when the data has long had another.</summary>
    [Fact]
    public void Ladders_and_modifiers_take_the_numbers_of_their_texts_from_the_data()
    {
        using var world = Game.NewWorld(1);
        var rungs =
            from rung in world.Assets.All<DifficultyLevel>().SelectMany(static ladder => ladder.DifficultyLevelDatas)
            // Its numbers stand in the lists of all enemies.
            where rung.DifficultyLevelEnum != DifficultyLevelEnum.MODIFYENEMIES
            select rung.DifficultyLevelDescriptionID;
        var keys = world.Assets.All<RunModifier>().Select(static modifier => modifier.ID + "_D").Concat(rungs);
        // A key without an English text gives null and drops out here, so this test doesn't notice
        // missing texts.
        var texts = keys.Select(static key => GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX].Find(key)).OfType<string>();
        // Finds a digit that follows neither a brace nor another digit. "Gain 12" is caught at the
        // 1. "{12}" passes, since the 1 follows the brace and the 2 follows the 1.
        Expect.None(texts.Where(static text => Regex.IsMatch(text, @"(?<![{\d])\d")));
    }

    [Fact]
    public void A_die_that_other_texts_explain_holds_the_numbers_that_they_tell()
    {
        using var world = Game.NewWorld(1);
        // Only dice with a text of their own under _T take part. Faces of 2, 2, 3, 4, 5 and 5 give
        // "2 5", so the text has to hold exactly these two numbers, the lowest first. A die with
        // equal faces would have to tell its number twice.
        var told =
            from die in world.Assets.All<PlayerDice>()
            let text = GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX].Find(die.Name + "_T")
            where text is not null
            let values = die.DiceFaces.Select(static face => face.ActionValue).Order().ToList()
            select (Text: text, Numbers: $"{values[0]} {values[^1]}");
        // If no die had such a text, the check below would pass without having compared anything.
        Assert.NotEmpty(told);
        Expect.None(
            told.Where(static die => string.Join(' ', Regex.Matches(die.Text, @"\d+")) != die.Numbers).Select(static die => die.Text)
        );
    }

    /// <summary>So the players are told.</summary>
    [Fact]
    public void Safe_dice_have_no_corrupting_face()
    {
        using var world = Game.NewWorld(1);
        // A face counts as corrupting if it has MustUse.
        var safe = world.Assets.All<PlayerDice>().Where(static die => die.DiceTier.Name == DiceTier.Safe);
        Expect.None(safe.Where(static die => die.DiceFaces.Any(static face => face.MustUse)).Select(static die => die.Name));
    }

    /// <summary>The controls page shows it.</summary>
    [Fact]
    public void Every_shortcut_has_a_name()
    {
        // Pairs each action with each pole. Pairs that lead to the same key are checked and
        // reported once.
        var keys =
            from action in DefaultBindings.Definition.Actions
            from pole in Enum.GetValues<Pole>()
            select LanguageDataStringReference.KeyOf(action, pole);
        var missing = keys.Distinct().Where(static key => GameContent.Texts[LanguagesIndexes.ENGLISH_INDEX].Find(key) is null);
        Expect.None(missing.Select(static key => $"There is no text {key}"));
    }

    /// <summary>The check of every die asks this.</summary>
    [Theory]
    [InlineData("DiceActionLogic_ChooseTarget", "Purify", 3, true)]
    [InlineData("DiceActionLogic_ChooseTarget", "Purify", EffectsValues.NO_VALUE, false)]
    [InlineData("DiceActionLogic_ChooseTarget", "Ignite", 3, false)]
    [InlineData("DiceActionLogic_AllEnemies", "Seek", EffectsValues.NO_VALUE, false)]
    [InlineData("DiceActionLogic_NoTarget", "Seek", EffectsValues.NO_VALUE, true)]
    [InlineData("DiceActionLogic_ChoosePlayerDice", "Convert", 2, true)]
    [InlineData("DiceSecondActionLogic_ChooseTarget", "Affliction", EffectsValues.NO_VALUE, false)]
    [InlineData("DiceSecondActionLogic_AllCompanions", "SentinelVorpalPlate", EffectsValues.NO_VALUE, true)]
    [InlineData("EnemyActionLogic_Cast", "CreateAnomaly", 1, true)]
    [InlineData("EnemyActionLogic_PlayerTarget", "CreateAnomaly", EffectsValues.NO_VALUE, false)]
    public void What_would_come_to_nothing_is_known_before_it_is_cast(string logic, string action, int value, bool expected)
    {
        // The answer hangs on the logic, the action and the value together. Purify on a chosen
        // target can be cast with 3 but not with NO_VALUE, while Seek without a value passes with
        // no target and fails on all enemies.
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Assert.Equal(expected, world.Assets.Find<ActionLogic>(logic)!.CanCast(BattleActionsList.Instance.GetBattleAction(action)!, value));
    }

    [Fact]
    public void Every_folder_is_read_by_somebody()
    {
        // Types without the attribute yield null, which does no harm, as no folder's name is null.
        // A new folder directly below the content needs a type whose KindAttribute names it, or a
        // place among the exceptions below.
        var kinds = new[] { typeof(World).Assembly, typeof(GameContent).Assembly }
            .SelectMany(static assembly => assembly.GetTypes())
            .Select(static type => type.GetCustomAttribute<KindAttribute>()?.Folder);
        Assert.Empty(Directory.GetDirectories(Content.Folder).Select(Path.GetFileName).Except(kinds).Except(["art", "text"]));
    }
}
