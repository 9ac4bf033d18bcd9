/*
 * Plays a gain of star shards as a pooled animation that changes no gold itself. Show takes an
 * object furnished by Build from the pool, fills in the amount and the target, and runs Fly. Fly
 * steps through Pose, which works out the whole picture from the elapsed seconds alone, and then
 * stores the object again.
 */
using System.Collections;

namespace Ondrel;

/// <summary>Star shards that were won: their number shows in the middle of the picture, and a handful fly to the counter.</summary>
public sealed class StarShardsFlight : Component
{
    private const int Shards = 9;

    private const float Seconds = 1.05f,
        SecondsToSpread = .25f,
        SecondsBetweenShards = .045f,
        SecondsOfFlight = .4f,
        SecondsOfFade = .2f,
        Spread = 150;

    private static readonly Vector2 Middle = new(0, 90);

    private static readonly Template Template = new(nameof(StarShardsFlight), static thing => thing.Add<StarShardsFlight>().Build());

    private Image[] shards = [];
    private CanvasGroup sign = null!;
    private Label amountText = null!;
    private Vector2 counter;

    public static void Show(int amount)
    {
        // Nothing flies for a loss, for zero or while no counter is registered.
        if (amount <= 0 || PlayerData.Instance.StarShardsTransformReference.Value is not { } counter)
            return;
        var flight = PoolHandler.Instance.GetObject(Template).Get<StarShardsFlight>()!;
        flight.amountText.Text = $"+{amount}";
        // The first shard is moved onto the counter just to read that place in the shards' own
        // coordinates; Pose(0) then puts it back.
        flight.shards[0].Transform.Position = counter.Position;
        flight.counter = flight.shards[0].Rect.AnchoredPosition;
        flight.Run(flight.Fly());
    }

    private static float Share(float seconds, float of) => Math.Clamp(seconds / of, 0, 1);

    private IEnumerator Fly()
    {
        Pose(0);
        yield return RoutineUtility.CurveRoutine(Seconds, (time, _) => Pose(time * Seconds));
        PoolHandler.Instance.StoreObject(Object);
    }

    private void Pose(float seconds)
    {
        // OutBack overshoots before it settles, so sign and shards briefly swell past their full
        // size.
        var spread = Ease.OutBack.Apply(Share(seconds, SecondsToSpread));
        sign.Transform.LocalScale = new(float.Lerp(.5f, 1, spread));
        // Full after .1 seconds, and fading from .85 to 1.05.
        sign.Alpha = Share(Math.Min(2 * seconds, Seconds - seconds), SecondsOfFade);
        for (var i = 0; i < Shards; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Shards);
            var start = Middle + new Vector2(1.2f * cos, sin) * Spread * spread;
            // Each shard leaves .045 seconds after the one before: the last (i = 8) starts at .61
            // and lands at 1.01, just within Seconds. More shards or longer times must still fit.
            var way = Share(seconds - SecondsToSpread - i * SecondsBetweenShards, SecondsOfFlight);
            var shard = shards[i];
            shard.Enabled = way < 1;
            // Squaring makes the shard speed up: after half its time it has covered a quarter of
            // the way.
            shard.Rect.AnchoredPosition = Vector2.Lerp(start, counter, way * way);
            shard.Transform.LocalScale = new(spread * float.Lerp(1, .5f, way));
            shard.Transform.LocalAngles = new(0, 0, -25 * cos * (1 - way));
        }
    }

    private void Build()
    {
        var canvas = Widgets.NewScreen("Star shards", Layers.Banner, Object);
        var plate = canvas.NewRect("Amount", Middle.X, Middle.Y).Object;
        sign = plate.Add<CanvasGroup>(static group => group.BlocksPointer = false);
        var dusk = plate.NewPicture("particles/soft");
        dusk.Rect.SizeDelta = new(760, 640);
        dusk.Color = Colors.Night;
        amountText = plate.NewLabel("", 0, 0, 280, 120, 96).Bold().Gold().Inked();
        shards = [.. Enumerable.Range(0, Shards).Select(_ => canvas.NewPicture("icons/shard"))];
        foreach (var shard in shards)
            shard.Rect.SizeDelta = new(80);
    }
}
