using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>The programs that run on the graphics card. Colours and textures are premultiplied.</summary>
internal static unsafe class Shaders
{
    public const string Plain = """
        #version 330
        in vec2 uv;
        in vec4 color;
        uniform sampler2D page;
        out vec4 result;
        void main() { result = texture(page, uv) * color; }
        """;

    private const string Corners = """
        #version 330
        layout(location = 0) in vec2 cornerPosition;
        layout(location = 1) in vec2 cornerUv;
        layout(location = 2) in vec4 cornerColor;
        out vec2 uv;
        out vec4 color;
        void main()
        {
            uv = cornerUv;
            color = cornerColor;
            gl_Position = vec4(cornerPosition, 0, 1);
        }
        """;

    public static uint Load(string pixels)
    {
        var (corners, fragments) = (Marshal.StringToCoTaskMemUTF8(Corners), Marshal.StringToCoTaskMemUTF8(pixels));
        var program = Rlgl.LoadShaderCode((sbyte*)corners, (sbyte*)fragments);
        Marshal.FreeCoTaskMem(corners);
        Marshal.FreeCoTaskMem(fragments);
        return program;
    }
}
