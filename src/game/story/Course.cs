namespace Ondrel;

/// <summary>A way through a picture that bends once: it leaves towards <paramref name="Towards"/> and never gets there.</summary>
public readonly record struct Course(Vector3 From, Vector3 Towards, Vector3 To)
{
    public Vector3 At(float way) => Vector3.Lerp(Vector3.Lerp(From, Towards, way), Vector3.Lerp(Towards, To, way), way);
}
