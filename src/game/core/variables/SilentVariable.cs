using System.Runtime.CompilerServices;

namespace Tallbrook.Variables;

/// <summary>Points at something of the scene and can be closed to writes, which then do nothing.</summary>
public abstract class SilentVariable<T> : DataAsset
    where T : class
{
    private T? value;

    protected SilentVariable(string name) => Name = name;

    public T? Value => value.OrNull();

    /// <summary>Off, writes are ignored.</summary>
    public bool ExternalSet { get; set; } = true;

    public void SetValue(T? held)
    {
        if (ExternalSet)
            value = held;
    }
}

public sealed class SoundEventReference : SilentVariable<SoundEvent>
{
    public SoundEventReference(SoundEvent? start = null, [CallerMemberName] string name = "")
        : base(name) => SetValue(start);

    /// <summary>Once, and past the guard of the <see cref="SFXHandler"/>.</summary>
    public void PlaySFX() => World.Current.Sounds.Play(Value);
}
