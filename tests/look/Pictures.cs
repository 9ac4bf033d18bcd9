/*
 * Opens a scene or a prepared sample in a window, plays a semicolon-separated script of mouse, key
 * and wait steps, and saves screenshots. The public Take methods look up the sample and pass it to
 * the private one, which makes the world, window and optional bot, waits until all is drawn, plays
 * each step and saves the last picture. Game time advances only through Wait, which steps the bot
 * before the window; Settle draws without stepping. The pace field decides whether steps are drawn
 * and timed.
 */
using System.Globalization;

namespace Ondrel.Look;

/// <summary>Shows a scene in the real window, plays a script in it and saves what is on the screen.</summary>
internal sealed class Pictures(World world, GameWindow window, Bot? bot = null)
{
    /// <summary>
    /// Null until the scene has opened and settled, so that loading doesn't count among the
    /// measured frames.
    /// </summary>
    private Pace? pace;

    public static void List()
    {
        using var world = Workshop.NewWorld(1);
        foreach (var name in world.Scenes.Names.Concat(Sample.All.Select(static sample => sample.Name)).Concat(Sheet.Names))
            Console.WriteLine(name);
    }

    /// <summary>
    /// A sample goes before a scene of the same name; without a sample, the name must be one of the
    /// world's scenes.
    /// </summary>
    public static int Take(string scene, string file, Words words) =>
        Take(scene, Sample.All.FirstOrDefault(sample => sample.Name == scene), file, words);

    public static int Take(string kind, string thing, string file, Words words) => Take(thing, ThingSamples.Of(kind, thing), file, words);

    private static int Take(string scene, Sample? sample, string file, Words words)
    {
        if (words.Has("--pace"))
            Game.Rehearse();
        // One seed serves both the world and the bot's skill, so both repeat together.
        var seed = words.Number("--seed", 1);
        using var world = Workshop.NewWorld(seed);
        Workshop.Listen(world, words);
        if (sample is null && !world.Scenes.Names.Contains(scene))
            throw new FormatException($"There is no scene {scene}. Try ./look --list");
        if (words.Has("--language"))
            Workshop.Speak(world, words.Text("--language", ""));
        var (width, height) = words.Size();
        // Declared after the world, so the window is disposed first.
        using var window = Game.OpenWindow(world, width, height);
        if (!window.IsOpen)
            return 1;
        if (words.Has("--bot"))
            Profile.From(words).Save();
        var withPad = words.Has("--pad");
        var bot = words.Has("--bot")
            ? new Bot(
                world,
                Skill.Named(words.Text("--bot", ""), new(seed)),
                isHurried: true,
                character: Bots.Characters(words)[0],
                usesPad: withPad
            )
            {
                Profile = Profile.From(words),
            }
            : null;
        var pictures = new Pictures(world, window, bot);
        if (sample is not null)
            sample.Open(world, pictures.Wait, withPad);
        else
        {
            // This has to come before the scene is loaded, since it loads the main menu itself. A
            // sample is told of the pad through Open instead.
            if (withPad)
                pictures.PickUpPad();
            world.Scenes.Load(scene);
        }
        pictures.Wait(.05);
        pictures.Settle();
        // The thing is looked up only now, when the scene that holds it has been built and drawn.
        if (sample?.Pointed is { } pointed)
            pictures.PointAt(pointed());
        if (words.Has("--pace"))
            pictures.pace = new(window);
        // "wait 1; click 640,360;" gives two steps: spaces around a step are trimmed and the empty
        // one after the last semicolon is dropped.
        foreach (
            var step in words.Text("--do", "wait 1").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        )
            pictures.Play(step);
        pictures.Save(file);
        return 0;
    }

    /// <summary>One picture a battle, named after it, of those in which somebody's name or the battle's own holds the word.</summary>
    public static int TakeBattles(string folder, Words words)
    {
        Directory.CreateDirectory(folder);
        var word = words.Text("--of", "");
        // The names come as a finished list from a world that is already disposed; each picture
        // then gets a world and a window of its own.
        foreach (var name in BattlesWith(word))
        {
            // The battle is found by its name when the sample is shown, so nothing from the
            // disposed world is carried over.
            var sample = new Sample(name, new(), () => BattleSamples.Show(BattleCorruptedAnimalsList.Instance.GetEnemyPackage(name)!));
            // The first code other than 0, such as 1 for a window that didn't open, ends the whole
            // series.
            if (Take(name, sample, Path.Combine(folder, name + ".png"), words) is not 0 and var failure)
                return failure;
        }
        return 0;
    }

    private static List<string> BattlesWith(string word)
    {
        using var world = Workshop.NewWorld(1);
        using var _ = world.Enter();
        // The list is filled before the return disposes the world. A battle that several areas
        // share is named once.
        return
        [
            .. AreaEnumsList
                .Instance.AreaEnums.SelectMany(static area => area.GetAllBattleCorruptedAnimals())
                .Where(battle => battle.Name.Contains(word) || battle.CorruptedAnimals.Any(enemy => enemy.Name.Contains(word)))
                .Select(static battle => battle.Name)
                .Distinct(),
        ];
    }

