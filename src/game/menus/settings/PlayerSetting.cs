namespace Ondrel;

/// <summary>One row of the settings. What the player sets there is kept, and whoever needs it is told, once the player is done.</summary>
public interface IPlayerSetting
{
    /// <summary>Since it was last loaded or saved.</summary>
    bool HasChanged { get; }

    void Load();

    void Save();

    /// <summary>Takes back what the player has changed.</summary>
    void Reset();
}

/// <inheritdoc cref="IPlayerSetting"/>
/// <param name="tell">Called with the value each time that it is saved.</param>
public sealed class PlayerSetting<T>(ValueControl<T> control, SavedValue<T> saved, Action<T> tell) : IPlayerSetting
    where T : struct, IEquatable<T>
{
    private T kept;

    public bool HasChanged => !control.Value.Equals(kept);

    public void Load()
    {
        kept = saved.Load();
        Reset();
    }

    public void Save()
    {
        kept = control.Value;
        saved.Save(kept);
        tell(kept);
    }

    public void Reset() => control.Value = kept;
}
