/*
 * Checks how the scenery of special battles answers to what happens in them: a sanctuary that
 * fades from its corrupted to its purified picture, a lair whose boss falls, and lifts that work
 * beside the boss. Each test sets up the scene, raises the event or calls the handler itself, and
 * then looks at colours or clips. Where the change takes time, the world is stepped first.
 */
namespace Ondrel.Tests;

public sealed class EnemyEnvironmentTests : BattleTest
{
    public EnemyEnvironmentTests() => Managers.Add<LocalizationManager>();

    [Fact]
    public void The_sanctuary_comes_to_light_and_leaves_with_the_battle()
    {
        var sanctuary = new SceneObject("Sanctuary");
        var overgrown = sanctuary.NewChild("Overgrown");
        var clean = sanctuary.NewChild("Clean");
        clean.SetActive(false);
        var before = overgrown.Add<SpriteRenderer>();
        var after = clean.Add<SpriteRenderer>();
        var environment = sanctuary.Add<SanctuaryParasiteEnvironment>(it =>
        {
            it.CorruptedSpritesSceneObject = overgrown;
            it.PurifiedSpritesSceneObject = clean;
        });
        environment.OnSanctuaryParasitePurified();
        // The fade takes about 150 steps: after 75 both pictures are half there, and after 151 the
        // new one is full and the old object is switched off.
        World.Step(75);
        Assert.Equal((.5f, .5f), (MathF.Round(before.Color.A, 1), MathF.Round(after.Color.A, 1)));
        World.Step(76);
        Assert.Equal((1f, false), (after.Color.A, overgrown.IsActive));

        States.EndOfBattleState.OnStoreAllCorruptedAnimalsPurified.Raise();
        // The end of the battle destroys the whole object with both pictures, not just the
        // component.
        World.Step(17);
        Assert.True(sanctuary.IsDestroyed);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(200)]
    public void A_lair_answers_to_the_fall_of_its_boss_also_while_it_is_still_appearing(int stepsToFall)
    {
        var whale = World.Assets.Find<CorruptedAnimalData>("ReefWhale")!;
        UnitTemplates.CorruptedAnimal.Create().Enemy.Initialize(whale, startBattleInitialize: true);
        var lair = World.Scenes.FindFirst<LairEnvironment>()!;
        World.Step(stepsToFall);
        whale.UnitsMiscData!.OnReceiveFatalDamage.Raise();
        World.Step(152);
        // Inactive objects are included so that the list has the same three sprites whether or not
        // a faded one was switched off. An early fall at step 10 must end in the same picture as
        // one at step 200.
        Assert.Equal([1f, 0f, 1f], lair.Object.AllBelow<SpriteRenderer>(withInactive: true).Select(static sprite => sprite.Color.A));
    }

    [Theory]
    [InlineData(0, "left right")]
    [InlineData(1, "left")]
    [InlineData(-1, "right")]
    public void The_lift_on_the_free_side_works(int companionPlace, string working)
    {
        var left = NewLift();
        var right = NewLift();
        var skill = new Clip();
        var lifts = new SceneObject("Lifts").Add<CorruptedAssemblerElevators>(it =>
        {
            it.SkeletonAnimationsLeft = [left];
            it.SkeletonAnimationsRight = [right];
            it.Skill = skill;
            it.Idle = new();
        });
        var active = CurrentCorruptedAnimals.Instance.ActiveCorruptedAnimals;
        active.Add(NewEnemy("ReefWhale"));
        // The place is that of the companion beside the whale: 1 puts it to the right, -1 becomes
        // index 0 and pushes the whale to the right, and 0 means there is none. The lift on the
        // companion's side must not play the skill clip, so -1 leaves only "right".
        if (companionPlace != 0)
            active.Insert(Math.Max(0, companionPlace), NewEnemy("TideCrab"));
        lifts.OnSpawnSentinels();
        Assert.Equal(working, string.Join(' ', new[] { left.Clip == skill ? "left" : "", right.Clip == skill ? "right" : "" }).Trim());

        SceneObject NewEnemy(string name)
        {
            var enemy = UnitTemplates.CorruptedAnimal.Create();
            enemy.Enemy.Initialize(World.Assets.Find<CorruptedAnimalData>(name)!, startBattleInitialize: true);
            return enemy;
        }

        FigureRenderer NewLift() => new SceneObject("Lift").Add<FigureRenderer>();
    }
}
