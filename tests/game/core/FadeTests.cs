/*
 * Checks fades and blinks of sprites, panels, lines and renderer blocks. Run already makes the
 * first step of a routine, so 29 further steps reach the thirtieth of sixty, the middle of a fade
 * of one second. Values are compared there and after the end; Watch instead follows a sprite
 * through a whole routine to find the extremes it passes.
 */
using System.Collections;

namespace Ondrel.Tests;

public sealed class FadeTests : GameTest
{
    private const float Second = 1;

    /// <summary>
    /// Begins below 0, rises to 2 in the middle and ends at .5, so it leaves the range of a fade on
    /// both sides and does not finish at 1.
    /// </summary>
    private static readonly Curve Overshooting = new(new(0, -1, 0, 0), new(.5f, 2, 0, 0), new(1, .5f, 0, 0));

    private readonly CanvasGroup panel;
    private readonly SpriteRenderer sprite;
    private readonly Actor actor;
    private int ends;

    public FadeTests()
    {
        panel = new SceneObject("Panel").Add<CanvasGroup>();
        sprite = new SceneObject("Sprite").Add<SpriteRenderer>(s => s.Material = new Material("Plain", "plain"));
        actor = Managers.Add<Actor>();
    }

    /// <summary>
    /// Fading from .3 to .7, the curve would reach -.1 and 1.1 if it were not held within the two
    /// ends. It stops at .3 + .4 * .5 = .5, as the curve says. The second fade has no curve and
    /// lands on .1; it has no end action either, so the count stays 1.
    /// </summary>
    [Fact]
    public void A_fade_ends_exactly_at_its_target_and_never_goes_beyond()
    {
        sprite.SetAlpha(.3f);
        var (lowest, highest) = Watch(sprite.FadeSprite(.7f, Second, Overshooting, () => ends++));
        Assert.Equal((.3f, .7f), (lowest, highest));
        Assert.Equal(.5f, sprite.Alpha, 1e-6f);
        Watch(sprite.FadeSprite(.1f, Second));
        Assert.Equal((.1f, 1), (sprite.Alpha, ends));
    }

    /// <summary>
    /// The end action is called once for each cycle, not once for the whole blink. With no cycles
    /// the sprite never leaves .2 and the action is not called.
    /// </summary>
    [Theory]
    [InlineData(3, .9f)]
    [InlineData(0, .2f)]
    public void A_blink_goes_out_and_back_every_time(int cycles, float highestSeen)
    {
        sprite.SetAlpha(.2f);
        var (lowest, highest) = Watch(sprite.BlinkSprite(.9f, Second, cycles, endAction: () => ends++));
        Assert.Equal((.2f, highestSeen, .2f, cycles), (lowest, highest, sprite.Alpha, ends));
    }

    /// <summary>
    /// Both routines are made first and the alphas changed before they run. The sprite still starts
    /// from 1, so its first step gives 59/60; the panel reads .5 when it starts and still shows
    /// that after the first step.
    /// </summary>
    [Fact]
    public void A_picture_fades_from_the_alpha_of_the_call_and_a_panel_from_that_of_its_first_step()
    {
        IEnumerator ofSprite = sprite.FadeSprite(0, Second);
        IEnumerator ofPanel = panel.FadeCanvasGroupRoutine(Second, 0, linearCurve: true);
        sprite.SetAlpha(.5f);
        panel.Alpha = .5f;
        actor.Run(ofSprite);
        actor.Run(ofPanel);
        Assert.Equal((59 / 60f, .5f), (sprite.Alpha, panel.Alpha), (a, b) =>
            Math.Abs(a.Item1 - b.Item1) < 1e-3 && Math.Abs(a.Item2 - b.Item2) < 1e-3
        );
    }

    /// <summary>
    /// Halfway in time the default is already at .75, since it is quick at first and slows towards
    /// its target; with the flag set it is at .5.
    /// </summary>
    [Theory]
    [InlineData(false, .75f)]
    [InlineData(true, .5f)]
    public void A_panel_slows_down_or_eases_both_ways(bool linear, float half)
    {
        panel.Alpha = 0;
        actor.Run(panel.FadeCanvasGroupRoutine(Second, 1, linear));
        World.Step(29);
        Assert.Equal(half, panel.Alpha, 1e-4f);
    }

