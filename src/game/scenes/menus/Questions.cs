namespace Ondrel.Scenes;

/// <summary>Small panels that ask before something is thrown away.</summary>
public static class Questions
{
    /// <summary>The first answer declines and closes the panel. Escape gives it as well.</summary>
    public static Screen Add(string question, string decline, string accept, Action accepted)
    {
        var screen = Screen.Over(question, Layers.Question);
        var panel = screen.Panel(width: 720);
        panel.Text(question, TextSizes.Button).Sized(height: 120);
        var answers = panel.Row(Gaps.Padding);
        screen.Back = answers.Button(decline, screen.Close, isPrimary: true);
        screen.IsQuestion = true;
        answers.Button(accept, accepted);
        screen.Prompts((InputConsts.Action.Select, "Select"));
        return screen;
    }

    public static Screen AddQuit() => Add("QuitQuestion", "Stay", "Quit", World.Current.AskToClose);
}
