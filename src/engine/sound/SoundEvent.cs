namespace Ondrel.Engine;

/// <summary>A sound by name: how it is made, how loud, how it ends. Compared by identity; none is silence.</summary>
public sealed class SoundEvent : DataAsset;
