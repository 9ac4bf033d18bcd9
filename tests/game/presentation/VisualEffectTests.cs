/*
 * Follows visual effects from the moment they are asked for until they are back in the pool, and
 * checks that the player's settings can hold them back. Most tests add a VFXHandler first, since
 * it gives out the copies and knows whether effects are allowed. Time passes only through
 * World.Step, 60 steps to the second, so the counts of steps follow from the delays and lifetimes
 * in the recipes.
 */
using System.Numerics;

namespace Ondrel.Tests;

public sealed class VisualEffectTests : GameTest
{
    /// <summary>
    /// Shared by the tests as a plain effect that is soon over: its particles live .3 seconds, 18
    /// steps.
    /// </summary>
    private static readonly Template Burst = new VisualEffect
    {
        Name = "Burst",
        Particles =
        [
            new()
            {
                Picture = new("spark", new(10)),
                Burst = new(0, 5, 1, 0),
                Seconds = new(.3f, .3f),
            },
        ],
    }.Template;

    [Fact]
    public void Effects_come_from_a_pool_that_the_first_one_makes_unless_the_player_wants_none()
    {
        var handler = Managers.Add<VFXHandler>();
        var action = new BaseBattleActionData { VfxTemplate = Burst };
        action.SpawnVFX(Vector3.One);
        action.SpawnSecondVFX();
        // Just one, since the action has no template for a second effect.
        var burst = Assert.Single(World.Scenes.Active.Objects, static thing => thing.Name == "Burst");
        Assert.Equal(Vector3.One, burst.Transform.Position);
        World.Step(31);
        Assert.False(burst.IsActive);

        handler.SetVFXDisabled(true);
        action.SpawnVFX();
        Assert.Equal((false, false), (burst.IsActive, action.IsVFXEnabled()));
        // Asking for the copy directly works even with effects disabled. A delay of 0 means that
        // it doesn't go back by itself, so it is still active 60 steps later.
        Assert.Same(burst, action.GetVFX(storeDelay: 0));
        World.Step(60);
        Assert.True(burst.IsActive);
    }

    [Fact]
    public void Every_effect_comes_back_to_the_pool_only_once_its_last_particle_is_gone()
    {
        World.Assets.Load(GameContent.Assets);
        var handler = Managers.Add<VFXHandler>();
        List<SceneObject> played = [];
        foreach (var effect in World.Assets.All<VisualEffect>().Where(static effect => !effect.IsScenery))
        {
            // An effect with any recipe that ends after more than 60 seconds would outlast the
            // test. It gets no return of its own and is told to stop after 2 seconds instead.
            var isEndless = effect.Particles.Concat(effect.Behind).Any(static recipe => recipe.End > 60);
            var visual = handler.GetVFX(effect.Template, isEndless ? 0 : null);
            played.Add(visual);
            if (isEndless)
                Managers.Get<PoolHandler>()!.Invoke(2, visual.StopEmittingAndStore);
        }
        World.Step(60 * 10);
        Assert.All(played, static visual =>
        {
            Assert.False(visual.IsActive, visual.Name);
            // The copies are inactive by now, so their particle systems are found only if inactive
            // ones are included. One with particles left would show them at its next use.
            Assert.All(visual.AllBelow<ParticleSystem>(withInactive: true), spring => Assert.True(spring.Count == 0, visual.Name));
        });
    }

    [Fact]
    public void The_sparkle_on_something_new_fades_when_it_is_closed_and_is_whole_when_it_is_tried_again()
    {
        World.Assets.Load(GameContent.Assets);
        var handler = Managers.Add<VFXHandler>();
        var sparkle = UnlockableVFX.Add(Widgets.NewScreen("Card", Layers.Node));
        var group = sparkle.Object.Get<CanvasGroup>()!;
        sparkle.TryActivateUnlockableVFX();
        sparkle.OnDisableUnlockableVFXParticleEmissionController();
        World.Step(30);
        Assert.Equal(0, group.Alpha);
        sparkle.TryActivateUnlockableVFX();
        // No step lies between, so the full alpha is set at once and not faded in.
        Assert.Equal((true, 1), (sparkle.IsActive, group.Alpha));
        handler.SetVFXDisabled(true);
        sparkle.TryActivateUnlockableVFX();
        Assert.False(sparkle.IsActive);
    }

    [Fact]
    public void Answers_wait_for_what_the_player_has_allowed()
    {
        var thing = new SceneObject("Thunder");
        List<string> heard = [];
        var shake = thing.Add<EngineEventWithScreenshakeCheck>();
        shake.EngineEvent.Add(() => heard.Add("shake"));
        var flash = thing.Add<EngineEventWithVFXEnabledCheck>(static flash => flash.InvokeEngineEventOnStart = true);
        flash.EngineEvent.Add(() => heard.Add("flash"));
        // The flash is due at its start here, but without a VFXHandler it stays silent. Otherwise
        // "flash" would come first in the list.
        World.Step();
        shake.InvokeEngineEvent();
        shake.OnScreenShakeToggle(enabled: false);
        shake.InvokeEngineEvent();
        Managers.Add<VFXHandler>();
        flash.InvokeEngineEvent();
        VFXHandler.Instance.SetVFXDisabled(value: true);
        flash.InvokeEngineEvent();
        // Each is heard once: the shake before it was switched off, the flash between the
        // handler's arrival and its disabling.
        Assert.Equal(["shake", "flash"], heard);
    }

    [Fact]
    public void What_a_die_gives_takes_effect_once_it_has_flown_to_the_player()
    {
        Managers.Add<VFXHandler>();
        var player = new SceneObject("Player");
        player.Transform.Position = new(-6, 0, 0);
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(-.25f, 0, 0);
        ParticleRecipe stars = new() { Picture = new("star", new(10)), Rate = 60 },
            moons = stars with { Rate = 6 };
        var effect = new VisualEffect
        {
            Name = "Stars",
            Particles = [stars],
            Flight = new()
            {
                Delay = .1f,
                Seconds = .5f,
                DelayOnPlayer = .1f,
                OnPlayer = moons,
                Burst = Burst,
            },
        };
        var heard = 0;
        for (var use = 1; use <= 2; use++)
        {
            var flying = Pool.GetObject(effect.Template);
            flying.Get<DiceToPlayerToBurstVFX>()!.Initialize(new(4, -4, 0), player, spawnBurst: use == 2, () => heard++);
            var spring = flying.Get<ParticleEmissionController>()!.Particles[0];
            World.Step(30);
            // Half a second in, it still flies: it needs .1 + .5 seconds, 36 steps. The second use
            // must begin with the stars again, although the first ended with the moons.
            Assert.Equal((stars, use - 1), (spring.Recipe, heard));
            World.Step(16);
            // After 46 steps the .1 seconds on the player are over too, 42 in all. The place is
            // the player's measured from the camera: -6 - (-.25) = -5.75.
            Assert.Equal((moons, use, new Vector3(-5.75f, 0, 0)), (spring.Recipe, heard, flying.Transform.Position));
            // Only the second use asks for a burst.
            Assert.Equal(use == 2, World.Scenes.Active.Objects.Any(static thing => thing is { Name: "Burst", IsActive: true }));
            World.Step(130);
            Assert.False(flying.IsActive);
        }
    }
}
