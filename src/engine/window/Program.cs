/*
 * Wraps one shader program: Use makes it current and hands over the floats listed in Names, and
 * Bind ties a sampler to a texture slot that later draws read. Both look places up through Find,
 * which gives a negative number for a name that the shader lacks. The constructor loads the
 * program, so OpenGL has to be ready by then.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>A shader on the graphics card and the named values that it reads.</summary>
internal sealed unsafe class Program(Shade shade) : IDisposable
{
    private static readonly string[] Names =
    [
        "_CenterX",
        "_CenterY",
        "_CircleSizeX",
        "_CircleSizeY",
        "_SecondCenterX",
        "_SecondCenterY",
        "_SecondCircleSizeX",
        "_SecondCircleSizeY",
        "_Threshold",
    ];

    private readonly uint id = Shaders.Load(shade);
    private int[]? places;

    public void Use(ShaderValues? values)
    {
        Rlgl.EnableShader(id);
        // Without values the uniforms keep what an earlier call set, since OpenGL stores them in
        // the program.
        if (values is null)
            return;
        // Looked up once, with the first values. A place of -1 needs no test here, as OpenGL
        // ignores a uniform set there.
        places ??= [.. Names.Select(Find)];
        for (var i = 0; i < Names.Length; i++)
        {
            var value = values.GetFloat(Names[i]);
            Rlgl.SetUniform(places[i], &value, (int)ShaderUniformDataType.Float, 1);
        }
    }

    /// <summary>Lets the shader read a texture by name, if it does.</summary>
    public void Bind(string name, uint texture, int slot)
    {
        var place = Find(name);
        if (place < 0)
            return;
        Rlgl.EnableShader(id);
        Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Sampler2D, 1);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        // Back to slot 0, where the renderer enables its page textures.
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private int Find(string name)
    {
        var text = Marshal.StringToCoTaskMemUTF8(name);
        var place = Rlgl.GetLocationUniform(id, (sbyte*)text);
        Marshal.FreeCoTaskMem(text);
        return place;
    }
}
