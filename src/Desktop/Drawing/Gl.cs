namespace Quorvan.Desktop;

/// <summary>The calls of OpenGL 2.1 that drawing needs. They belong to the <see cref="Painter"/>'s thread, which has the context.</summary>
internal static unsafe class Gl
{
    public const uint One = 1, OneMinusSourceAlpha = 0x0303, Triangles = 4, ColorBuffer = 0x4000;
    public const uint Bytes = 0x1401, WholeNumbers = 0x1405, Floats = 0x1406, Blend = 0x0BE2, ScissorTest = 0x0C11;
    public const uint Rgba = 0x1908, Rgba8 = 0x8058, Luminance = 0x1909, Luminance8 = 0x8040, UnpackAlignment = 0x0CF5;
    public const uint Texture2D = 0x0DE1, MagFilter = 0x2800, MinFilter = 0x2801, WrapAcross = 0x2802, WrapDown = 0x2803;
    public const uint MaxLevel = 0x813D, LevelBias = 0x8501;
    public const int Linear = 0x2601, LinearOfNearestLevel = 0x2701, Repeat = 0x2901, ClampToEdge = 0x812F;
    public const uint ArrayBuffer = 0x8892, ElementBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4;
    public const uint FragmentShader = 0x8B30, VertexShader = 0x8B31, IsLinked = 0x8B82;
    public const uint Framebuffer = 0x8D40, ColorAttachment = 0x8CE0;

    public static delegate* unmanaged<uint, void> Enable, Clear, CompileShader, LinkProgram, UseProgram, EnableVertexAttribArray;
    public static delegate* unmanaged<uint, uint, void> BlendFunc, BindTexture, BindBuffer, AttachShader, BindFramebuffer;
    public static delegate* unmanaged<uint, int, void> PixelStore;
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    public static delegate* unmanaged<float, float, float, float, void> ClearColor;
    public static delegate* unmanaged<int, uint*, void> GenTextures, DeleteTextures, GenBuffers, GenFramebuffers, DeleteFramebuffers;
    public static delegate* unmanaged<uint, uint, int, void> TexParameter;
    public static delegate* unmanaged<uint, uint, float, void> TexParameterFloat;
    public static delegate* unmanaged<uint, int, uint, int, int, int, uint, uint, void*, void> TexImage;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage;
    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public static delegate* unmanaged<uint, int, uint, byte, int, nint, void> VertexAttribPointer;
    public static delegate* unmanaged<uint, int, uint, nint, void> DrawElements;
    public static delegate* unmanaged<uint, uint> CreateShader;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<void> Finish;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<uint, uint, byte*, void> BindAttribLocation;
    public static delegate* unmanaged<uint, uint, int*, void> GetProgram;
    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture;
    public static delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;

    /// <exception cref="StartFailure">The driver is older than OpenGL 2.1.</exception>
    public static void Load()
    {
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
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer");
        GenFramebuffers = (delegate* unmanaged<int, uint*, void>)Find("glGenFramebuffers");
        DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)Find("glDeleteFramebuffers");
        FramebufferTexture = (delegate* unmanaged<uint, uint, uint, uint, int, void>)Find("glFramebufferTexture2D");
        ReadPixels = (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)Find("glReadPixels");
    }

    private static nint Find(string name) => Sdl.SDL_GL_GetProcAddress(name) is not 0 and var address
        ? address
        : throw GameWindow.Failure($"This driver has no {name}.");
}
