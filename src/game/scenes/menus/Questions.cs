namespace Ondrel.Scenes;

public static class Questions
{
    /// <summary>Asks whether to go on or to leave. The first answer, which Escape gives as well, goes on.</summary>
    public static FadeCanvasGroup AddQuestion(
        this SceneObject screen,
        string question,
        string first,
        Action stay,
        string second,
        Action leave
    )
    {
        var panel = screen.NewPanel(question, 0, 0, 720, 320);
        var text = panel.NewLabel(question, 0, 56, 600, 120, TextSizes.Button);
        text.Object.Localize();
        var fade = panel.MakeFading();
        var answer = panel.NewButton(first, -160, -80, isPrimary: true);
        answer.Object.Localize().Add<EscButtonListener>(static back => back.IsAnswer = true);
        answer.OnClick.Add(() =>
        {
            fade.Fade(toggle: false);
            stay();
        });
        panel.NewButton(second, 160, -80).Object.Localize().Get<Button>()!.OnClick.Add(leave);
        return fade;
    }
}
