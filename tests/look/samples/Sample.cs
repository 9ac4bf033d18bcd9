using System.Reflection;
using Ondrel.Scenes;

namespace Ondrel.Look;

/// <summary>
/// Marks a static method that puts a screen up with sample data. <c>./look</c> shows the screen by the method's name, and the
/// tests open it in every language.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SampleAttribute : Attribute
{
    /// <summary>The scene in which the method is called. Without one, the method gets an empty scene with the usual managers.</summary>
    public string? In { get; init; }

    /// <summary>The run's scene opens on its map, as it does for a player. Else it goes straight into the first battle.</summary>
    public bool WithMap { get; init; }

    /// <summary>The game finds the mods that the page on mods describes.</summary>
    public bool WithMods { get; init; }

    /// <summary>Seconds for which the scene runs before that.</summary>
    public double After { get; init; } = 1;
}

/// <summary>A screen that can be looked at without playing up to it.</summary>
internal sealed record Sample(string Name, SampleAttribute Setting, Action Show)
{
    public static IReadOnlyList<Sample> All { get; } =
    [
        .. typeof(Sample)
            .Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(static method => method.IsDefined(typeof(SampleAttribute)))
            .Select(static method => new Sample(
                method.Name,
                method.GetCustomAttribute<SampleAttribute>()!,
                method.CreateDelegate<Action>()
            ))
            .OrderBy(static sample => sample.Name, StringComparer.Ordinal),
    ];

    /// <summary>What the mouse points at as soon as the screen can be seen.</summary>
    public Func<SceneObject>? Pointed { get; init; }

    /// <summary>For a world that nobody watches: its time passes as fast as it can.</summary>
    public static void Open(World world, string name, bool withPad = false) =>
        All.Single(sample => sample.Name == name).Open(world, seconds => world.Step((int)(seconds * Clock.StepsPerSecond)), withPad);

    /// <param name="wait">Lets that many seconds of the world pass.</param>
    /// <param name="withPad">The run was entered with keys or a pad.</param>
    public void Open(World world, Action<double> wait, bool withPad = false)
    {
        using var _ = world.Enter();
        if (Setting.WithMods)
        {
            world.Get<ModFolder>().FollowPage();
            world.Storage.Folder = world.Get<ModFolder>().Path;
        }
        SaveSystem.Instance.PlayedTutorial.Save(value: true);
        if (Setting.In is null)
            world.Scenes.Register(Name, BuildEmptyScene);
        if (Setting is { In: GameScenesUtils.BATTLE_SCENE_NAME, WithMap: false })
            Gauntlet.Load(world);
        else
            world.Scenes.Load(Setting.In ?? Name);
        wait(Setting.After);
        if (withPad)
            InputManager.InstanceOrNull?.ChangeToKeyboardOrJoystick();
        else
            InputManager.InstanceOrNull?.SetIsJoysickBeingUsed(value: false);
        Show();
    }

    private static void BuildEmptyScene()
    {
        Managers.Add();
        Widgets.AddFocusFrame();
    }
}
