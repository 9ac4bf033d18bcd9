/*
 * Checks that classes and content entries are within a player's reach, and that what the content
 * names exists. Reach does the main work: it starts from things that are surely in play and
 * follows their properties through PartsOf until nothing new turns up. The tests then compare the
 * things it met, or their types, with everything that the assembly or the assets hold, and report
 * what is left over. Other tests look straight at the dice: their actions, the size of the reward
 * pools, and the families that levels open.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Ondrel.BattleActions;

namespace Ondrel.Tests;

/// <summary>Whatever the code can do and the content has, a player can come across.</summary>
public sealed class ContentHomesTests : WholeGameTest
{
    /// <summary>
    /// Only subclasses of these are asked for a home. A new family of content must be added here,
    /// or its classes go unchecked.
    /// </summary>
    private static readonly Type[] Families =
    [
        typeof(BattleAction),
        typeof(Effect),
        typeof(OmenData),
        typeof(ClearingReward),
        typeof(Reward),
        typeof(ShopItem),
        typeof(CustomEventSetup),
        typeof(EventAction),
        typeof(RunModifier),
    ];

    /// <summary>No rule calls these blessings.</summary>
    private static readonly Type[] Idle = [typeof(OnEnhanceOmenData), typeof(YellowBeamOmenData)];

    /// <summary>No content names these: the rules give each of them where a player has met the other.</summary>
    private static readonly Dictionary<Type, Type> Sequels = new()
    {
        [typeof(FrenzyEffect)] = typeof(FrenzyActiveEffect),
        [typeof(HurricaneNextTurnEffect)] = typeof(HurricaneActiveEffect),
        [typeof(BloodySolsticeNextTurnEffect)] = typeof(BloodySolsticeActiveEffect),
        [typeof(AmbushCustomEventSetup)] = typeof(AmbushEffect),
    };

    /// <summary>
    /// Dice that a player can be offered: not barred from rewards, and belonging to a character.
    /// </summary>
    private IEnumerable<PlayerDice> RewardDice =>
        world.Assets.All<PlayerDice>().Where(static die => die is { CantBePickedAsReward: false, Character: not null });

    [Fact]
    public void Every_class_has_a_home()
    {
        // The roots are what counts as in play from the outset. A thing that hangs on none of
        // them, such as an event that no location leads to, stays unmet and its class homeless.
        var met = Reach([
                .. RewardDice,
                .. world.Assets.All<Character>(),
                .. world.Assets.All<CompanionData>(),
                .. world.Assets.All<OmenData>(),
                .. world.Assets.All<ShopItem>(),
                .. world.Assets.All<DifficultyLevel>(),
                .. world.Assets.All<BattleCorruptedAnimals>(),
                .. world.Assets.All<StarAbility>(),
                .. world.Assets.All<Location>(),
                AssetsReference.Asset<ClearingReward>("TutorialVictories"),
                .. world.Assets.All<RunModifier>(),
            ])
            .Select(static thing => thing.GetType())
            .ToHashSet();
        // Adds the second type of each pair whose first was met: FrenzyEffect brings in
        // FrenzyActiveEffect. The brackets collect the additions first, because the set must not
        // change while it is being read. This is done once, so a sequel of a sequel would need a
        // pair whose key is met by other means.
        met.UnionWith([.. met.Where(Sequels.ContainsKey).Select(static type => Sequels[type])]);
        var homeless = typeof(BattleAction)
            .Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && Families.Any(type.IsSubclassOf))
            .Where(type => !met.Any(type.IsAssignableFrom))
            .Except(Idle)
            .Select(static type => type.Name)
            .Order();
        Expect.None(
            homeless.Select(static name =>
                $"No player comes across {name}: no entry has this type, or none that is in play leads there. "
                + "An event is in play once it stands in a row of content/event_rarities"
            )
        );
    }

    [Fact]
    public void Every_enemy_battle_and_event_has_its_place()
    {
        // Starts from the areas and not from all battles, unlike the search for classes: with
        // every battle as a root, one that is missing from the maps would count as met.
        var met = Reach([
            .. AreaEnumsList.Instance.AreaEnums,
            .. world.Assets.All<TutorialBattles>(),
            .. world.Assets.All<ShrineClearingReward>(),
        ]);
        // An enemy whose battle is on no map has its place as soon as the battle has.
        met.UnionWith(Reach(world.Assets.All<BattleCorruptedAnimals>().SelectMany(static battle => battle.CorruptedAnimals)));
        Expect.None([
            .. Missing<CorruptedAnimalData>("is in no battle: name it in an entry of content/battles"),
            .. Missing<BattleCorruptedAnimals>("is on no map: name it in a row of content/maps"),
            .. Missing<CustomEventSetup>("is on no map: name it in a row of content/event_rarities"),
        ]);

        // Compares the assets themselves, not their types: two battles of the same class each need
        // a place.
        IEnumerable<string> Missing<T>(string what)
            where T : DataAsset => world.Assets.All<T>().Where(asset => !met.Contains(asset)).Select(asset => $"{asset.Name} {what}");
    }

    [Fact]
    public void Every_old_name_of_an_action_leads_to_one_that_a_die_shows()
    {
        // A die's face can carry a second action, and both count as shown. OfType drops the empty
        // ones.
        var shown = world
            .Assets.All<Dice>()
            .SelectMany(static die => die.GetDiceFaces())
            .SelectMany(static face => new[] { face.BattleAction, face.SecondBattleAction })
            .OfType<BattleAction>()
            .ToHashSet();
        // A name that leads to no action at all is reported too, because null is not in the set.
        Expect.None(BattleActionsList.OldNames.Where(name => !shown.Contains(BattleActionsList.Instance.GetBattleAction(name)!)));
    }

    /// <summary>A name can fill a picture's blanks with something that nobody has drawn.</summary>
    [Fact]
    public void Every_picture_that_the_content_names_can_be_painted()
    {
        // Starts from all content, in play or not. The pictures of actions are added as roots of
        // their own, so they are painted whether or not Reach comes to them through a property.
        var named = Reach([
                .. world.Assets.All<DataAsset>(),
                .. world.Assets.All<BattleAction>().Select(static action => action.BattleActionSprite).OfType<Sprite>(),
            ])
            .OfType<Sprite>()
            .Select(static sprite => sprite.Name)
            .Distinct();
        // Several threads add to it at once, so it can't be a plain list. It keeps no useful
        // order, which is why the mistakes are sorted at the end.
        ConcurrentBag<string> mistakes = [];
        Parallel.ForEach(named, name =>
        {
            // Caught here so that one bad picture doesn't stop the loop, and a single run of the
            // test names all of them.
            try
            {
                Gallery.Shared.Picture(name).Paint(Gallery.Shared, .1f, out _, out _);
            }
            catch (Exception exception)
            {
                mistakes.Add($"{name}: {exception.Message}");
            }
        });
        Expect.None(mistakes.Order());
    }

    [Fact]
    public void Every_pool_is_full()
    {
        // A lookup answers an unknown key with an empty group, so a character with no dice of a
        // tier is reported with 0 instead of making the test throw.
        var pools = RewardDice.ToLookup(static die => (die.Character, die.DiceTier.Name));
        Expect.None(
            from character in world.Assets.All<Character>()
            from tier in new[]
            {
                (Name: "Safe", Least: 12),
                (Name: "Balanced", Least: 12),
                (Name: "Risky", Least: 12),
                (Name: "Epic", Least: 6),
            }
            let amount = pools[(character, tier.Name)].Count()
            where amount < tier.Least
            select $"{character.Name} has {amount} {tier.Name} dice in content/dice, and needs at least {tier.Least}"
        );
    }

    /// <summary>A level locks a family by its name without stars. A name that fits none locks nothing, and nobody notices.</summary>
    [Fact]
    public void Levels_open_families_that_exist_and_the_first_offers_hold_none_of_them()
    {
        foreach (var character in world.Assets.All<Character>().Where(static character => !character.CharacterEnum))
        {
            var own = RewardDice.Where(die => die.Character == character).ToArray();
            var progression = character.CharacterProgression;
            var locked = progression.CharacterLevelUnlockables.SelectMany(static level => level.DiceNames).ToArray();
            // Levels name families and not single dice, so the comparison uses GetModdedName: one
            // locked name closes every die that shares it.
            var strange = locked.Except(own.Select(static die => die.GetModdedName()));
            Expect.None(strange.Select(name => $"A level of {character} opens {name}, and no die of that character is called so"));
            // Locks are compared by family, but the first offers name single dice, so the full
            // names are kept here. An offer fails if its die is locked, belongs to another
            // character or doesn't exist.
            var open = own.Where(die => !locked.Contains(die.GetModdedName())).Select(static die => die.Name);
            Expect.None(progression.FirstChestPicksStrings.SelectMany(static offer => offer.FirstChestPickStrings).Except(open));
        }
    }

    /// <summary>Follows what the content gives. What only serves a text, such as the face that a tooltip shows, leads nowhere.</summary>
    private static HashSet<object> Reach(IEnumerable<object> roots)
    {
        // Things count as the same only if they are the same object, so an equal twin is still
        // followed.
        HashSet<object> met = new(ReferenceEqualityComparer.Instance);
        Stack<object> open = new(roots);
        while (open.TryPop(out var thing))
        {
            // Strings must be stopped here, or PartsOf would walk them letter by letter. Add
            // returns false for a thing met before, which ends circles such as two assets that
            // name each other.
            if (thing is string or ValueType or Tag or BaseBattleActionData || !met.Add(thing))
                continue;
            foreach (var part in PartsOf(thing).OfType<object>())
                open.Push(part);
        }
        return met;
    }

    /// <summary>
    /// A collection yields its items, and anything else the values of its public properties. Only
    /// settable ones that the game's own assembly declares are read, so the search keeps out of
    /// library types and computed values. A die can thus lead to its faces, from there to an
    /// action, and on to the effect it gives.
    /// </summary>
    private static IEnumerable PartsOf(object thing) =>
        thing as IEnumerable
        ?? thing
            .GetType()
            .GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(static property =>
                property.CanWrite
                && property.DeclaringType!.Assembly == typeof(BattleAction).Assembly
                && property.GetIndexParameters() is []
            )
            .Select(property => property.GetValue(thing));
}
