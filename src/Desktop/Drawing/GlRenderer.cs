using System.Drawing;
using static Quorvan.Desktop.Gl;

namespace Quorvan.Desktop;

/// <summary>Draws pictures with OpenGL. All of it runs on the <see cref="Painter"/>'s thread.</summary>
internal sealed unsafe class GlRenderer(GameWindow window)
{
    private static readonly Vector3 Bars = new Vector3(0x17, 0x0A, 0x20) / 255;

    private (uint Program, uint Buffer) pictures, letters;
    private int indexedQuads;

    public void Open()
    {
        window.AcquireContext();
        Gl.Load();
        Gl.PixelStore(GL_UNPACK_ALIGNMENT, 1);
        Gl.ClearColor(Bars.X, Bars.Y, Bars.Z, 1);
        Gl.Enable(GL_BLEND);
        Gl.BlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        for (uint input = 0; input < Vertex.Inputs.Length; input++)
            Gl.EnableVertexAttribArray(input);

        Gl.BindBuffer(GL_ELEMENT_ARRAY_BUFFER, NewBuffer());
        pictures = (Shaders.ForPictures(), NewBuffer());
        letters = (Shaders.ForLetters(), NewBuffer());
        WarmUp();
    }

    /// <summary>
    /// Lets the last picture be finished first: a software renderer that is taken away in the middle of one may wait for its own
    /// threads for ever.
    /// </summary>
    public void Close()
    {
        Gl.Finish();
        window.ReleaseContext();
    }

    public void Show(DrawList drawList)
    {
        Draw(drawList);
        window.Present();
    }

    /// <summary>Draws into a texture instead of the window, which may be covered or smaller than it was asked to be.</summary>
    /// <returns>Four bytes a pixel, row by row from the lower edge.</returns>
    public byte[] Capture(DrawList drawList)
    {
        var (width, height) = (drawList.Size.Width, drawList.Size.Height);
        uint frame, target;
        byte[] pixels = new byte[width * height * 4];
        Gl.LoadFramebuffers();
        Gl.GenTextures(1, &target);
        Gl.BindTexture(GL_TEXTURE_2D, target);
        Gl.TexImage(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, null);
        Gl.GenFramebuffers(1, &frame);
        Gl.BindFramebuffer(GL_FRAMEBUFFER, frame);
        Gl.FramebufferTexture(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target, 0);
        Draw(drawList);
        fixed (byte* first = pixels)
            Gl.ReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, first);

        Gl.BindFramebuffer(GL_FRAMEBUFFER, 0);
        Gl.DeleteFramebuffers(1, &frame);
        Gl.DeleteTextures(1, &target);
        return pixels;
    }

    /// <summary>
    /// A driver compiles a program anew for each kind of texture that it meets. It does so here, while the main thread builds the
    /// title, and not when that is to be shown.
    /// </summary>
    private void WarmUp()
    {
        const int Side = 5, SheetSide = 4;
        Texture plain = new(Side, Side), dense = new(Side, Side, levels: 3), sheet = new(SheetSide, SheetSide, hasColor: false);
        var drawList = new DrawList();
        drawList.Begin(new Size(Side, Side));
        drawList.Clip = new Rectangle(0, 0, Side, Side);
        Cover(drawList.AddPicture(plain, Tiling.None));
        Cover(drawList.AddPicture(plain, Tiling.Sideways));
        Cover(drawList.AddPicture(dense, Tiling.None));
        Cover(drawList.AddLetter(sheet));
        drawList.Flush();
        Draw(drawList);
        Array.ForEach([plain, dense, sheet], static texture => texture.Delete());

        static void Cover(Span<Vertex> quad)
        {
            for (int i = 0; i < quad.Length; i++)
                quad[i] = new Vertex(new Vector2(i is 1 or 2 ? 1 : -1, i < 2 ? 1 : -1), default, default, 0, 0);
        }
    }

    private static uint NewBuffer()
    {
        uint buffer;
        Gl.GenBuffers(1, &buffer);
        return buffer;
    }

    private static void Use((uint Program, uint Buffer) way)
    {
        Gl.UseProgram(way.Program);
        Gl.BindBuffer(GL_ARRAY_BUFFER, way.Buffer);
        Vertex.Describe();
    }

    private void Draw(DrawList drawList)
    {
        var clip = new Rectangle(Point.Empty, drawList.Size);
        Gl.Viewport(0, 0, clip.Width, clip.Height);
        Gl.Scissor(0, 0, clip.Width, clip.Height);
        Gl.Enable(GL_SCISSOR_TEST);
        Gl.Clear(GL_COLOR_BUFFER_BIT);

        Fill(pictures.Buffer, drawList.Pictures.Vertices);
        Fill(letters.Buffer, drawList.Letters.Vertices);
        Batch last = default;
        foreach (var batch in drawList.Batches)
        {
            if (batch.Quads != last.Quads)
                Use(batch.Quads == drawList.Pictures ? pictures : letters);
            if (batch.Texture != last.Texture || batch.Tiling != last.Tiling)
                batch.Texture.Use(batch.Tiling);
            if (batch.Clip != clip)
                Gl.Scissor(batch.Clip.X, batch.Clip.Y, batch.Clip.Width, batch.Clip.Height);

            Gl.DrawElements(GL_TRIANGLES, batch.Count * 6, GL_UNSIGNED_INT, batch.First * 6 * sizeof(uint));
            last = batch;
            clip = batch.Clip;
        }
    }

    private void Fill(uint buffer, ReadOnlySpan<Vertex> vertices)
    {
        Gl.BindBuffer(GL_ARRAY_BUFFER, buffer);
        fixed (Vertex* first = vertices)
            Gl.BufferData(GL_ARRAY_BUFFER, vertices.Length * Vertex.Bytes, first, GL_STREAM_DRAW);
        if (vertices.Length / 4 > indexedQuads)
            IndexQuads((int)BitOperations.RoundUpToPowerOf2((uint)vertices.Length / 4));
    }

    /// <summary>Two triangles for each quad.</summary>
    private void IndexQuads(int quads)
    {
        indexedQuads = quads;
        int[] corners = [0, 1, 2, 0, 2, 3];
        int[] indices = [.. Enumerable.Range(0, quads).SelectMany(_ => corners, static (quad, corner) => quad * 4 + corner)];
        fixed (int* first = indices)
            Gl.BufferData(GL_ELEMENT_ARRAY_BUFFER, indices.Length * sizeof(int), first, GL_STATIC_DRAW);
    }
}
