namespace Ondrel;

/// <summary>For visual effects that flow as long as something lasts.</summary>
public static class LastingVFX
{
    public static SceneObject StartEmitting(this SceneObject visual)
    {
        visual.Get<ParticleEmissionController>()?.EnableParticles();
        return visual;
    }

    /// <summary>The delay lets the last particles die.</summary>
    public static void StopEmittingAndStore(this SceneObject visual, float storeDelay)
    {
        visual.Get<ParticleEmissionController>()?.DisableParticles();
        PoolHandler.Instance.StoreObject(visual, storeDelay);
    }
}
