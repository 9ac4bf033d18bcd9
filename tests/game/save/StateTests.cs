/*
 * Checks by reflection that the game's state is forgotten and saved completely. Remembered gives
 * every settable property another value, runs an action and names the properties that still have
 * that value afterwards. After a reset few names may be left; after saving, clearing and loading
 * nearly all must be. A property that is added later is tested without a change here, unless
 * Another knows no value for its type and throws.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Ondrel.Tests;

/// <summary>Whatever the game remembers must be saved, and forgotten in time: also what is added later.</summary>
public sealed class StateTests : WholeGameTest
{
    public StateTests()
    {
        world.Scenes.Load("MainMenu");
        world.Step();
        GameController.Instance.ResetAssetsToDefaultState();
    }

    private static object[] OfTheRun => [PlayerData.Instance, PlayerScoreXPData.Instance];

    [Fact]
    public void Only_the_choice_of_a_character_outlives_a_run() =>
        Assert.Equal([nameof(PlayerData.CurrentCharacter)], Remembered(OfTheRun, GameController.Instance.ResetAssetsToDefaultState));

    [Fact]
    public void Nothing_that_the_dice_bag_counts_outlives_a_battle_and_its_last_turn()
    {
        var holder = PlayerDiceHolder.Instance;
        // Only both calls together have to clear everything, since some counters last for a battle
        // and others for a turn.
        var remembered = Remembered([holder], () =>
        {
            holder.InitializeBattle();
            holder.RestartEffectsPerTurnCounters();
        });
        Assert.Equal([nameof(PlayerDiceHolder.Verbose)], remembered);
    }

    /// <summary>The first two are asked of the profile.</summary>
    [Fact]
    public void A_continued_run_lacks_only_what_has_been_said_in_it()
    {
        string[] said =
        [
            nameof(PlayerData.DisableSentinelDiceTutorialRunWarning),
            nameof(PlayerData.SentinelShopTutorialShowed),
            nameof(PlayerData.HandLimitWarningShowedInThisRun),
            nameof(PlayerData.HandFullWarningShowedInThisRun),
        ];
        // Begin stands between saving and loading, so that a value which is there at the end has
        // come out of the save and was not just left alone.
        var remembered = Remembered(OfTheRun, static () =>
        {
            SaveSystem.Instance.SavePlayerRun();
            foreach (var state in OfTheRun)
                State.Begin(Span.Run, state);
            SaveSystem.Instance.LoadPlayerRun();
        });
        // Except keeps the order in which Members finds the properties, so the names in said have
        // to stand in that order too.
        Assert.Equal(said, OfTheRun.SelectMany(Members).Select(static member => member.Name).Except(remembered));
    }

    [Fact]
    public void All_that_a_character_has_reached_is_saved_but_the_percentage_is_worked_out_anew()
    {
        var character = PlayerData.Instance.CurrentCharacter;
        var progression = character.CharacterProgression;
        object[] states = [progression, progression.Anomaly, progression.Ondrel];
        var remembered = Remembered(states, () =>
        {
            SaveSystem.Instance.SaveCharacterProgression(character);
            // Gives each property the value it has in a new object. Without this the test would
            // pass even if loading did nothing. The types need a constructor without parameters
            // for it.
            foreach (var state in states)
            foreach (var member in Members(state))
                member.SetValue(state, member.GetValue(Activator.CreateInstance(state.GetType())));
            SaveSystem.Instance.LoadCharacterProgression(character);
        });
        var lost = states.SelectMany(Members).Select(static member => member.Name).Except(remembered);
        Assert.Equal([nameof(CharacterProgression.CharacterProgressionPercentage)], lost);
    }

    /// <summary>Changes every member, and names those that something leaves as changed.</summary>
    private static string[] Remembered(object[] states, Action something)
    {
        foreach (var state in states)
        foreach (var member in Members(state))
            member.SetValue(state, Another(member.PropertyType));
        // Read back from the objects instead of taken from Another, so that a setter which alters
        // its value is compared with what it really left.
        var changed = Values();
        something();
        // Name and value are compared as a pair: an int that was set to 2 and reads 0 afterwards
        // gives a different pair and drops out.
        return [.. changed.Intersect(Values()).Select(static member => member.Name)];

        (string Name, string Value)[] Values() =>
            [.. states.SelectMany(static state => Members(state).Select(member => (member.Name, Describe(member.GetValue(state)))))];

        // A list is described by its numbers, because its own ToString gives only the type and
        // would look the same whatever it holds.
        static string Describe(object? value) => value is List<int> list ? string.Join(' ', list) : $"{value}";
    }

    /// <summary>
    /// Takes in properties with a private setter as well, as SetMethod finds those too. Left out
    /// are inherited properties, those without a setter and those with an init setter, which is
    /// known by the IsExternalInit modifier on its return parameter.
    /// </summary>
    private static IEnumerable<PropertyInfo> Members(object state) =>
        state
            .GetType()
            .GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
            .Where(static member =>
                member.SetMethod is { } set && !set.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit))
            );

    /// <summary>A value that no new object has, and any member can have.</summary>
    private static object Another(Type type) =>
        type == typeof(int) ? 2
        : type == typeof(float) ? 2f
        : type == typeof(bool) ? true
        : type == typeof(string) ? "Foundry"
        : type == typeof(List<int>) ? new List<int> { 2 }
        : type == typeof(Character) ? CharactersList.Instance.GetCharacter("Duzuv")!
        : throw new NotSupportedException($"No other {type.Name} is known.");
}
