namespace Ondrel.Scenes;

/// <summary>The list of a run's modifiers. Few runs have enough of them to need it, so it is built when it is first asked for.</summary>
public static class ModifiersScreen
{
    public static void OpenOn(MoreModifierLevelIconAndLevelPanelUpperHUD icon)
    {
        ModifiersPanelBattleScene? panel = null;
        icon.Object.When(icon.OnClickMoreModifierLevelIcon, () =>
        {
            panel ??= Add();
            panel.OnShowModifiersPanel();
        });
    }

    private static ModifiersPanelBattleScene Add()
    {
        var screen = Screen.Over("Modifiers", Layers.DicePool).Veil(.95f);
        screen.Heading("Modifiers");
        ModifiersPanelBattleScene? panel = null;
        screen.BackButton(() => panel!.OnHideModifiersPanel());
        screen.Prompts((InputConsts.Action.Cancel, "Back"));
        panel = ModifierList.Add<ModifiersPanelBattleScene>(screen, isBattleScene: true);
        panel.FadeCanvasGroup = screen.Fade;
        screen.BackAction = panel.OnEscapePress;
        return panel;
    }
}
