/*
 * Builds a clickable bowl that shows how many dice one pool holds. Wake makes the pictures, label,
 * hit area, hover text and button, and ties the label to the pool's change events. A click raises
 * an event on DiceChannels that carries the pool. DicePool must be set before Wake, which
 * subscribes to it.
 */
namespace Ondrel;

/// <summary>The bowl that stands for a bag of dice: it counts them, and a click lays them open.</summary>
public sealed class DiceBagDiscardButton : Component
{
    private const float Width = 180, Height = 170;

    public PlayerDiceInventoryData DicePool { get; set; } = null!;

    public void OpenDicePanel()
    {
        // A click on an empty pool raises nothing, so no empty panel is asked for.
        if (DicePool.GetDicesAmount() > 0) DiceChannels.Current.OnShowPoolCanvas.Raise(DicePool);
    }

    protected override void Wake()
    {
        Object.NewPicture("interface/bowl-back");
        Object.NewPicture("interface/bowl-front");
        var count = Object.NewLabel("0", 0, -8, 120, 60, 40);
        count.Style = FontStyle.Bold;
        Object.When(DicePool.OnDicePoolChange, text => count.Text = text).When(DicePool.OnDicePoolChangeNoShake, text => count.Text = text);
        Object.Add<HitArea>(area => area.Rect = new(-Width / 2, -Height / 2, Width, Height));
        // The text is chosen by comparing with the holder's discard pile; a pool other than that
        // one gets the draw bag's description.
        Object.Add<MouseOverButtons>(hover => hover.ButtonDescriptionData = World.Assets.Find<ButtonDescriptionData>(DicePool == PlayerDiceHolder.Instance.Discard ? "DiscardButton" : "DiceBagButton"));
        Object.When(Object.Add<Button>().OnClick, OpenDicePanel);
    }
}
