using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Quorvan.Desktop;

/// <summary>
/// Our two effects, made without a shader compiler by replacing the program texts inside the framework's own sprite effect.
/// That ties them to the framework's pinned version; a test of the drawn pixels guards an upgrade.
/// </summary>
internal static class Shaders
{
    private const string Original = "Microsoft.Xna.Framework.Platform.Graphics.Effect.Resources.SpriteEffect.ogl.mgfxo";
    private const int CacheKeyOffset = 6;

    private const string Corners = """
        uniform vec4 vs_uniforms_vec4[4], posFixup;
        attribute vec4 vs_v0, vs_v1, vs_v2;
        varying vec4 tint, look;
        varying vec3 glow;
        void main() {
            vec4 place = vec4(vs_v0.xy, 0.0, 1.0);
            gl_Position = vec4(dot(place, vs_uniforms_vec4[0]), dot(place, vs_uniforms_vec4[1]) * posFixup.y, 0.0, 1.0);
            tint = vs_v1;
            look = vec4(vs_v2.xy, vs_v0.zw);
            glow = mod(floor(vs_v2.z / vec3(1.0, 256.0, 65536.0)), 256.0) / 255.0;
        }
        """;

    /// <summary>Colours are premultiplied, so the white of a pixel is its alpha.</summary>
    private const string Pictures = """
        uniform sampler2D ps_s0;
        varying vec4 tint, look;
        varying vec3 glow;
        void main() {
            vec4 pixel = texture2D(ps_s0, look.xy);
            pixel.rgb = mix(pixel.rgb, vec3(dot(pixel.rgb, vec3(0.3, 0.59, 0.11))), look.z);
            pixel.rgb = mix(pixel.rgb, vec3(pixel.a), look.w);
            gl_FragColor = pixel * tint + vec4((pixel.a - pixel.rgb) * glow, 0.0);
        }
        """;

    /// <summary>The texture tells how far a point lies inside the letter; the edge is drawn at any level of it, one pixel soft.</summary>
    private const string Letters = """
        uniform sampler2D ps_s0;
        varying vec4 tint, look;
        void main() {
            gl_FragColor = tint * clamp((texture2D(ps_s0, look.xy).r - look.z) * look.w + 0.5, 0.0, 1.0);
        }
        """;

    public static Effect ForPictures(GraphicsDevice device) => Patch(device, Pictures, cacheKey: 1);

    public static Effect ForLetters(GraphicsDevice device) => Patch(device, Letters, cacheKey: 2);

    private static Effect Patch(GraphicsDevice device, string pixels, byte cacheKey)
    {
        using var stream = typeof(Effect).Assembly.GetManifestResourceStream(Original)!;
        byte[] effect = new byte[stream.Length];
        stream.ReadExactly(effect);

        effect[CacheKeyOffset] ^= cacheKey;
        effect = ReplaceText(effect, effect.AsSpan().LastIndexOf("#ifdef GL_ES"u8), Corners);
        return new Effect(device, ReplaceText(effect, effect.AsSpan().IndexOf("#ifdef GL_ES"u8), pixels));
    }

    /// <summary>Each text follows its length.</summary>
    private static byte[] ReplaceText(byte[] effect, int at, string text) =>
    [
        .. effect[..(at - sizeof(int))],
        .. BitConverter.GetBytes(text.Length),
        .. Encoding.ASCII.GetBytes(text),
        .. effect[(at + BitConverter.ToInt32(effect, at - sizeof(int)))..],
    ];
}
