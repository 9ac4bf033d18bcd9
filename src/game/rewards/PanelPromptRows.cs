namespace Ondrel;

/// <summary>Where a panel of a run has its prompts.</summary>
public static class PanelPromptRows
{
    extension(Screen screen)
    {
        /// <summary>Prompts that follow the focus through a panel of a run.</summary>
        /// <param name="x">The middle of the row.</param>
        /// <param name="turn">The button that turns the cards, for which the row speaks as well.</param>
        public DicePanelShopRewardsJoystickKeyboardGlyphPanel PanelPrompts(
            float x,
            float y = Frame.PromptsY,
            SwitchBetweenDiceCompanionButton? turn = null
        ) => screen.PromptRow<DicePanelShopRewardsJoystickKeyboardGlyphPanel>(x, y, row =>
            {
                if (turn is not null)
                    row.SpeakFor(turn);
            });
    }
}
