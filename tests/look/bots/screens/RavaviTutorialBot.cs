/*
 * Goes on from the middle of the picture while the handler takes input, ahead of the screens on
 * layer 0.
 */
using System.Numerics;

namespace Ondrel.Look;

/// <summary>Clicks the lesson about soul heat away.</summary>
internal sealed class RavaviTutorialBot : ScreenBot
{
    public override int Layer => 1;

    public override bool IsUp => GameStateManager.InstanceOrNull?.RavaviTutorialHandler is { EnableInput: true };

    public override void Play() => Gestures.GoOn(static () => Vector2.Zero);
}
