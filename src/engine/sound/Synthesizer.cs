/*
 * Renders a sound event into 16-bit samples, left and right in turn. Render reads the score,
 * loosens it if the sound has several takes, plays each note into a lane, adds the lanes to one
 * mix, sends that through a Room and hands it to Finish. Play builds a note from tones, filtered
 * noise and a voice, whose envelopes and pitch bends are worked out once per block of 32 frames.
 * Lanes are used again from batch to batch, so a batch must be mixed before the next one begins.
 */
using System.Numerics;

namespace Ondrel.Engine;

/// <summary>Plays a score on its instruments, in a room, as loud as was asked for.</summary>
internal static class Synthesizer
{
    /// <summary>Raised with every change that can be heard, so that kept recordings are made anew.</summary>
    public const int Version = 4;

    /// <summary>
    /// Block must be a multiple of Vector&lt;float&gt;.Count, since the inner loops step through a
    /// block by whole vectors.
    /// </summary>
    private const int Rate = Recording.Rate,
        Block = 32,
        LanesForMusic = 4;
    /// <summary>
    /// Quietest is a loss in natural logarithms: e^-6.9 is about .001, or 60 decibels down, which
    /// counts as the end of a ring or release.
    /// </summary>
    private const float MiddleC = 261.63f,
        Peak = .88f,
        Quietest = 6.9f;

    /// <summary>Nobody strikes twice alike: how far each tone, and each blow, of a take may stray from what is written.</summary>
    private const float FreeCents = 8,
        FreeDecibels = 2,
        FreeRing = .15f,
        FreeSeconds = .008f;

    /// <summary>How long a sound lasts until its last note and the room are silent.</summary>
    public static float Seconds(SoundEvent sound) => Seconds(sound, Score.Read(sound));

    /// <summary>
    /// The same sound and take give the same random choices, because the streams are seeded from
    /// the take and the place of the note in the score.
    /// </summary>
    public static short[] Render(SoundEvent sound, int take)
    {
        var isFree = sound.Takes > 1;
        var notes = Score.Read(sound);
        if (isFree)
            notes = Loosen(notes, new(take));
        // The length is measured on the loosened notes, since the last one may have moved back by
        // up to 8 milliseconds.
        var mix = new Stereo((int)(Seconds(sound, notes) * Rate));
        // Each lane must hold the longest note. The extra block leaves room for the tail, because
        // Stereo.Add drops a whole vector that would reach beyond the end.
        var longest = (int)(notes.Select(static note => Ringing(note)).DefaultIfEmpty().Max() * Rate) + Block;
        var lanes = Enumerable.Range(0, sound.LoopBeats > 0 ? LanesForMusic : 1).Select(_ => new Stereo(longest)).ToArray();
        // Notes of like length are played side by side, and mixed in a fixed order so that every rendering is the same.
        foreach (var batch in notes.Index().OrderBy(static note => Ringing(note.Item)).Chunk(lanes.Length))
        {
            Parallel.For(0, batch.Length, lane =>
            {
                var (index, note) = batch[lane];
                lanes[lane].Begin((int)(Ringing(note) * Rate) + Block);
                // The index is the note's place before sorting, so neither the order of batches
                // nor the threads change its seed. With 10 notes, note 3 has seed 3 in take 0 and
                // 23 in take 2.
                Play(note, new(index + take * notes.Count), isFree, lanes[lane]);
            });
            // The lanes are added on one thread after the parallel part, because they share the
            // mix and sums of floats depend on their order.
            foreach (var (lane, (_, note)) in batch.Index())
                mix.Add(lanes[lane], (int)(note.Start * Rate));
        }
        if (sound.Room > 0)
            new Room(sound.RoomSeconds).Fill(mix, sound.Room);
        return Finish(mix, sound);
    }

    /// <summary>What is struck together stays together.</summary>
    private static List<Note> Loosen(List<Note> notes, RandomStream chance)
    {
        // Each distinct start is moved once, so a chord keeps together across parts. A start of 0
        // stays, and none becomes negative, as it is later used as an index into the mix.
        var starts = notes
            .Select(static note => note.Start)
            .Distinct()
            .ToDictionary(static start => start, start => start == 0 ? 0 : MathF.Max(0, start + chance.Float(-FreeSeconds, FreeSeconds)));
        return [.. notes.Select(note => (note with { Start = starts[note.Start] }).Louder(Gain(chance, FreeDecibels)))];
    }

