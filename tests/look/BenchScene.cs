/*
 * Fills a scene with seven animated figures, eight dice, text and particles under a swaying
 * camera, as a steady load for measuring. NewWorld only registers the builders under their names
 * and loads neither scene itself. Build then creates everything once, and the components keep it
 * moving: the clips loop, the particles are renewed and each die is thrown again from its own
 * callback.
 */
using System.Numerics;
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>A full battle's worth of things to draw, all of them moving, for measuring.</summary>
internal static class BenchScene
{
    private const int Letters = 800, Particles = 200, Dice = 8;

    private static readonly string[] Cast = ["people/vevuvu", "people/ravavi", "people/zarove", "animals/scorpion", "animals/elephant", "bosses/condor", "bosses/bull"];

    public const string Name = "Bench";

    /// <summary>The game's world with this scene among its own.</summary>
    public static World NewWorld(int seed)
    {
        var world = Game.NewWorld(seed);
        world.Scenes.Register(Name, Build);
        world.Scenes.Register(DrawingScene.Name, DrawingScene.Build);
        return world;
    }

    private static void Build()
    {
        Managers.Add();
        new SceneObject("Camera").Add<Camera>().Object.Add<Swaying>(sway => (sway.Reach, sway.Seconds) = (new(.25f, .05f), 6));
        Battlefield.Add();
        // The 3 is the middle index of the seven names, so x runs from -7.8 to 7.8. Another name
        // in Cast needs another middle.
        foreach (var (index, name) in Cast.Index()) Figure(name, (index - 3) * 2.6f);
        DiceTable.Template.Create();
        new SceneObject("Thrower").Add<Thrower>(thrower => thrower.Dice = [.. Enumerable.Range(0, Dice).Select(_ => Die())]);
        Texts();
        // 100 particles a second, each living two seconds, keep about 200 in the air. The divisor
        // in Rate has to follow Seconds.
        new SceneObject("Sparks").Add<ParticleSystem>(sparks => sparks.Recipe = new()
        {
            Picture = Gallery.Shared.Find("title/glint"), StartsFull = true, Rate = Particles / 2f, Seconds = new(2, 2),
            Area = new(18, 9), Reach = new(.3f, 1), Sway = new(.3f, 1),
        });
    }

    private static void Figure(string name, float x)
    {
        var figure = new SceneObject(name);
        figure.Add<Canvas>(canvas => (canvas.SortingLayer, canvas.Space) = (SortingLayer.Stage, Space.Stage));
        figure.Transform.LocalPosition = new(x, -2, 0);
        figure.Add<FigureRenderer>(renderer => renderer.FigureName = name).Play(figure.World.Assets.Find<Clip>("Idle")!, isLooping: true);
    }

    private static DiceInstance Die()
    {
        var die = DiceTemplates.DiceInstance3D.Create().Get<DiceInstance>()!;
        die.Initialize(die.World.Assets.Find<PlayerDice>("MoonbeamDie")!, new(), null, DiceOwnerEnum.PLAYER, hideDiceFace: false);
        return die;
    }

    private static void Texts()
    {
        const string sentence = "Purify the crab before its claws close";
        var letters = sentence.Count(char.IsLetter);
        var screen = Widgets.NewScreen("Texts");
        // The sentence has 32 letters, so 25 labels reach the 800, in three columns and nine rows
        // from y 500 down to 180. Blanks don't count.
        for (var i = 0; i * letters < Letters; i++)
            screen.NewLabel(sentence, (i % 3 - 1) * 600, 500 - i / 3 * 40, 600, 40);
    }

    /// <summary>Throws each die again as soon as it has settled.</summary>
    private sealed class Thrower : Component
    {
        public DiceInstance[] Dice { get; set; } = [];

        protected override void Start()
        {
            // 3.5 is the middle of eight dice, which puts them from -4.375 to 4.375. It has to
            // follow the number of dice.
            foreach (var (index, die) in Dice.Index()) Throw(die, (index - 3.5f) * 1.25f);
        }

        private static void Throw(DiceInstance die, float x)
        {
            die.Transform.Position = new(x, -1, -2.5f);
            // The callback keeps x, so a die starts each throw from its own place. It is handed
            // over before the roll that it follows.
            die.SetupDiceToRoll(() => Throw(die, x));
            die.DiceRolling.RollDice();
        }
    }
}
