/*
 * Binds the OpenGL functions that drawing uses to static function pointers, so a call through them
 * goes straight to the driver. `GlRenderer.Open` acquires the window's context and then calls
 * `Load`, which must come before any other use, because the pointers are null until then and
 * calling a null one brings the process down. `LoadFramebuffers` fills the remaining pointers when
 * `GlRenderer.Capture` asks for them. Both go through `Find`, which turns a missing function into
 * an exception at loading time instead of a crash in the middle of a picture.
 */
namespace Quorvan.Desktop;

/// <summary>The calls of OpenGL 2.1 that drawing needs. They belong to the <see cref="Painter"/>'s thread, which has the context.</summary>
internal static unsafe class Gl
{
    /// <summary>
    /// Blending with these two factors gives source + target * (1 - source alpha), so colours must
    /// arrive already multiplied by their alpha.
    /// </summary>
    public const uint GL_ONE = 1, GL_ONE_MINUS_SRC_ALPHA = 0x0303, GL_TRIANGLES = 4, GL_COLOR_BUFFER_BIT = 0x4000;
    public const uint GL_UNSIGNED_BYTE = 0x1401, GL_UNSIGNED_INT = 0x1405, GL_FLOAT = 0x1406, GL_BLEND = 0x0BE2, GL_SCISSOR_TEST = 0x0C11;
    /// <summary>
    /// Rows are taken to start at multiples of four bytes unless the alignment is set to 1, as
    /// `GlRenderer.Open` does. With one byte a pixel, a map 45 wide would otherwise be read as rows
    /// of 48 and come out slanted.
    /// </summary>
    public const uint GL_RGBA = 0x1908, GL_RGBA8 = 0x8058, GL_LUMINANCE = 0x1909, GL_LUMINANCE8 = 0x8040, GL_UNPACK_ALIGNMENT = 0x0CF5;
    public const uint GL_TEXTURE_2D = 0x0DE1, GL_TEXTURE_MAG_FILTER = 0x2800, GL_TEXTURE_MIN_FILTER = 0x2801;
    /// <summary>
    /// A mipmap filter needs every level up to the maximum, which is 1000 by default. A texture
    /// with only three levels must therefore have its maximum set to 2, or it counts as incomplete.
    /// </summary>
    public const uint GL_TEXTURE_WRAP_S = 0x2802, GL_TEXTURE_WRAP_T = 0x2803, GL_TEXTURE_MAX_LEVEL = 0x813D, GL_TEXTURE_LOD_BIAS = 0x8501;
    /// <summary>
    /// These are values of texture parameters, not names, and are int to suit the last argument of
    /// `TexParameter`.
    /// </summary>
    public const int GL_LINEAR = 0x2601, GL_LINEAR_MIPMAP_NEAREST = 0x2701, GL_REPEAT = 0x2901, GL_CLAMP_TO_EDGE = 0x812F;
    public const uint GL_ARRAY_BUFFER = 0x8892, GL_ELEMENT_ARRAY_BUFFER = 0x8893, GL_STREAM_DRAW = 0x88E0, GL_STATIC_DRAW = 0x88E4;
    public const uint GL_FRAGMENT_SHADER = 0x8B30, GL_VERTEX_SHADER = 0x8B31, GL_LINK_STATUS = 0x8B82;
    public const uint GL_FRAMEBUFFER = 0x8D40, GL_COLOR_ATTACHMENT0 = 0x8CE0;

    /// <summary>
    /// The last type in each list is the return type. Nothing checks these signatures against the
    /// driver, so each must match the C declaration in size and order: uint for enums, names and
    /// bit masks, byte for a GLboolean, nint for sizes and offsets as wide as a pointer.
    /// </summary>
    public static delegate* unmanaged<uint, void> Enable, Clear, CompileShader, LinkProgram, UseProgram, EnableVertexAttribArray;
    public static delegate* unmanaged<uint, uint, void> BlendFunc, BindTexture, BindBuffer, AttachShader, BindFramebuffer;
    public static delegate* unmanaged<uint, int, void> PixelStore;
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;
    public static delegate* unmanaged<int, uint*, void> GenTextures, DeleteTextures, GenBuffers, GenFramebuffers, DeleteFramebuffers;
    public static delegate* unmanaged<uint, uint, int, void> TexParameter;
    public static delegate* unmanaged<uint, uint, float, void> TexParameterFloat;
    /// <summary>
    /// The last argument may be null, which reserves storage without filling it;
    /// `GlRenderer.Capture` makes its target that way.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void> TexImage;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage;
    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public static delegate* unmanaged<uint, int, uint, byte, int, nint, void> VertexAttribPointer;
    /// <summary>
    /// The nint is a byte offset into the bound index buffer, not an address. A batch whose first
    /// quad is 3 starts at 3 * 6 * 4 = 72.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, nint, void> DrawElements;
    public static delegate* unmanaged<uint, uint> CreateShader;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<void> Finish;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    /// <summary>
    /// Takes effect only when the program is next linked, so it has to come before `LinkProgram`.
    /// </summary>
    public static delegate* unmanaged<uint, uint, byte*, void> BindAttribLocation;
    public static delegate* unmanaged<uint, uint, int*, void> GetProgram;
    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture;
    public static delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;

