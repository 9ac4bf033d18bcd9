/*
 * Adds a cell to the sheet for every visual effect that is not scenery and times each so that its
 * best moment falls on the sheet's time. Fill gives the cell a Player, which waits, creates the
 * effect and sets it swaying if it leaves a trail.
 */
using System.Collections;

namespace Ondrel.Look;

/// <summary>Every visual effect at its best moment.</summary>
internal static class EffectSheet
{
    private const float Width = 320,
        Height = 300,
        Scale = .7f,
        Seconds = 1.5f;

    public static void Fill(Sheet sheet, Words words)
    {
        sheet.Ground = "#6E9CBF";
        sheet.Seconds = Seconds;
        foreach (var effect in World.Current.Assets.All<VisualEffect>().Where(static effect => !effect.IsScenery))
            sheet.Add(effect.Name, Width, Height, place =>
            {
                place.Transform.LocalScale = new(Scale);
                // Effect is set in this callback because Play, begun by Start, reads it at once.
                place.Add<Player>(player => player.Effect = effect);
            });
    }

    private sealed class Player : Component
    {
        public VisualEffect Effect { get; set; } = null!;

        protected override void Start() => Run(Play());

        private IEnumerator Play()
        {
            // An effect whose best moment is .4 starts after 1.1 seconds and is .4 old at 1.5.
            // This holds for moments up to Seconds.
            yield return Wait.Seconds(Seconds - Effect.BestMoment);
            var playing = Effect.Template.Create(Object);
            // What is left behind needs a way to lie on.
            if (Effect.Flight is not null || Effect.Particles.Any(static recipe => recipe.IsLeftBehind))
                playing.Add<Swaying>(sway =>
                {
                    sway.Reach = new(1.6f, .8f);
                    sway.Seconds = 1.2f;
                });
        }
    }
}