    /// <summary>The menu is where a run is entered, and what it was entered with stays.</summary>
    private void PickUpPad()
    {
        world.Scenes.Load(GameScenesUtils.MAIN_MENU_NAME);
        Wait(.05);
        using var _ = world.Enter();
        InputManager.Instance.SetIsJoysickBeingUsed(value: true);
    }

    private void Play(string step)
    {
        var devices = world.Devices;
        // The number of words must fit as well: "move 10, 20" has three, matches no case and ends
        // as a FormatException, so a place is written without spaces.
        switch (step.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["wait", var seconds]:
                Wait(Number(seconds));
                break;
            case ["move", var place]:
                Move(place);
                break;
            case [("click" or "right-click") and var which, var place]:
                var button = which == "click" ? MouseButton.Left : MouseButton.Right;
                Move(place);
                // The wait between press and release lets the game step at least once with the
                // button down.
                devices.Press(button);
                Wait(.05);
                devices.Release(button);
                Wait(.05);
                break;
            case ["drag", var from, var to]:
                Move(from);
                devices.Press(MouseButton.Left);
                Wait(.05);
                Glide(from, to);
                devices.Release(MouseButton.Left);
                Wait(.05);
                break;
            // The button stays down over the following steps until a release, so a script can
            // move, wait or take a shot in the middle of a drag.
            case ["hold"]:
                devices.Press(MouseButton.Left);
                Wait(.05);
                break;
            case ["release"]:
                devices.Release(MouseButton.Left);
                Wait(.05);
                break;
            case ["scroll", var notches]:
                devices.Scroll(Number(notches));
                Wait(.05);
                break;
            // "key Space 1.5" holds the key for 1.5 seconds, "key Space" for .05. An unknown key
            // fails the condition and falls through to the exception.
            case ["key", var name, .. var held] when Enum.TryParse<Key>(name, ignoreCase: true, out var key):
                devices.Press(key);
                Wait(held is [var time] ? Number(time) : .05);
                devices.Release(key);
                Wait(.05);
                break;
            case ["size", var size]:
                Resize(size);
                break;
            case ["shot", var file]:
                Save(file);
                break;
            default:
                throw new FormatException($"'{step}' is no step");
        }
        // A step that plays no frames, such as size or shot, prints nothing, because Report
        // returns on an empty list.
        pace?.Report(step);
    }

    /// <summary>Everything is made anew once the size has been still.</summary>
    private void Resize(string size)
    {
        var (width, height) = Words.Size(size);
        window.Resize(width, height);
        // Drawing without stepping keeps the game's time still while at least .4 seconds of real
        // time pass.
        for (var picture = 0; picture < 40; picture++)
        {
            window.Show();
            Thread.Sleep(10);
        }
    }

    public void Wait(double seconds)
    {
        // At least one step is made, even for 0 seconds, so that input given just before is seen
        // by the game.
        for (var steps = Math.Max(1, (int)Math.Round(seconds * Clock.StepsPerSecond)); steps > 0; steps--)
        {
            bot?.Step();
            if (pace is null)
                StepUnseen();
            else
                pace.PlayFrame();
        }
    }

    private void StepUnseen()
    {
        window.Step();
        // The curtain opens only once everything has been drawn.
        if (world.Get<View>().IsLoading)
            Settle();
    }

    /// <summary>The curtain must have opened: it keeps the mouse off.</summary>
    private void PointAt(SceneObject thing)
    {
        Wait(1);
        new Mouse(world).MoveTo(Gestures.PlaceOf(thing));
        Wait(.05);
    }

    private void Move(string place)
    {
        var (x, y) = Place(place);
        world.Devices.MoveTo(x, y);
        Wait(.05);
    }

    private void Glide(string from, string to)
    {
        var (x, y) = Place(from);
        var (endX, endY) = Place(to);
        // The twelfth part lands exactly on the target. From x 100 to 220, the third is at 100 +
        // 120 * 3 / 12 = 130.
        for (var part = 1; part <= 12; part++)
        {
            world.Devices.MoveTo(x + (endX - x) * part / 12, y + (endY - y) * part / 12);
            Wait(.02);
        }
    }

    public void Save(string file)
    {
        Settle();
        window.Screenshot(file);
    }

    /// <summary>
    /// Pictures are painted in the background: time stands still until the last is there. Texts that have grown stay blurred for
    /// a few frames more.
    /// </summary>
    public void Settle()
    {
        // At least 8 frames are drawn and at most 400. After these, at least two seconds, it goes
        // on even if the window is still loading.
        for (var picture = 0; picture < 400 && (picture < 8 || window.IsLoading); picture++)
        {
            window.Show();
            Thread.Sleep(5);
        }
    }

    /// <summary>
    /// Scripts count y from the top, the devices from the bottom: "640,360" becomes 640 and 720.
    /// </summary>
    private static (float X, float Y) Place(string text) =>
        text.Split(',') is [var x, var y] ? (Number(x), 1080 - Number(y)) : throw new FormatException($"'{text}' is no place");

    /// <summary>
    /// The invariant culture reads "1.5" alike on every machine, whatever its language.
    /// </summary>
    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"'{text}' is no number");
}
