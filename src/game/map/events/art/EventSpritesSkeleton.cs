/*
 * Plays the clips of an event's figure, found by name among the assets. Initialize sets the figure
 * and its place, then starts either one looping clip or a first clip followed by a loop; Loop and
 * PlayThenLoop can change that later. The sequence field holds the latest routine, and both
 * methods stop it before they start anything new.
 */
using System.Collections;

namespace Ondrel;

/// <summary>The figure in an event's picture. A clip that the content lacks is left out.</summary>
public sealed class EventSpritesSkeleton : Component
{
    private FigureRenderer figure = null!;
    private Routine? sequence;

    /// <summary>The ground in the window, from the window's middle.</summary>
    public static Vector2 DefaultEventSpritesPosition { get; } = new(0, -330);

    public static EventSpritesSkeleton Add(SceneObject picture)
    {
        var body = picture.NewRect("Figure", 0, 0).Object;
        body.Transform.LocalScale = new(Widgets.PixelsPerUnit);
        return body.Add<EventSpritesSkeleton>(skeleton =>
            skeleton.figure = body.Add<FigureRenderer>(static figure => figure.LooksRight = true)
        );
    }

    public void Initialize(ButtonCustomEventSetup setup)
    {
        figure.Freeze(setup.SkeletonDataAsset);
        ((RectTransform)Transform).AnchoredPosition = setup.CustomEventSpritesPosition ?? DefaultEventSpritesPosition;
        // Without a second name the starting clip itself loops.
        if (setup.AfterStartingAnimationAnimationName == "")
            Loop(setup.CustomStartingAnimationName);
        else
            PlayThenLoop(setup.CustomStartingAnimationName, setup.AfterStartingAnimationAnimationName);
    }

    public void Loop(string animationName)
    {
        // A sequence still waiting would otherwise start its second clip over the one asked for
        // here.
        sequence?.Stop();
        Play(animationName, isLooping: true);
    }

    /// <summary>Goes on while the page is hidden.</summary>
    public void PlayThenLoop(string first, string second)
    {
        sequence?.Stop();
        sequence = RoutineHost.Instance.Run(AfterStartingAnimationRoutine(first, second));
    }

    private IEnumerator AfterStartingAnimationRoutine(string first, string second)
    {
        // A first clip of 2 seconds holds the second back for 2 seconds; a missing one causes no
        // wait.
        if (Play(first, isLooping: false) is { } clip)
            yield return Wait.Seconds(clip.Seconds);
        Play(second, isLooping: true);
    }

    /// <summary>
    /// Returns null for a name that is not found, and leaves the figure as it was.
    /// </summary>
    private Clip? Play(string animationName, bool isLooping)
    {
        var clip = World.Assets.Find<Clip>(animationName);
        if (clip is not null)
            figure.Play(clip, isLooping);
        return clip;
    }
}
