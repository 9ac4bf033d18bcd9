namespace Ondrel;

/// <summary>A card about one die: its name and tier, the die itself, and its six faces side by side.</summary>
public sealed class DicePreview : Component
{
    public const float Width = 348,
        Height = 620;

    private const float FaceSize = 96;

    private DiceFaceInstance2D[] diceFaceInstance2Ds = [];
    private Label nameText = null!,
        tierText = null!;
    private TurningDie dice3D = null!;

    public Dice? Dice { get; private set; }

    public void Populate(Dice die, CompendiumItemState state)
    {
        Dice = die;
        nameText.Text = die.GetLocalizedName();
        tierText.Text = GetTierText(die);
        tierText.Color = die.DiceTier.DiceMesh.Light;
        foreach (var (view, face) in diceFaceInstance2Ds.Zip(die.GetDiceFaces()))
            view.Initialize(die, face, state);
        dice3D.Show(die, state);
    }

    /// <summary>A frame shows that a click will pick it.</summary>
    public void MakeChoosable(Action chosen)
    {
        var button = Object.Add<Button>();
        Object.When(button.OnClick, chosen);
        var frame = Object.NewPlate("interface/focus", new(-14, -14, -14, -14));
        frame.IsPointerTarget = false;
        frame.Object.Add<StateLook>(look =>
        {
            look.Normal = new(Color.White.WithAlpha(0));
            look.Hovered = new(Color.White);
        });
    }

    protected override void Wake()
    {
        Object.NewPlate("interface/panel-small", new(-8, -12, -8, -8));
        nameText = Object.NewLabel("", 0, 262, Width - 40, 44, TextSizes.Button);
        nameText.Style = FontStyle.Bold;
        nameText.Color = Colors.GoldLight;
        tierText = Object.NewLabel("", 0, 218, Width - 40, 32);
        dice3D = TurningDie.Add(Object, DiceTier.Starter, new(0, 76), 120);
        diceFaceInstance2Ds =
        [
            .. Enumerable
                .Range(0, 6)
                .Select(index =>
                    DiceFaceInstance2D.Add(Object, (index % 3 - 1) * (FaceSize + 8), index < 3 ? -100 : -100 - FaceSize - 12, FaceSize)
                ),
        ];
    }

    private static string GetTierText(Dice die) =>
        die.DiceTier.GetLocalizedDiceTier()
        + (die is PlayerDice { Character: { } owner } && die.DiceTier.Name != DiceTier.Hex ? " · " + owner.CharacterName : "");
}
