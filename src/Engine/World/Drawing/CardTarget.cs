using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>
/// A picture on the graphics card that can be drawn into. With several samples it draws into buffers of their own,
/// which Raylib's render textures can't do; <see cref="Resolve"/> then makes the texture.
/// </summary>
internal sealed unsafe class CardTarget : IDisposable
{
    private readonly uint _frame, _sampledFrame;
    private uint _sampledColor;

    /// <param name="keepsDepth">The depth becomes a texture too.</param>
    public CardTarget(int width, int height, bool hasDepth = false, int samples = 1, bool keepsDepth = false)
    {
        (Width, Height) = (Math.Max(width, 1), Math.Max(height, 1));
        Texture = Rlgl.LoadTexture(null, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        _frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_frame, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (samples > 1) _sampledFrame = MakeSampled(samples);
        if (keepsDepth)
        {
            Depth = Rlgl.LoadTextureDepth(Width, Height, false);
            Rlgl.FramebufferAttach(_frame, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        else if (hasDepth && samples == 1)
            Rlgl.FramebufferAttach(_frame, Rlgl.LoadTextureDepth(Width, Height, true), FramebufferAttachType.Depth,
                FramebufferAttachTextureType.Renderbuffer, 0);
    }

    public int Width { get; }

    public int Height { get; }

    public uint Texture { get; }

    /// <summary>The texture of the depth, if it is kept. With several samples it must be drawn into the resolved picture.</summary>
    public uint Depth { get; }

    /// <summary>Everything that follows is drawn here.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(_sampledFrame != 0 ? _sampledFrame : _frame);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>What follows is drawn into the texture itself, beside the samples.</summary>
    public void BeginResolved()
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <summary>Makes all of it transparent and returns to the picture that was drawn before.</summary>
    public void Clear()
    {
        uint before = Rlgl.GetActiveFramebuffer();
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.ClearColor(0, 0, 0, 0);
        Gl.ClearColor();
        Rlgl.EnableFramebuffer(before);
    }

    /// <summary>Makes the samples into the texture, once after drawing.</summary>
    public void Resolve()
    {
        if (_sampledFrame == 0) return;
        Rlgl.BindFramebuffer(Gl.ReadFramebuffer, _sampledFrame);
        Rlgl.BindFramebuffer(Gl.DrawFramebuffer, _frame);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, Gl.ColorBit, Gl.Nearest);
        Rlgl.DisableFramebuffer();
    }

    public void Dispose()
    {
        // This frees the depth buffer too, but never the texture.
        Rlgl.UnloadFramebuffer(_frame);
        Rlgl.UnloadTexture(Texture);
        if (_sampledFrame == 0) return;
        fixed (uint* color = &_sampledColor) Gl.DeleteRenderbuffers(1, color);
        Rlgl.UnloadFramebuffer(_sampledFrame);
    }

    private uint MakeSampled(int samples)
    {
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(frame);
        _sampledColor = AddBuffer(Gl.Rgba8, Gl.ColorAttachment, samples);
        AddBuffer(Gl.Depth24, Gl.DepthAttachment, samples);
        Rlgl.DisableFramebuffer();
        return frame;
    }

    private uint AddBuffer(int format, int attachment, int samples)
    {
        uint buffer;
        Gl.GenRenderbuffers(1, &buffer);
        Gl.BindRenderbuffer(Gl.Renderbuffer, buffer);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, attachment, Gl.Renderbuffer, buffer);
        return buffer;
    }
}
