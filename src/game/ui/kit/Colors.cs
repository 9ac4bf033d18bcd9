namespace Ondrel;

/// <summary>The colours of texts and plates, each with its meaning.</summary>
public static class Colors
{
    public static readonly Color Ink = Color.Hex("#2A1526");
    public static readonly Color Night = Color.Hex("#0B0F2C");
    public static readonly Color Ivory = Color.Hex("#FBF1D9");
    public static readonly Color GoldLight = Color.Hex("#FFE6A8");

    /// <summary>Purifying, and nothing else.</summary>
    public static readonly Color Pure = Color.Hex("#7FF0DA");

    /// <summary>Corruption, and nothing else.</summary>
    public static readonly Color BlightLight = Color.Hex("#FF7BEA");

    /// <summary>The same two on parchment.</summary>
    public static readonly Color PureDark = Color.Hex("#157575"),
        Blight = Color.Hex("#A8209A");

    /// <summary>What is held off.</summary>
    public static readonly Color Guard = Color.Hex("#8CC4FF");

    /// <summary>The names of effects and keywords within texts.</summary>
    public static readonly Color Boon = Color.Hex("#FFD877");

    /// <summary>What the player gives up for something.</summary>
    public static readonly Color Price = Color.Hex("#FF9A86");

    /// <summary>Explanations on night panels.</summary>
    public static readonly Color Soft = Color.Hex("#D5DDF5");

    /// <summary>What can't be used now.</summary>
    public static readonly Color Disabled = Color.Hex("#B9C1D6");

    /// <summary>The question marks in place of what the player hasn't met.</summary>
    public static readonly Color Unknown = Color.Hex("#9AA8D6");

    /// <summary>For a small number on a picture of its own colour.</summary>
    public static Color Paled(Color color) => Color.Lerp(color, Color.White, .7f);
}
