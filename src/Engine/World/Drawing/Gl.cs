/*
 * Looks up OpenGL functions in Raylib's own library and keeps them as typed function pointers
 * beside the constants they take. The lookup runs once for the class and copies what Raylib's
 * loader has stored by then, so the window must be open before anything here but a constant is
 * touched. Find does the lookup, and a few members wrap the calls that are kept private.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>
/// The few OpenGL calls that Raylib does not wrap. Its native library exports the pointers that it found itself, on
/// every system. Only usable while a window is open.
/// </summary>
internal static unsafe class Gl
{
    public const int Triangles = 4;
    public const int UnsignedInt = 0x1405, UnsignedByte = 0x1401, Short = 0x1402, Float = 0x1406;
    public const int Texture2D = 0x0DE1, Rgba = 0x1908, MaxLevel = 0x813D, Linear = 0x2601, Nearest = 0x2600;
    public const int Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, Renderbuffer = 0x8D41;
    public const int ColorAttachment = 0x8CE0, DepthAttachment = 0x8D00, Rgba8 = 0x8058, Depth24 = 0x81A6;
    public const int Renderer = 0x1F01;
    public const int ColorBit = 0x4000, DepthBit = 0x0100, PolygonOffsetFill = 0x8037;
    public const int CompareMode = 0x884C, CompareFunction = 0x884D, CompareToTexture = 0x884E, LessOrEqual = 0x0203;

    /// <summary>
    /// Must stay above the pointers: static fields are set in the order they are written, and Find
    /// needs the handle.
    /// </summary>
    private static readonly nint Library = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);

    /// <summary>
    /// With an index buffer bound, the last argument is an offset in bytes into it, not an address.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, nint, void> DrawElements =
        (delegate* unmanaged<int, int, int, nint, void>)Find("glDrawElements");
    public static readonly delegate* unmanaged<int, int, int, void> TexParameteri =
        (delegate* unmanaged<int, int, int, void>)Find("glTexParameteri");
    /// <summary>
    /// A zero for the pixels reserves the storage and leaves it unfilled.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void> TexImage2D =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void>)Find("glTexImage2D");
    public static readonly delegate* unmanaged<int, uint, void> BindTexture =
        (delegate* unmanaged<int, uint, void>)Find("glBindTexture");
    public static readonly delegate* unmanaged<int, void> Enable = (delegate* unmanaged<int, void>)Find("glEnable");
    public static readonly delegate* unmanaged<int, void> Disable = (delegate* unmanaged<int, void>)Find("glDisable");
    /// <summary>
    /// Has an effect on filled triangles only while PolygonOffsetFill is enabled.
    /// </summary>
    public static readonly delegate* unmanaged<float, float, void> PolygonOffset =
        (delegate* unmanaged<float, float, void>)Find("glPolygonOffset");
    /// <summary>
    /// The byte tells whether to transpose the matrix.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, byte, float*, void> UniformMatrix4fv =
        (delegate* unmanaged<int, int, byte, float*, void>)Find("glUniformMatrix4fv");
    /// <summary>
    /// The first number says how many names the pointer has room for.
    /// </summary>
    public static readonly delegate* unmanaged<int, uint*, void> GenRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
    public static readonly delegate* unmanaged<int, uint*, void> DeleteRenderbuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
    public static readonly delegate* unmanaged<int, uint, void> BindRenderbuffer =
        (delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer");
    public static readonly delegate* unmanaged<int, int, int, int, int, void> RenderbufferStorageMultisample =
        (delegate* unmanaged<int, int, int, int, int, void>)Find("glRenderbufferStorageMultisample");
    public static readonly delegate* unmanaged<int, int, int, uint, void> FramebufferRenderbuffer =
        (delegate* unmanaged<int, int, int, uint, void>)Find("glFramebufferRenderbuffer");
    /// <summary>
    /// Copies from the buffer bound as ReadFramebuffer to the one bound as DrawFramebuffer. When
    /// samples are resolved, both rectangles must have the same size.
    /// </summary>
    public static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> BlitFramebuffer =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");

    private static readonly delegate* unmanaged<int, nint> GetString = (delegate* unmanaged<int, nint>)Find("glGetString");
    private static readonly delegate* unmanaged<int, void> Clear = (delegate* unmanaged<int, void>)Find("glClear");

    /// <summary>Whoever draws: a graphics card or a program that does its work.</summary>
    public static string RendererName => Marshal.PtrToStringUTF8(GetString(Renderer)) ?? "";

    /// <summary>
    /// Fills the bound framebuffer with the colour last set by Rlgl.ClearColor, within the scissor
    /// if that is on.
    /// </summary>
    public static void ClearColor() => Clear(ColorBit);

    /// <summary>
    /// Does nothing while depth writing is off.
    /// </summary>
    public static void ClearDepth() => Clear(DepthBit);

    /// <summary>
    /// The export is a variable that holds the function's address, hence the one step through the
    /// pointer: glClear is read from glad_glClear. A missing export throws, which leaves the whole
    /// class unusable.
    /// </summary>
    private static nint Find(string name) => *(nint*)NativeLibrary.GetExport(Library, "glad_" + name);
}
