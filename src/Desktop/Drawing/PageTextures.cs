using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using static Microsoft.Xna.Framework.Graphics.TextureAddressMode;

namespace Quorvan.Desktop;

/// <summary>
/// The pages on the graphics card. One is fetched when it is first drawn and shows a few pictures later, so that no frame waits
/// for it: what is new comes in from the edge, grows or fades in. It leaves when its room is needed.
/// </summary>
internal sealed class PageTextures(GraphicsDevice device, HeadStart headStart)
{
    /// <summary>Only a new scene or land asks for this much at once, and those begin under a cover.</summary>
    private const long SceneBytes = 9_000_000;

    private static readonly TimeSpan SendingPerPicture = TimeSpan.FromMilliseconds(5);

    private readonly Dictionary<TexturePage, PageTexture> textures = [];
    private readonly SamplerState plain = Sampler(Clamp, Clamp), band = Sampler(Wrap, Clamp), tiles = Sampler(Wrap, Wrap);
    private long askedBytes;

    public TextureBudget Budget { get; } = new();

    /// <summary>False among the canvases: a screen may ask for as much as a land, but it opens in sight and never waits.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>This picture has begun a scene, which must not be uncovered piece by piece.</summary>
    public bool IsNewScene => askedBytes > SceneBytes;

    /// <summary>Null while the page is on its way.</summary>
    public Texture2D? Of(TexturePage page)
    {
        Budget.Use(page);
        if (textures.TryGetValue(page, out var texture))
            return texture.Whole;

        var readAhead = headStart.TakeCopies(page);
        textures[page] = new PageTexture(device, page, readAhead ?? PageCopies.ReadAsync(page));
        if (IsInWorld || readAhead is not null)
            askedBytes += page.TextureBytes;
        return null;
    }

    /// <summary>False also for a page that could not be read.</summary>
    public bool IsArriving(TexturePage page) => textures.TryGetValue(page, out var texture) && texture.IsArriving;

    /// <summary>A band of landscape repeats only sideways, or its ground would show as a line in the sky.</summary>
    public SamplerState SamplerFor(TexturePage page, Rect uv) => !page.Repeats ? plain : uv is { Min.Y: >= 0, Max.Y: <= 1 } ? band : tiles;

    /// <summary>Sends what has been read since the last picture, which has made room for it.</summary>
    public void BeginPicture()
    {
        Budget.BeginPicture();
        askedBytes = 0;
        IsInWorld = true;
        long start = Stopwatch.GetTimestamp();
        foreach (var texture in textures.Values)
        {
            while (texture.HasBand && Stopwatch.GetElapsedTime(start) < SendingPerPicture)
                texture.SendBand();
        }
    }

    /// <param name="otherBytes">What the card holds beside the pages.</param>
    public void EndPicture(long otherBytes)
    {
        while (Budget.TakeSurplus(otherBytes) is { } page && textures.Remove(page, out var texture))
            texture.Dispose();
    }

    public void WaitForAll()
    {
        foreach (var texture in textures.Values)
        {
            while (texture.IsArriving)
                texture.SendBand();
        }
    }

    /// <summary>The bias keeps a copy in use down to just under half its size: that is still smooth, and sharper than the next.</summary>
    private static SamplerState Sampler(TextureAddressMode across, TextureAddressMode down) => new()
    {
        Filter = TextureFilter.LinearMipPoint,
        MipMapLevelOfDetailBias = -0.65f,
        MaxMipLevel = PageCopies.Smaller,
        AddressU = across,
        AddressV = down,
    };
}
