namespace Ondrel;

/// <summary>Movements and calls, each at its second of game time.</summary>
public class Timeline : Component
{
    private readonly List<Track> tracks = [];
    private float time;
    private bool isPlaying;

    /// <summary>The time stands still, though the timeline plays.</summary>
    protected virtual bool IsHeld => false;

    /// <param name="show">Takes how far the movement has come, from 0 to 1. Before its start it rests at 0.</param>
    public Timeline During(float start, float seconds, Action<float> show, Ease ease = Ease.InOutSine) =>
        Add(new(start, seconds, way => show(ease.Apply(way)), Call: null));

    public Timeline At(float start, Action call) => Add(new(start, Seconds: 0, Show: null, call));

    /// <summary>From the beginning.</summary>
    public void Play()
    {
        // Backwards, so that what is moved twice stands where its first movement begins.
        for (var i = tracks.Count - 1; i >= 0; i--)
        {
            tracks[i].IsOver = false;
            tracks[i].Show?.Invoke(0);
        }
        time = 0;
        isPlaying = true;
    }

    /// <summary>Shows the last moment at once. The calls that were still to come are never made.</summary>
    public void Finish()
    {
        isPlaying = false;
        foreach (var track in tracks)
            track.Show?.Invoke(1);
    }

    protected override void Step()
    {
        if (!isPlaying || IsHeld)
            return;
        time += World.Clock.Delta;
        for (var i = 0; i < tracks.Count && tracks[i].Start <= time && isPlaying; i++)
        {
            var track = tracks[i];
            if (track.IsOver)
                continue;
            track.IsOver = time >= track.Start + track.Seconds;
            track.Show?.Invoke(track.IsOver ? 1 : (time - track.Start) / track.Seconds);
            track.Call?.Invoke();
        }
    }

    private Timeline Add(Track track)
    {
        tracks.Insert(tracks.FindLastIndex(other => other.Start <= track.Start) + 1, track);
        return this;
    }

    private sealed record Track(float Start, float Seconds, Action<float>? Show, Action? Call)
    {
        public bool IsOver { get; set; }
    }
}