    /// <summary>
    /// The flag is the state at the call, and the transition leads to the opposite one: a shown
    /// panel ends at alpha 0 without input. The second row lasts half a step, to prove that a
    /// duration shorter than one step arrives as well.
    /// </summary>
    [Theory]
    [InlineData(true, 60)]
    [InlineData(false, .5f)]
    public void A_transition_starts_as_it_says_and_always_arrives(bool shown, float steps)
    {
        panel.TransitionToggle(actor, shown, steps / 60);
        Assert.Equal(shown, panel.Interactable);
        World.Step(70);
        Assert.Equal((!shown, !shown, shown ? 0 : 1), (panel.Interactable, panel.BlocksPointer, panel.Alpha));
    }

    /// <summary>
    /// Each key goes from its own alpha to 0, so halfway 1, .5 and 0 have become .5, .25 and 0 and
    /// the shape of the gradient is kept.
    /// </summary>
    [Fact]
    public void A_line_fades_each_of_its_keys_from_where_it_is()
    {
        var line = new SceneObject("Line").Add<LineRenderer>(l => l.Gradient = new() { AlphaKeys = [(0, 1), (.5f, .5f), (1, 0)] });
        actor.Run(line.FadeLine(0, Second));
        World.Step(29);
        Assert.Equal([.5f, .25f, 0], line.Gradient.AlphaKeys.Select(key => MathF.Round(key.Alpha, 4)));
        World.Step(40);
        Assert.All(line.Gradient.AlphaKeys, key => Assert.Equal(0, key.Alpha));
    }

    /// <summary>
    /// The block starts at .4 and the material at .8. One blink peaks at 1 halfway and returns to
    /// .4; the material must still have .8, because others may draw with it.
    /// </summary>
    [Fact]
    public void A_renderer_s_own_values_start_from_its_block_and_leave_the_material_alone()
    {
        var block = new PropertyBlock();
        sprite.Material!.SetAlpha(.8f);
        sprite.SetAlpha(.4f, block);
        actor.Run(sprite.BlinkRenderer(block, 1, Second, 1));
        World.Step(29);
        Assert.Same(block, sprite.Block);
        Assert.Equal(1, block.Alpha, 1e-4f);
        World.Step(40);
        Assert.Equal((.4f, .8f), (block.Alpha, sprite.Material!.Alpha));
    }

    /// <summary>
    /// The child joins only through GetSpriteRenderers. The second Play follows in the same step,
    /// and the total of 2 means one completion for each sprite and none from the first Play. The
    /// delay of .5 s takes 30 of the 90 steps.
    /// </summary>
    [Fact]
    public void A_tween_animation_completes_once_for_every_sprite()
    {
        var animation = sprite.Object.Add<SpriteRendererTweenAnimation>(a =>
        {
            a.EndValue = .25f;
            a.Delay = .5f;
        });
        animation.OnCompleteAction.Add(() => ends++);
        animation.Play();
        new SceneObject("Other", sprite.Object).Add<SpriteRenderer>();
        animation.GetSpriteRenderers();
        animation.Play();
        World.Step(89);
        Assert.Equal(0, ends);
        World.Step();
        Assert.Equal((2, .25f, .25f), (ends, animation.Sprites[0].Alpha, animation.Sprites[1].Alpha));
    }

    /// <summary>The smallest and largest alpha of the sprite while a routine runs.</summary>
    private (float Lowest, float Highest) Watch(IEnumerator steps)
    {
        // Read before the routine starts, so that the starting alpha counts as seen. The step in
        // which the routine ends is not sampled; callers check the final alpha themselves.
        var lowest = sprite.Alpha;
        var highest = sprite.Alpha;
        for (var routine = actor.Run(steps); !routine.HasEnded; World.Step())
        {
            lowest = Math.Min(lowest, sprite.Alpha);
            highest = Math.Max(highest, sprite.Alpha);
        }
        return (lowest, highest);
    }
}
