namespace Ondrel;

/// <summary>A floor of the tower, on which the nodes of one level stand.</summary>
public class NodeRow : Component
{
    private static readonly string[] Units = ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"];

    public Label Numeral { get; set; } = null!;

    /// <summary>The windows fill the wall beside a row of few nodes.</summary>
    public SceneObject Windows { get; set; } = null!;

    /// <summary>The boss's floor has no number.</summary>
    public void ShowFloor(int levelIndex, bool isTop)
    {
        var (tens, units) = Math.DivRem(levelIndex + 1, 10);
        Numeral.Text = isTop ? "" : new string('X', tens) + Units[units];
    }
}
