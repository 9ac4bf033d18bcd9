using System.Globalization;

namespace Ondrel;

/// <summary>The run's star shards. The number runs to a new total, so that the player sees them come and go.</summary>
public sealed class StarShardsCounter : Component
{
    private const float SecondsToCountDown = .5f;

    /// <summary>As long as won shards take to fly here.</summary>
    private const float SecondsToCountUp = 1;

    private float? shown;

    public Label AmountText { get; set; } = null!;

    public void OnModifyGold(string total)
    {
        var amount = int.Parse(total, CultureInfo.InvariantCulture);
        World.Tweens.Kill(this);
        if (shown is null || shown == amount)
        {
            Show(amount);
            return;
        }
        Motions.Pop(Transform);
        var seconds = amount > shown ? SecondsToCountUp : SecondsToCountDown;
        World.Tweens.To(this, () => shown.Value, Show, amount, seconds).Eased(Ease.Linear).Realtime();
    }

    private void Show(float amount)
    {
        shown = amount;
        AmountText.Text = amount.ToString("0", CultureInfo.InvariantCulture);
    }
}