    /// <summary>
    /// With 2 decibels the factor lies between .79 and 1.26.
    /// </summary>
    private static float Gain(RandomStream chance, float decibels) => MathF.Pow(10, chance.Float(-decibels, decibels) / 20);

    /// <summary>
    /// Without notes the sound still lasts .1 seconds, so the mix is not empty.
    /// </summary>
    private static float Seconds(SoundEvent sound, List<Note> notes) =>
        notes.Select(static note => note.Start + Ringing(note)).DefaultIfEmpty(.1f).Max() + (sound.Room > 0 ? sound.RoomSeconds : 0);

    /// <summary>
    /// How long a note needs in its lane, from the attack to the end of its longest component. With
    /// an attack of .01 and a ring of 2 seconds, middle C takes 2.01 seconds; two octaves higher
    /// the ring is halved and it takes 1.01. Hisses have their own length, whatever the pitch.
    /// </summary>
    private static float Ringing(in Note note)
    {
        var played = note.Part.Instrument;
        var seconds = 0f;
        var shrink = RingScale(note);
        foreach (var partial in played.Partials)
            seconds = MathF.Max(seconds, partial.Ring * shrink);
        foreach (var noise in played.Noises)
            seconds = MathF.Max(seconds, noise.Ring * shrink);
        foreach (var hiss in played.Hisses)
            seconds = MathF.Max(seconds, hiss.Seconds);
        // A ring of 0 means that the component sounds as long as the note is held and then needs
        // the release. One such component makes the whole note held.
        var isHeld =
            played.Formants.Count > 0
            || played.Partials.Any(static partial => partial.Ring == 0)
            || played.Noises.Any(static noise => noise.Ring == 0)
            || played.Hisses.Any(static hiss => hiss.Seconds == 0);
        return played.Attack + (isHeld ? MathF.Max(seconds, note.Seconds + played.Release) : seconds);
    }

    /// <summary>High notes die sooner than low ones.</summary>
    private static float RingScale(in Note note) => MathF.Sqrt(MiddleC / note.Pitch);

    private static void Play(in Note note, RandomStream chance, bool isFree, Stereo into)
    {
        var played = note.Part.Instrument;
        var shrink = RingScale(note);
        var bends = Bends(note, into.Length);
        var pan = Math.Clamp(note.Part.Pan + chance.Float(-played.Width, played.Width), -1, 1);
        foreach (var partial in played.Partials)
        {
            var pitch = note.Pitch * partial.Ratio;
            // Above half the rate, 24000 hertz, a tone would fold back as a wrong lower one.
            // Stopping at 19200 leaves room for bends and chorus.
            if (pitch > Rate * .4f)
                continue;
            var (level, ring) = (partial.Level, partial.Ring);
            if (isFree)
            {
                pitch *= MathF.Pow(2, chance.Float(-FreeCents, FreeCents) / 1200);
                level *= Gain(chance, FreeDecibels);
                // A ring of 0 stays 0 here, so a held partial remains held.
                ring *= 1 + chance.Float(-FreeRing, FreeRing);
            }
            // The envelope wants the distance above the note in octaves: a ratio of 4 gives 2, and
            // ratios below 1 count as 0.
            var shape = new Envelope(note, ring * shrink, MathF.Max(0, MathF.Log2(partial.Ratio)));
            // With chorus, a partial becomes two weaker tones, one tuned down and moved left, the
            // other tuned up and moved right. Each has a random phase, so they beat slowly against
            // each other.
            if (played.Chorus == 0)
                PlayTone(bends, shape, pitch, level, pan, chance.Float(0, 1), into);
            else
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    PlayTone(
                        bends,
                        shape,
                        pitch * MathF.Pow(2, side * played.Chorus / 1200),
                        level * .6f,
                        Math.Clamp(pan + side * .5f, -1, 1),
                        chance.Float(0, 1),
                        into
                    );
        }
        foreach (var noise in played.Noises)
            PlayNoise(
                bends,
                new Envelope(note, noise.Ring * shrink, octaves: 0),
                note.Pitch * noise.Ratio,
                noise.Octaves,
                noise.Level,
                pan,
                chance,
                into
            );
        foreach (var hiss in played.Hisses)
            PlayNoise(bends, new Envelope(note, hiss.Seconds, octaves: 0), hiss.Hertz, hiss.Octaves, hiss.Level, pan, chance, into);
        if (played.Formants.Count > 0)
            PlayVoice(note, bends, pan, chance, into);
    }

