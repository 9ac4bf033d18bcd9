namespace Ondrel.Engine;

/// <summary>What a throat makes its voice of: folds that never swing quite evenly, and the air that passes them.</summary>
internal struct Buzz(Instrument played, RandomStream chance)
{
    private float phase = chance.Float(0, 1),
        stray = 1,
        strength = 1,
        tremble;

    /// <param name="turn">The part of a swing that passes in one sample.</param>
    public float Next(float turn)
    {
        var step = turn * stray;
        phase += step;
        if (phase >= 1)
        {
            phase -= 1;
            stray = 1 + chance.Float(-played.Unsteady, played.Unsteady);
            strength = 1 + 4 * chance.Float(-played.Unsteady, played.Unsteady);
        }
        tremble = (tremble + played.Growl.Hertz * stray / Recording.Rate) % 1;
        var growl = 1 - played.Growl.Depth * (.5f + .5f * MathF.Sin(tremble * MathF.Tau));
        return ((2 * phase - 1 - Corner(step)) * strength + chance.Float(-played.Breath, played.Breath)) * growl;
    }

    /// <summary>Rounds the fold's jump, which would else whistle.</summary>
    private readonly float Corner(float step) =>
        phase < step ? 2 * phase / step - phase / step * (phase / step) - 1
        : phase > 1 - step ? (phase - 1) / step * ((phase - 1) / step) + 2 * (phase - 1) / step + 1
        : 0;
}
