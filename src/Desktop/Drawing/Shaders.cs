/*
 * Builds the OpenGL programs for pictures and for letters. Both share the vertex shader Corners,
 * and Link joins it with the fragment shader it is given. The attribute slots follow the order of
 * Vertex.Inputs, which has to agree with Vertex.Describe. The calls need a current OpenGL context
 * on the calling thread.
 */
using System.Text;
using static Quorvan.Desktop.Gl;

namespace Quorvan.Desktop;

/// <summary>The two programs that colour quads on the graphics card. Their source fits OpenGL 2.1.</summary>
internal static unsafe class Shaders
{
    /// <summary>
    /// Splits the glow number into three bytes, lowest first: 197121 is 1 + 2 * 256 + 3 * 65536 and
    /// gives 1, 2 and 3, each then divided by 255. A float holds whole numbers up to 2^24 exactly,
    /// so three bytes fit.
    /// </summary>
    private const string Corners = """
        #version 110
        attribute vec4 place, tinting;
        attribute vec3 source;
        varying vec4 tint, look;
        varying vec3 glow;
        void main() {
            gl_Position = vec4(place.xy, 0.0, 1.0);
            tint = tinting;
            look = vec4(source.xy, place.zw);
            glow = mod(floor(source.z / vec3(1.0, 256.0, 65536.0)), 256.0) / 255.0;
        }
        """;

    /// <summary>Colours are premultiplied, so the white of a pixel is its alpha.</summary>
    private const string Pictures = """
        #version 110
        uniform sampler2D page;
        varying vec4 tint, look;
        varying vec3 glow;
        void main() {
            vec4 pixel = texture2D(page, look.xy);
            pixel.rgb = mix(pixel.rgb, vec3(dot(pixel.rgb, vec3(0.3, 0.59, 0.11))), look.z);
            pixel.rgb = mix(pixel.rgb, vec3(pixel.a), look.w);
            gl_FragColor = pixel * tint + vec4((pixel.a - pixel.rgb) * glow, 0.0);
        }
        """;

    /// <summary>The texture tells how far a point lies inside the letter; the edge is drawn at any level of it, one pixel soft.</summary>
    private const string Letters = """
        #version 110
        uniform sampler2D sheet;
        varying vec4 tint, look;
        void main() {
            gl_FragColor = tint * clamp((texture2D(sheet, look.xy).r - look.z) * look.w + 0.5, 0.0, 1.0);
        }
        """;

    public static uint ForPictures() => Link(Pictures);

    /// <summary>
    /// Letters does not declare glow, which is allowed although Corners writes it.
    /// </summary>
    public static uint ForLetters() => Link(Letters);

    private static uint Link(string pixels)
    {
        uint program = Gl.CreateProgram();
        Gl.AttachShader(program, Compile(GL_VERTEX_SHADER, Corners));
        Gl.AttachShader(program, Compile(GL_FRAGMENT_SHADER, pixels));
        // Slots only take effect at the next link, so this has to come before LinkProgram.
        for (int i = 0; i < Vertex.Inputs.Length; i++)
        {
            // OpenGL gets no length for this name, so it must end in a zero byte.
            fixed (byte* name = Encoding.ASCII.GetBytes(Vertex.Inputs[i] + "\0"))
                Gl.BindAttribLocation(program, (uint)i, name);
        }

        int isLinked;
        Gl.LinkProgram(program);
        // Also catches a shader that did not compile, since linking then fails.
        Gl.GetProgram(program, GL_LINK_STATUS, &isLinked);
        return isLinked != 0 ? program : throw new StartFailure("The graphics driver does not understand the game's drawing programs.");
    }

    private static uint Compile(uint kind, string source)
    {
        uint shader = Gl.CreateShader(kind);
        byte[] letters = Encoding.ASCII.GetBytes(source);
        // With the length passed along, the source needs no zero byte at its end.
        int length = letters.Length;
        fixed (byte* first = letters)
        {
            byte* text = first;
            Gl.ShaderSource(shader, 1, &text, &length);
        }

        Gl.CompileShader(shader);
        return shader;
    }
}
