/*
 * Holds the GLSL sources, in pairs for corners and pixels, and compiles the pair that belongs to a
 * shade. The caller owns the program id it gets and has to unload it. Layout locations 0 to 4 must
 * agree with the attributes that Renderer.NewBuffer sets up. Positions have to arrive in clip
 * coordinates, from -1 to 1, as no shader here applies a matrix.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ondrel.Engine;

/// <summary>The programs that run on the graphics card. Colours and textures are premultiplied.</summary>
internal static unsafe class Shaders
{
    /// <summary>
    /// GLSL wants the version before all other code, so the text begins with it.
    /// </summary>
    private const string PlainCorners = """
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

    /// <summary>
    /// Nothing sets the page sampler. OpenGL starts it at 0, which is the slot where the renderer
    /// enables the page's texture.
    /// </summary>
    private const string PlainPixels = """
        #version 330
        in vec2 uv;
        in vec4 color;
        uniform sampler2D page;
        out vec4 result;
        void main() { result = texture(page, uv) * color; }
        """;

    /// <summary>
    /// Tone and extra go on to ChangedPixels, which greys by extra.x, blends towards tone.rgb by
    /// tone.a, and multiplies the colour by 1 + 3 * extra.y: a byte of 51 arrives as 0.2 and gives
    /// 1.6, and 255 gives 4. The tone is multiplied by the texture's alpha there, so that the
    /// result stays premultiplied.
    /// </summary>
    private const string ChangedCorners = """
        #version 330
        layout(location = 0) in vec2 cornerPosition;
        layout(location = 1) in vec2 cornerUv;
        layout(location = 2) in vec4 cornerColor;
        layout(location = 3) in vec4 cornerTone;
        layout(location = 4) in vec4 cornerExtra;
        out vec2 uv;
        out vec4 color;
        out vec4 tone;
        out vec4 extra;
        void main()
        {
            uv = cornerUv;
            color = cornerColor;
            tone = cornerTone;
            extra = cornerExtra;
            gl_Position = vec4(cornerPosition, 0, 1);
        }
        """;

    /// <summary>Greyed, led towards another colour, and brighter than itself.</summary>
    private const string ChangedPixels = """
        #version 330
        in vec2 uv;
        in vec4 color;
        in vec4 tone;
        in vec4 extra;
        uniform sampler2D page;
        out vec4 result;
        void main()
        {
            vec4 seen = texture(page, uv);
            seen.rgb = mix(seen.rgb, vec3(dot(seen.rgb, vec3(.3, .59, .11))), extra.x);
            seen.rgb = mix(seen.rgb, tone.rgb * seen.a, tone.a);
            result = seen * color;
            result.rgb *= 1 + 3 * extra.y;
        }
        """;

    /// <summary>
    /// Turns clip coordinates into parts of the screen: -1 becomes 0, 0 becomes .5 and 1 becomes 1.
    /// GrabbedPixels uses that place as its texture coordinate. SpotlightPixels measures from each
    /// centre in units of the given size, and straight along an axis its measure is the square of
    /// that distance, so a threshold of 4 opens twice the size. The smaller of the two darknesses
    /// wins, so a place lit by either rectangle stays lit.
    /// </summary>
    private const string SpotlightCorners = """
        #version 330
        layout(location = 0) in vec2 cornerPosition;
        layout(location = 2) in vec4 cornerColor;
        out vec2 place;
        out vec4 color;
        void main()
        {
            place = cornerPosition * .5 + .5;
            color = cornerColor;
            gl_Position = vec4(cornerPosition, 0, 1);
        }
        """;

    /// <summary>
    /// Leaves out two rectangles with round sides, measured in parts of the screen, that grow with the threshold. Ellipses would
    /// light half of what stands beside the things that are meant.
    /// </summary>
    private const string SpotlightPixels = """
        #version 330
        in vec2 place;
        in vec4 color;
        uniform float _CenterX, _CenterY, _CircleSizeX, _CircleSizeY;
        uniform float _SecondCenterX, _SecondCenterY, _SecondCircleSizeX, _SecondCircleSizeY;
        uniform float _Threshold;
        out vec4 result;
        float darkness(vec2 center, vec2 size)
        {
            vec2 away = (place - center) / max(size, .001);
            vec2 square = away * away;
            return smoothstep(_Threshold, _Threshold * 1.06 + .001, sqrt(length(square * square)));
        }
        void main()
        {
            result = color * min(
                darkness(vec2(_CenterX, _CenterY), vec2(_CircleSizeX, _CircleSizeY)),
                darkness(vec2(_SecondCenterX, _SecondCenterY), vec2(_SecondCircleSizeX, _SecondCircleSizeY)));
        }
        """;

    /// <summary>Shows what a <see cref="CRPGrabPass"/> has drawn at the same place.</summary>
    private const string GrabbedPixels = """
        #version 330
        in vec2 place;
        in vec4 color;
        uniform sampler2D _GrabPassOrthographic;
        out vec4 result;
        void main() { result = texture(_GrabPassOrthographic, place) * color; }
        """;

    /// <summary>
    /// A shade without an arm of its own gets the plain pair.
    /// </summary>
    public static uint Load(Shade shade) =>
        shade switch
        {
            Shade.Changed => Load(ChangedCorners, ChangedPixels),
            Shade.Spotlight => Load(SpotlightCorners, SpotlightPixels),
            Shade.Grabbed => Load(SpotlightCorners, GrabbedPixels),
            _ => Load(PlainCorners, PlainPixels),
        };

    private static uint Load(string corners, string pixels)
    {
        // The library reads C strings, so both texts are copied to UTF-8 with a closing zero. The
        // copies are needed only during the call and must be freed by hand, as the garbage
        // collector doesn't know them.
        var first = Marshal.StringToCoTaskMemUTF8(corners);
        var second = Marshal.StringToCoTaskMemUTF8(pixels);
        var program = Rlgl.LoadShaderCode((sbyte*)first, (sbyte*)second);
        Marshal.FreeCoTaskMem(first);
        Marshal.FreeCoTaskMem(second);
        return program;
    }
}