    /// <summary>
    /// Adds one sine tone. The phase is counted in turns, from 0 to 1, and carried from block to
    /// block so that a change of pitch makes no click.
    /// </summary>
    private static void PlayTone(float[] bends, Envelope shape, float pitch, float level, float pan, float phase, Stereo into)
    {
        var (left, right) = Sides(pan, level);
        var steps = Vector<float>.Indices;
        var to = shape.At(0);
        for (var start = 0; start < into.Length; start += Block)
        {
            var from = to;
            to = shape.At(start + Block);
            // The envelope is also 0 at the very start, before the attack, hence the check of
            // start. Later two zeros mean that the tone has died away.
            if (from == 0 && to == 0 && start > 0)
                break;
            var turn = pitch * bends[start / Block] / Rate;
            // Sine and cosine are computed once a block and then rotated by a fixed angle for each
            // further vector. Starting afresh from the phase keeps rounding errors from growing
            // beyond a block.
            var (sine, cosine) = Vector.SinCos((new Vector<float>(phase) + steps * turn) * MathF.Tau);
            var (turnSine, turnCosine) = MathF.SinCos(Vector<float>.Count * turn * MathF.Tau);
            var rise = (to - from) / Block;
            var loud = new Vector<float>(from) + steps * rise;
            for (var i = 0; i < Block; i += Vector<float>.Count)
            {
                var wave = sine * loud;
                into.Add(start + i, wave * left, wave * right);
                (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
                loud += new Vector<float>(Vector<float>.Count * rise);
            }
            // Dropping whole turns keeps the phase small, where a float is precise. At 480 hertz a
            // block adds .32 turns.
            phase = (phase + Block * turn) % 1;
        }
    }

    /// <summary>
    /// Sends white noise through two equal bands in a row, which cuts off more steeply than one.
    /// The bands keep their state between blocks; only their tuning follows the bends.
    /// </summary>
    private static void PlayNoise(
        float[] bends,
        Envelope shape,
        float middle,
        float octaves,
        float level,
        float pan,
        RandomStream chance,
        Stereo into
    )
    {
        var (left, right) = Sides(pan, level);
        var sharpness = Band.Sharpness(octaves);
        Band first = default,
            second = default;
        Span<float> wave = stackalloc float[Block];
        var to = shape.At(0);
        for (var start = 0; start < into.Length; start += Block)
        {
            var from = to;
            to = shape.At(start + Block);
            if (from == 0 && to == 0 && start > 0)
                break;
            // The tangent in Band.Tune runs to infinity at half the rate, so the pitch is held at
            // 21600 hertz or less.
            var pitch = MathF.Min(middle * bends[start / Block], Rate * .45f);
            // A narrow or low band lets less of the noise through, and this evens it out. With one
            // octave of width, 480 hertz is raised 11.9 times and 1920 hertz half as much.
            var even = MathF.Sqrt(Rate * sharpness / pitch);
            first.Tune(pitch, sharpness);
            second.Tune(pitch, sharpness);
            for (var i = 0; i < Block; i++)
                wave[i] = second.Pass(first.Pass(chance.Float(-1, 1))) * even * (from + (to - from) * i / Block);
            Add(wave, start, left, right, into);
        }
    }

    /// <summary>
    /// The wave must hold a full block, as whole vectors are read from it up to Block.
    /// </summary>
    private static void Add(ReadOnlySpan<float> wave, int start, float left, float right, Stereo into)
    {
        for (var i = 0; i < Block; i += Vector<float>.Count)
        {
            var part = new Vector<float>(wave[i..]);
            into.Add(start + i, part * left, part * right);
        }
    }

    /// <summary>A buzz and breath, through a throat whose resonances move from one vowel to the next.</summary>
    private static void PlayVoice(in Note note, float[] bends, float pan, RandomStream chance, Stereo into)
    {
        var played = note.Part.Instrument;
        var formants = played.Formants;
        var (left, right) = Sides(pan, level: 1);
        // A ring of 0 makes the voice a held sound: it follows the note from its strength to its
        // end strength and then releases.
        var shape = new Envelope(note, ring: 0, octaves: 0);
        var buzz = new Buzz(played, chance);
        Span<Band> bands = stackalloc Band[formants.Count];
        Span<float> wave = stackalloc float[Block];
        var to = shape.At(0);
        for (var start = 0; start < into.Length; start += Block)
        {
            var from = to;
            to = shape.At(start + Block);
            if (from == 0 && to == 0 && start > 0)
                break;
            var turn = note.Pitch * bends[start / Block] / Rate;
            // The way from vowel to vowel ends with the written length, so the release keeps the
            // last vowel.
            var way = MathF.Min(start / (note.Seconds * Rate), 1);
            // The resonance moves by equal ratios, as pitch is heard: from 400 to 1600 hertz it is
            // at 800 halfway.
            for (var i = 0; i < bands.Length; i++)
                bands[i].Tune(formants[i].From * MathF.Pow(formants[i].To / formants[i].From, way), Band.Sharpness(formants[i].Octaves));
            for (var i = 0; i < Block; i++)
            {
                var air = buzz.Next(turn);
                var voice = 0f;
                // The bands stand side by side: each gets the same air, and their outputs are
                // summed by level.
                for (var j = 0; j < bands.Length; j++)
                    voice += bands[j].Pass(air) * formants[j].Level;
                wave[i] = voice * (from + (to - from) * i / Block);
            }
            Add(wave, start, left, right, into);
        }
    }

    /// <summary>The pitch against the note's own, block by block: it slides in, then trembles when held.</summary>
    private static float[] Bends(in Note note, int length)
    {
        var played = note.Part.Instrument;
        // The one entry more covers a last block that is cut short: a length of 100 starts blocks
        // at 0, 32, 64 and 96.
        var bends = new float[length / Block + 1];
        for (var i = 0; i < bends.Length; i++)
        {
            var time = (float)i * Block / Rate;
            // Vibrato is in hundredths of a semitone. It sets in after .4 seconds, is full at 1.4
            // and swings five times a second.
            var tremble = played.Vibrato / 100 * Math.Clamp(time - .4f, 0, 1) * MathF.Sin(time * MathF.Tau * 5);
            // The slide is in semitones and has shrunk to a twentieth after SlideSeconds. A slide
            // of -2 starts at .89 of the pitch.
            bends[i] = MathF.Pow(2, (played.Slide * MathF.Exp(-3 * time / played.SlideSeconds) + tremble) / 12);
        }
        return bends;
    }

    private static (float Left, float Right) Sides(float pan, float level)
    {
        // Sine and cosine keep the power equal wherever the sound stands: the middle gives .71 to
        // both sides, and -1 gives everything to the left.
        var (right, left) = MathF.SinCos((pan + 1) * MathF.PI / 4);
        return (left * level, right * level);
    }

    /// <summary>Takes out what can't be heard, lifts the treble, sets the loudness, fades the end and rounds to 16 bits.</summary>
    private static short[] Finish(Stereo mix, SoundEvent sound)
    {
        mix.RemoveOffset();
        mix.Brighten();
        // The fade takes 50 milliseconds, or a quarter of a shorter sound. It counts from the last
        // frame, which becomes 0.
        var fadeOut = Math.Min(mix.Length / 4, Rate / 20);
        for (var i = 0; i < fadeOut; i++)
            mix.Scale(mix.Length - 1 - i, (float)i / fadeOut);
        // Loudness comes after the filters and the fade, which would change it. It also holds
        // peaks to .88, so the rounding below can't overflow a short.
        SetLoudness(mix, sound.Loudness);
        var samples = new short[mix.Length * 2];
        for (var i = 0; i < mix.Length; i++)
        {
            samples[i * 2] = (short)MathF.Round(mix.Left[i] * short.MaxValue);
            samples[i * 2 + 1] = (short)MathF.Round(mix.Right[i] * short.MaxValue);
        }
        return samples;
    }

    /// <summary>What is sharper than its loudness allows has its peaks bent. That takes a little loudness, so it is set again.</summary>
    private static void SetLoudness(Stereo mix, float loudness)
    {
        const float near = .05f;
        const int mostRounds = 10;
        // The huge first value lets the loop begin. Each round measures what is missing and
        // amplifies by it: 6 decibels too quiet means a factor of 2. Ten rounds are the limit for
        // a sound whose bent peaks keep it from its loudness.
        var missing = float.MaxValue;
        for (var round = 0; round < mostRounds && MathF.Abs(missing) > near; round++)
        {
            missing = loudness - Loudness.Measure(mix);
            mix.Amplify(MathF.Pow(10, missing / 20), Peak / 2, Peak);
        }
    }

    /// <summary>How loud one tone of a note is at a moment. It lies some octaves above the note.</summary>
    private readonly struct Envelope(in Note note, float ring, float octaves)
    {
        /// <summary>
        /// Higher tones rise more slowly with Bloom: an attack of .02 and a Bloom of .5 give .04
        /// two octaves up.
        /// </summary>
        private readonly float attack = note.Part.Instrument.Attack * (1 + note.Part.Instrument.Bloom * octaves);
        private readonly float fall = ring > 0 ? Quietest / ring : 0;
        /// <summary>
        /// For a struck tone the end is never reached, so its release takes nothing away; a held
        /// one has no fall and loses only from here on.
        /// </summary>
        private readonly float end = ring > 0 ? float.MaxValue : note.Seconds;
        private readonly float release = Quietest / note.Part.Instrument.Release;
        /// <summary>
        /// Levels are logarithms, so At can add growth and subtract losses before one exponential.
        /// Strength 1 gives 0 for each tone. At strength .5 the fundamental keeps .5, while a tone
        /// one octave up with a Touch of .5 is squared to .25.
        /// </summary>
        private readonly float level = Level(note, note.Strength, octaves);

        /// <summary>What a held note gains each second; one that was struck can only fade.</summary>
        private readonly float growth =
            ring > 0 ? 0 : (Level(note, note.EndStrength, octaves) - Level(note, note.Strength, octaves)) / MathF.Max(note.Seconds, .01f);

        /// <summary>
        /// The rise is a smooth S-curve, and growth stops at the end of the note. Beyond a loss of
        /// 7.4, about 64 decibels, the result is exactly 0, which the playing loops need to stop
        /// early.
        /// </summary>
        public float At(int frame)
        {
            var time = (float)frame / Rate;
            var rise = Math.Clamp(time / attack, 0, 1);
            var lost = fall * MathF.Max(0, time - attack) + release * MathF.Max(0, time - end);
            return lost > Quietest + .5f ? 0 : rise * rise * (3 - 2 * rise) * MathF.Exp(level + growth * MathF.Min(time, end) - lost);
        }

        /// <summary>A logarithm. Played softly, a thing sounds duller as well: its higher tones lose more.</summary>
        private static float Level(in Note note, float strength, float octaves) =>
            MathF.Log(MathF.Max(strength, .0001f)) * (octaves > 0 ? 1.5f + octaves * note.Part.Instrument.Touch : 1);
    }

    /// <summary>Lets the neighbourhood of one pitch through.</summary>
    private struct Band
    {
        /// <summary>
        /// The first four are set by Tune. The last two are the filter's memory, so a Band has to
        /// be used in place: passing samples through a copy would leave the memory behind.
        /// </summary>
        private float a,
            b,
            c,
            width,
            first,
            second;

        /// <summary>
        /// Centre frequency divided by bandwidth: one octave gives 1.41, two give .67. The octaves
        /// must be above 0, or the divisor vanishes.
        /// </summary>
        public static float Sharpness(float octaves)
        {
            var width = MathF.Pow(2, octaves);
            return MathF.Sqrt(width) / (width - 1);
        }

        /// <summary>
        /// Leaves the filter's memory alone, so a band can be retuned in the middle of a sound
        /// without a break. The pitch must lie below half the rate.
        /// </summary>
        public void Tune(float pitch, float sharpness)
        {
            var g = MathF.Tan(MathF.PI * pitch / Rate);
            width = 1 / sharpness;
            a = 1 / (1 + g * (g + width));
            b = g * a;
            c = g * b;
        }

        /// <summary>
        /// Band and low are both worked out from the old memory before either value is replaced.
        /// The width scales the result so that the tuned pitch passes at its own strength, however
        /// narrow the band.
        /// </summary>
        public float Pass(float sample)
        {
            var rest = sample - second;
            var band = a * first + b * rest;
            var low = second + b * first + c * rest;
            first = 2 * band - first;
            second = 2 * low - second;
            return band * width;
        }
    }
}
