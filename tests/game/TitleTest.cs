using Ondrel.Look;

namespace Ondrel.Tests;

/// <summary>The title of a fresh profile, with its entries out and a mouse to click them.</summary>
public abstract class TitleTest : WholeGameTest
{
    private protected readonly Mouse mouse;

    protected TitleTest()
    {
        mouse = new(world);
        OpenTitle();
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
