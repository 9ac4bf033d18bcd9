namespace Ondrel;

/// <summary>For visual effects that flow as long as something lasts.</summary>
public static class LastingVFX
{
    public static SceneObject StartEmitting(this SceneObject visual)
    {
        visual.Get<ParticleEmissionController>()?.EnableParticles();
        return visual;
    }

    /// <summary>The last particles die first.</summary>
    public static void StopEmittingAndStore(this SceneObject visual) => visual.Get<ParticleEmissionController>()!.StopAndStore();
}
