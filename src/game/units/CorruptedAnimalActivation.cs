using System.Collections;

namespace Ondrel;

/// <summary>What an enemy does in its turn.</summary>
public sealed class CorruptedAnimalActivation : Component
{
    /// <summary>Its start, each of its dice, its end, and its dice put aside.</summary>
    public IEnumerable<IEnumerator> GetActivations() => [];
}
