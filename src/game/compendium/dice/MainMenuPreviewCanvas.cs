namespace Ondrel;

/// <summary>Shows one die at a time on a <see cref="DiceLeaf"/>, which is made when the first is shown.</summary>
public class MainMenuPreviewCanvas : Component
{
    private DiceLeaf? leaf;

    /// <summary>The leaf lies in the middle of this, or of the component's own object.</summary>
    public SceneObject? LeafPlace { get; set; }

    /// <summary>None while no die is shown.</summary>
    public DicePreview? CurrentPreview { get; private set; }

    /// <summary>The leaf doesn't name what the player hasn't discovered.</summary>
    protected virtual bool KeepsSecrets => false;

    public DicePreview? GetDicePreview() => CurrentPreview;

    public void ShowDicePreview(Dice die, CompendiumItemState state)
    {
        leaf ??= DiceLeaf.Template.Create(LeafPlace ?? Object).Get<DiceLeaf>()!;
        leaf.Compendium = KeepsSecrets;
        leaf.Object.SetActive(true);
        leaf.Populate(die, diceReward: true, state);
        CurrentPreview = leaf;
    }

    public virtual void HideDicePreview()
    {
        leaf?.StoreDice3DSpawned();
        leaf?.Object.SetActive(false);
        CurrentPreview = null;
    }
}
