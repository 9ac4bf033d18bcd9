namespace Ondrel.Scenes;

/// <summary>The list of a run's modifiers. Few runs have enough of them to need it, so it is built when it is first asked for.</summary>
public static class ModifiersScreen
{
    public static void OpenOn(MoreModifierLevelIconAndLevelPanelUpperHUD icon, OptionsCanvasBattle options)
    {
        ModifiersPanelBattleScene? panel = null;
        icon.Object.When(icon.OnClickMoreModifierLevelIcon, () =>
        {
            panel ??= Add(options);
            options.OpenPanel();
            panel.OnShowModifiersPanel();
        });
    }

    private static ModifiersPanelBattleScene Add(OptionsCanvasBattle options)
    {
        var screen = Screen.Over("Modifiers", Layers.DicePool).Veil(.95f);
        screen.Heading("Modifiers");
        var back = screen.BackButton(options.ClosePanel);
        screen.Prompts((InputConsts.Action.Cancel, "Back"));
        var panel = ModifierList.Add<ModifiersPanelBattleScene>(screen, isBattleScene: true);
        panel.FadeCanvasGroup = screen.Fade;
        back.OnClick.Add(panel.OnHideModifiersPanel);
        screen.BackAction = panel.OnEscapePress;
        return panel;
    }
}
