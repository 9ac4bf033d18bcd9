/*
 * Follows sounds through SFXHandler and the world's buses, by the number of instances a bus holds
 * and the state of each. An instance goes from starting to playing, then perhaps through a fade to
 * stopped, and needs steps of the world to move on. Only the title music test makes a world of its
 * own.
 */
using Ondrel.Look;

namespace Ondrel.Tests;

public sealed class SoundTests : GameTest
{
    private readonly SFXHandler sounds;
    /// <summary>
    /// Both loop, so neither leaves the bus by ending while a test counts. The bell's fade of .1
    /// seconds takes 6 steps.
    /// </summary>
    private readonly SoundEvent knock = new() { Name = "Knock", LoopBeats = 1 },
        bell =
            new()
            {
                Name = "Bell",
                LoopBeats = 1,
                FadeOutSeconds = .1f,
            };

    public SoundTests()
    {
        sounds = Managers.Add<SFXHandler>();
        World.Step();
    }

    private SoundBus Bus => World.Sounds.Bus("bus:/SFX");

    [Fact]
    public void The_same_sound_starts_at_most_twice_at_a_time()
    {
        PlayThrice();
        sounds.PlaySFX(bell);
        sounds.PlaySFX(null);
        // Two of the three knocks and the bell; null adds nothing.
        Assert.Equal(3, Bus.Count);
        World.Step();
        PlayThrice();
        Assert.Equal(5, Bus.Count);

        World.Step();
        World.Clock.TimeScale = 0;
        PlayThrice();
        World.Step(20);
        PlayThrice();
        // Two more came while the clock stood, then none: twenty steps without game time don't
        // make room for another.
        Assert.Equal(7, Bus.Count);

        void PlayThrice()
        {
            for (var i = 0; i < 3; i++)
                sounds.PlaySFX(knock);
        }
    }

    [Fact]
    public void A_slot_tells_whether_its_sound_plays_and_starts_it_anew_only_when_asked_to()
    {
        SoundInstance? slot = null;
        Assert.False(sounds.IsSFXPlaying(slot));
        sounds.StopSFX(slot);
        sounds.PlayLoopableSFX(ref slot, bell);
        var first = slot;
        // A sound asked for is only starting until the next step.
        Assert.False(sounds.IsSFXPlaying(slot));
        World.Step();
        Assert.True(sounds.IsSFXPlaying(slot));
        sounds.PlayLoopableSFX(ref slot, bell);
        Assert.Same(first, slot);

        sounds.PlayOneInstanceOnlySFX(ref slot, bell);
        Assert.Equal((SoundState.Stopping, SoundState.Starting), (first!.State, slot!.State));
        sounds.PlayOneInstanceOnlySFX(ref slot, bell);
        Assert.Equal(3, Bus.Count);
        World.Step(6);
        // The six steps of the fade have passed, and one of the three has left the bus.
        Assert.Equal(2, Bus.Count);
        sounds.StopAllSFX();
        // Stopping all skips the fade: the bus is empty without a step.
        Assert.Equal((0, SoundState.Stopped), (Bus.Count, slot!.State));
    }

    [Fact]
    public void A_sound_lasts_as_long_as_its_notes_and_not_a_moment_of_a_pause()
    {
        var wood = new Instrument { Partials = [new(1, 1, .5f)], Attack = 0 };
        var sound = new SoundEvent { Parts = [new() { Instrument = wood, Notes = ["C4:0.5 C4"] }], Room = 0 };
        var playing = World.Sounds.Play(sound);
        World.Step(30);
        sounds.SetSFXBusPaused(true);
        World.Step(100);
        sounds.SetSFXBusPaused(false);
        World.Step(29);
        // 30 + 29 = 59 steps were heard and the 100 paused ones don't count. The sixtieth
        // completes the second that the notes last.
        Assert.Equal(SoundState.Playing, playing.State);
        World.Step();
        Assert.Equal(SoundState.Stopped, playing.State);
    }

    [Fact]
    public void The_title_music_goes_on_from_scene_to_scene()
    {
        using var world = Workshop.NewWorld(1);
        var music = world.Sounds.Bus("bus:/Music");
        foreach (var scene in (string[])["MainMenu", "Widgets", "MainMenu"])
        {
            world.Scenes.Load(scene);
            world.Step(3);
            // One means that the music neither stopped nor started a second time beside itself.
            Assert.Equal(1, music.Count);
        }
    }
}