    /// <exception cref="StartFailure">The driver is older than OpenGL 2.1.</exception>
    public static void Load()
    {
        // Needs a current context, since some platforms find no addresses without one. The first
        // missing function ends the loading, with the later pointers still null.
        Enable = (delegate* unmanaged<uint, void>)Find("glEnable");
        Clear = (delegate* unmanaged<uint, void>)Find("glClear");
        CompileShader = (delegate* unmanaged<uint, void>)Find("glCompileShader");
        LinkProgram = (delegate* unmanaged<uint, void>)Find("glLinkProgram");
        UseProgram = (delegate* unmanaged<uint, void>)Find("glUseProgram");
        EnableVertexAttribArray = (delegate* unmanaged<uint, void>)Find("glEnableVertexAttribArray");
        BlendFunc = (delegate* unmanaged<uint, uint, void>)Find("glBlendFunc");
        BindTexture = (delegate* unmanaged<uint, uint, void>)Find("glBindTexture");
        BindBuffer = (delegate* unmanaged<uint, uint, void>)Find("glBindBuffer");
        AttachShader = (delegate* unmanaged<uint, uint, void>)Find("glAttachShader");
        PixelStore = (delegate* unmanaged<uint, int, void>)Find("glPixelStorei");
        Viewport = (delegate* unmanaged<int, int, int, int, void>)Find("glViewport");
        Scissor = (delegate* unmanaged<int, int, int, int, void>)Find("glScissor");
        ClearColor = (delegate* unmanaged<float, float, float, float, void>)Find("glClearColor");
        GenTextures = (delegate* unmanaged<int, uint*, void>)Find("glGenTextures");
        DeleteTextures = (delegate* unmanaged<int, uint*, void>)Find("glDeleteTextures");
        GenBuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenBuffers");
        // C has no overloads, so the suffix of the name tells the argument type: i goes with the
        // int signature, f with the float one below. Swapping them would compile and pass wrong
        // values.
        TexParameter = (delegate* unmanaged<uint, uint, int, void>)Find("glTexParameteri");
        TexParameterFloat = (delegate* unmanaged<uint, uint, float, void>)Find("glTexParameterf");
        TexImage = (delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");
        TexSubImage = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexSubImage2D");
        BufferData = (delegate* unmanaged<uint, nint, void*, uint, void>)Find("glBufferData");
        VertexAttribPointer = (delegate* unmanaged<uint, int, uint, byte, int, nint, void>)Find("glVertexAttribPointer");
        DrawElements = (delegate* unmanaged<uint, int, uint, nint, void>)Find("glDrawElements");
        CreateShader = (delegate* unmanaged<uint, uint>)Find("glCreateShader");
        CreateProgram = (delegate* unmanaged<uint>)Find("glCreateProgram");
        ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)Find("glShaderSource");
        BindAttribLocation = (delegate* unmanaged<uint, uint, byte*, void>)Find("glBindAttribLocation");
        GetProgram = (delegate* unmanaged<uint, uint, int*, void>)Find("glGetProgramiv");
        Finish = (delegate* unmanaged<void>)Find("glFinish");
    }

    /// <summary>These came later than 2.1 and serve only the tools that write pictures into files.</summary>
    public static void LoadFramebuffers()
    {
        // Runs anew for each capture and just stores the addresses again. It comes before the
        // capture creates any texture, so a failure here leaves none behind.
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer");
        GenFramebuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers");
        DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers");
        FramebufferTexture = (delegate* unmanaged<uint, uint, uint, uint, int, void>)Find("glFramebufferTexture2D");
        ReadPixels = (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)Find("glReadPixels");
    }

    /// <summary>
    /// A zero address means that the function was not found.
    /// </summary>
    private static nint Find(string name) => Sdl.SDL_GL_GetProcAddress(name) is not 0 and var address
        ? address
        : throw GameWindow.Failure($"This driver has no {name}.");
}
