namespace Ondrel.Engine;

/// <summary>
/// A sound on its way to the speaker. The game's thread starts it and may tell it to end; all else belongs to the
/// thread that mixes.
/// </summary>
internal sealed class Voice(Task<Recording> recording, SoundBus bus, float speed, float gain, bool loops, int firstFrame = 0)
{
    private const float QuickFade = .006f,
        SecondsToComeIn = .5f;

    private volatile bool isLooping = loops;
    private volatile float fade = -1;
    private double place = firstFrame;

    /// <summary>A voice that begins in the middle of its notes swells up.</summary>
    private float swell = firstFrame > 0 ? 0 : 1;
    private float level = 1;
    private bool isSecondLap;

    public SoundBus Bus => bus;

    /// <summary>Fades to silence in that time, however short without a click.</summary>
    public void Stop(float seconds) => fade = MathF.Max(seconds, QuickFade);

    public void LeaveLoop() => isLooping = false;

    public void ReadAhead()
    {
        if (recording.IsCompletedSuccessfully)
            recording.Result.ReadAhead(place);
    }

    /// <summary>Adds its next samples, left and right in turn. False once it has ended.</summary>
    public bool Mix(Span<float> into)
    {
        if (recording.IsFaulted)
            return false;
        if (!recording.IsCompleted)
            return fade < 0;
        var sound = recording.Result;
        var fall = fade < 0 ? 0 : 1 / (fade * Recording.Rate);
        for (var i = 0; i < into.Length; i += 2)
        {
            if (isLooping && place >= sound.LoopFrames)
            {
                place = place - sound.LoopFrames;
                isSecondLap = true;
            }
            var frame = (int)place;
            if (frame >= sound.Frames - 1 || level <= 0)
                return false;
            var (left, right) = sound.At(place);
            // The end of the lap before still rings.
            if (isSecondLap && frame + sound.LoopFrames < sound.Frames - 1)
            {
                var (lastLeft, lastRight) = sound.At(place + sound.LoopFrames);
                left = left + lastLeft;
                right = right + lastRight;
            }
            into[i] += left * level * swell * gain;
            into[i + 1] += right * level * swell * gain;
            place += speed;
            level -= fall;
            swell = MathF.Min(1, swell + 1 / (SecondsToComeIn * Recording.Rate));
        }
        return true;
    }
}
