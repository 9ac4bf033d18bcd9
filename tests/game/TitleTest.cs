using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The title of a fresh profile, with its entries out and a mouse to click them.</summary>
public abstract class TitleTest : IDisposable
{
    private protected readonly World world = Game.NewWorld(1);
    private protected readonly Mouse mouse;
    private readonly IDisposable entered;

    protected TitleTest()
    {
        entered = world.Enter();
        mouse = new(world);
        OpenTitle();
    }

    public virtual void Dispose()
    {
        var failure = world.Log.FirstFailure;
        entered.Dispose();
        world.Dispose();
        Assert.Null(failure);
    }

    protected static void Speak(int language)
    {
        LanguagesIndexes.LanguageIndex = language;
        World.Current.Get<LocalizationSettings>().Select(language);
    }

    protected void OpenTitle()
    {
        world.Scenes.Load("MainMenu");
        world.Step(60);
        Assert.Equal("Click to begin", world.Scenes.FindFirst<PressStartText>()!.PressStarText.Text);
        Click("TitleButton");
    }

    /// <summary>The topmost screen's button of that name, or else any.</summary>
    protected SceneObject? Find(string name) =>
        world
            .Scenes.Active.Objects.OrderByDescending(static top => top == ScreenStack.Current.Top?.Object)
            .SelectMany(static top => top.AllBelow<Button>())
            .FirstOrDefault(found => found.Object.Name == name)
            ?.Object;

    protected void Click(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            Click(Find(name)!);
    }

    protected void Click(SceneObject thing)
    {
        mouse.MoveTo(Gestures.PlaceOf(thing));
        world.Step(2);
        mouse.Press();
        world.Step(2);
        mouse.Release();
        world.Step(2);
        mouse.Leave();
        world.Step(90);
    }

    /// <summary>The first key after the mouse only takes the lead.</summary>
    protected void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            world.Devices.Press(key);
            world.Step(2);
            world.Devices.Release(key);
            world.Step(20);
        }
    }
}
