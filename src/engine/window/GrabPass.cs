/*
 * Draws the quads on a feature's layers into a texture of their own, apart from the window. Draw
 * creates texture and framebuffer when the size first differs from zero, and replaces both at each
 * later change, so an id read from Texture lasts only until then.
 */
using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>The texture of one <see cref="CRPGrabPass"/>, as large as the picture.</summary>
internal sealed class GrabPass(CRPGrabPass feature) : IDisposable
{
    private uint framebuffer;
    private Vector2 size;

    public CRPGrabPass Feature => feature;

    public uint Texture { get; private set; }

    /// <summary>What the last drawing has cost.</summary>
    public TimeSpan Drawing { get; private set; }

    /// <summary>Drawn from a finished picture. The caller sets the window's viewport anew.</summary>
    public void Draw(Renderer renderer, DrawList list, Vector2 pixels)
    {
        var began = Stopwatch.GetTimestamp();
        if (size != pixels)
            Resize(pixels);
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        // Alpha 0 keeps the texture transparent wherever no chosen quad lands.
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        var (vertices, batches) = list.On(feature.LayerMask);
        renderer.Draw(list.Atlas, vertices, batches);
        Rlgl.DisableFramebuffer();
        // This is the time spent issuing the calls; the graphics card may still be working on
        // them.
        Drawing = Stopwatch.GetElapsedTime(began);
    }

    public void Dispose()
    {
        // Zero means nothing has been made yet, as when the first Resize comes through here.
        if (framebuffer == 0)
            return;
        Rlgl.UnloadFramebuffer(framebuffer);
        Rlgl.UnloadTexture(Texture);
    }

    private void Resize(Vector2 pixels)
    {
        // The old pair goes first, since its ids are overwritten below and could no longer be
        // released.
        Dispose();
        size = pixels;
        Texture = Renderer.NewTexture((int)size.X, (int)size.Y);
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(
            framebuffer,
            Texture,
            FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D,
            mipLevel: 0
        );
    }
}
