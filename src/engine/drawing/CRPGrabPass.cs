namespace Ondrel.Engine;

/// <summary>
/// Has all that lies on some layers drawn once more, into a texture of its own, as soon as a picture is done. Materials with
/// the shader "Grabbed" show that in the next picture, whatever covers it there. Added to the <see cref="View"/>.
/// </summary>
public sealed class CRPGrabPass
{
    /// <summary>Under this name the developers' counters tell what it costs.</summary>
    public string ProfilerName { get; init; } = "Custom Grab Pass";

    /// <summary>What shaders call the texture.</summary>
    public string TextureName { get; init; } = "_GrabPassOrthographic";

    /// <summary>A bit for each layer: 1 for layer 0, 2 for layer 1, 4 for layer 2.</summary>
    public int LayerMask { get; init; }
}
