using System.Reflection;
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
    public void Every_definition_that_the_code_asks_for_is_there()
    {
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        var missing = AssetRequest.InGame().Where(request => !world.Assets.All<DataAsset>().Any(request.IsAnsweredBy));
        Expect.None(missing.Select(static request => AssetsReference.Missing(request.Type, request.Name, request.File, request.Line)));
    }

    /// <summary>The controls page shows it.</summary>
    [Fact]
    public void Every_shortcut_has_a_name()
    {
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
        using var world = Game.NewWorld(1);
        using var _ = world.Enter();
        Assert.Equal(expected, world.Assets.Find<ActionLogic>(logic)!.CanCast(BattleActionsList.Instance.GetBattleAction(action)!, value));
    }

    [Fact]
    public void Every_folder_is_read_by_somebody()
    {
        var kinds = new[] { typeof(World).Assembly, typeof(GameContent).Assembly }
            .SelectMany(static assembly => assembly.GetTypes())
            .Select(static type => type.GetCustomAttribute<KindAttribute>()?.Folder);
        Assert.Empty(Directory.GetDirectories(Content.Folder).Select(Path.GetFileName).Except(kinds).Except(["art", "text"]));
    }
}
