using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>Runs a shader over every pixel of the current picture.</summary>
internal sealed class FullPicture : IDisposable
{
    private readonly uint _nothing = Rlgl.LoadVertexArray();
    private readonly ShaderProgram _blur = new("full", "blur");

    public void Draw()
    {
        Rlgl.EnableVertexArray(_nothing);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws one picture into another of any size, softened.</summary>
    /// <param name="spread">How many pixels of the source the softness reaches.</param>
    /// <param name="threshold">Above 0 only what is brighter stays.</param>
    public void Blur(CardTarget from, CardTarget to, float spread, float threshold = 0)
    {
        to.Begin();
        _blur.Use();
        _blur.SetTexture("picture", 0, from.Texture);
        _blur.Set("texel", new Vector2(spread / from.Width, spread / from.Height));
        _blur.Set("threshold", threshold);
        Draw();
    }

    public void Dispose()
    {
        _blur.Dispose();
        Rlgl.UnloadVertexArray(_nothing);
    }
}
