using System.Globalization;

namespace Ondrel;

/// <summary>One volume of the settings. It is heard while the player drags, and kept once the player is done with the settings.</summary>
public sealed class VolumeSetting(string fader, SavedValue<float> level, SavedValue<bool> isHeard)
{
    private float levelCache;
    private bool isOnCache;

    public required Slider Slider { get; init; }

    /// <summary>On, the channel sounds.</summary>
    public required Toggle Toggle { get; init; }

    public required Label Text { get; init; }

    public void Initialize()
    {
        Slider.OnValueChanged.Add(_ => Follow());
        Toggle.OnValueChanged.Add(_ => Follow());
        levelCache = level.Load();
        isOnCache = isHeard.Load();
        Reset();
    }

    public void Save()
    {
        levelCache = Slider.Value;
        isOnCache = Toggle.Value;
        level.Save(levelCache);
        isHeard.Save(isOnCache);
    }

    public void Reset()
    {
        Slider.Value = levelCache;
        Toggle.Value = isOnCache;
        Follow();
    }

    private void Follow()
    {
        World.Current.Sounds.Fader(fader).Volume = Toggle.Value ? Slider.Value : 0;
        Text.Text = (Slider.Value * 100).ToString("0", CultureInfo.InvariantCulture);
    }
}
