namespace Ondrel;

/// <summary>Opens and closes the springs of a visual effect; what already flies goes on to its end.</summary>
public sealed class ParticleEmissionController : Component
{
    public bool IsEmitting { get; private set; }

    public void SetActive(bool value) => IsEmitting = value;
}
