/*
 * Keeps two dice apart, the one last clicked and the one now on the leaf, so that a hover can
 * replace the picture for a while and ShowLastDice can bring the clicked die back with the state
 * it was clicked with.
 */
namespace Ondrel;

/// <summary>The leaf beside the list of dice. It remembers the die that was clicked while it shows another.</summary>
public sealed class CompendiumDicePreview : MainMenuPreviewCanvas
{
    private Dice? currentClickedDice,
        currentPreviewDice;

    public CompendiumItemState CurrentCompendiumStateClickedDice { get; private set; }

    protected override bool KeepsSecrets => true;

    public void OnClickToShowDicePreview(Dice die, CompendiumItemState state)
    {
        if (die != currentPreviewDice)
            OnMouseOverToShowDicePreview(die, state);
        currentClickedDice = die;
        CurrentCompendiumStateClickedDice = state;
    }

    public void OnMouseOverToShowDicePreview(Dice die, CompendiumItemState state)
    {
        ShowDicePreview(die, state);
        currentPreviewDice = die;
    }

    public void ShowLastDice()
    {
        if (currentClickedDice is not null)
            OnClickToShowDicePreview(currentClickedDice, CurrentCompendiumStateClickedDice);
    }

    public override void HideDicePreview()
    {
        // Only the shown die is forgotten. With null here, a click on the same die draws it again.
        currentPreviewDice = null;
        base.HideDicePreview();
    }
}
