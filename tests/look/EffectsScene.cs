/*
 * Lays out each visual effect in the game's assets on a grid, each with a label of its name. Build
 * gives each effect a scene object with a Player, which destroys and recreates the effect in a
 * loop.
 */
using System.Numerics;
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>All visual effects side by side. Each plays again and again, so timed that a second after the start all are at their best.</summary>
internal static class EffectsScene
{
    public const string Name = "effects";

    private const int Columns = 8;
    private const float Width = 2.35f, Height = 2.45f, Scale = .6f, BestAt = 1, Again = 2.5f;

    public static void Build()
    {
        BattleManagers.Add();
        Reef.Add();
        var names = Widgets.NewScreen("Names");
        foreach (var (index, effect) in World.Current.Assets.All<VisualEffect>().Index())
        {
            // Index 9 is column 1 of row 1: x is (1 - 3.5) * 2.35 = -5.875 and y is 4.2 - 2.45 =
            // 1.75. The division by 2f keeps the half that centers eight columns on zero.
            var place = new Vector3((index % Columns - (Columns - 1) / 2f) * Width, 4.2f - index / Columns * Height, 0);
            new SceneObject(effect.Name).Add<Player>(player => (player.Effect, player.Transform.Position, player.Transform.LocalScale) = (effect, place, new(Scale)));
            var name = names.NewLabel(effect.Name, place.X * 100, place.Y * 100 - 108, 232, 24, 20);
            (name.Color, name.Outline) = (Colors.Ivory, new(Colors.Ink, .2f));
        }
    }

    private sealed class Player : Component
    {
        private SceneObject? playing;

        public VisualEffect Effect { get; set; } = null!;

        protected override void Start() => Run(Play());

        private System.Collections.IEnumerator Play()
        {
            // An effect that is best at .4 seconds starts after .6, so that it peaks at 1 with the
            // others.
            yield return Wait.Seconds(BestAt - Effect.BestMoment);
            while (true)
            {
                playing?.Destroy();
                playing = Effect.Template.Create(Object);
                yield return Wait.Seconds(Again);
            }
        }
    }
}
