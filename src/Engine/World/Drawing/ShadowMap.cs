/*
 * Keeps a texture of depths seen from the lamp, and the matrix that leads from the world into it.
 * Update hashes the lamp and the things that throw shadows, and draws only if the result differs
 * from Stamp; Bind then hands texture and matrix to a shader. Drawing changes the framebuffer,
 * viewport, blending and current shader, so Update belongs before the caller sets up its own.
 * Hashing and drawing both ask Throws, which keeps the two in step.
 */
using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>What the lamp sees, as depths. It is drawn again only when something has come, gone or moved.</summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    private readonly int _size;
    private readonly uint _frame, _texture;
    private readonly ShaderProgram _shader = new("depth", "flat");
    private readonly CardMeshes _meshes;
    private Matrix4x4 _fromWorld;

    public ShadowMap(int size, CardMeshes meshes)
    {
        _size = size;
        _meshes = meshes;
        _texture = Rlgl.LoadTextureDepth(size, size, false);
        _frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_frame, _texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        // The card compares depths itself and smooths over four of them.
        Gl.BindTexture(Gl.Texture2D, _texture);
        Gl.TexParameteri(Gl.Texture2D, Rlgl.TEXTURE_MIN_FILTER, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Rlgl.TEXTURE_MAG_FILTER, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareMode, Gl.CompareToTexture);
        // A read tells how far the compared depth is no greater than the stored one: 1 in the
        // light, 0 in shadow, and between them at an edge.
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareFunction, Gl.LessOrEqual);
        Gl.BindTexture(Gl.Texture2D, 0);
    }

    /// <summary>Changes with what the lamp sees.</summary>
    public int Stamp { get; private set; }

    public void Update(Surroundings surroundings, int layers)
    {
        int stamp = GetStamp(surroundings, layers);
        if (stamp == Stamp) return;
        Stamp = stamp;
        Vector3 lamp = surroundings.Transform.Position;
        float distance = Vector3.Distance(lamp, surroundings.Target);
        // The depths reach from before the target to behind it in proportion to its distance: at
        // 10 they run from 4.5 to 19.
        _fromWorld = Matrix4x4.CreateLookAtLeftHanded(lamp, surroundings.Target, Vector3.UnitZ)
            * Projection.Perspective(surroundings.ShadowAngle, 1, distance * 0.45f, distance * 1.9f);
        Draw(layers);
    }

    /// <summary>Gives the map to the shader that is in use.</summary>
    public void Bind(ShaderProgram shader, int slot)
    {
        shader.SetTexture("shadowMap", slot, _texture);
        shader.Set("shadowMatrix", _fromWorld);
        shader.Set("shadowTexel", 1f / _size);
    }

    public void Dispose()
    {
        _shader.Dispose();
        // Rlgl deletes the attached depth texture together with the framebuffer, so it is not
        // unloaded apart. The meshes belong to the caller.
        Rlgl.UnloadFramebuffer(_frame);
    }

    /// <summary>
    /// Layer 3 passes when the bit of value 8 is set. No material counts as solid paint; paint with
    /// alpha below 1 throws nothing.
    /// </summary>
    private static bool Throws(Renderer renderer, int layers) =>
        renderer is MeshRenderer { Mesh: not null } && (layers >> renderer.Object.Layer & 1) != 0
        && renderer.SharedMaterial is null or { Kind: MaterialKind.Paint, Color.A: >= 1 };

    private static int GetStamp(Surroundings surroundings, int layers)
    {
        var stamp = new HashCode();
        stamp.Add(surroundings);
        stamp.Add(surroundings.Transform.Version);
        foreach (Renderer renderer in Renderer.Running)
        {
            if (!Throws(renderer, layers)) continue;
            stamp.Add(renderer);
            stamp.Add(renderer.Transform.Version);
        }
        return stamp.ToHashCode();
    }

    private void Draw(int layers)
    {
        Rlgl.EnableFramebuffer(_frame);
        Rlgl.Viewport(0, 0, _size, _size);
        Rlgl.EnableDepthTest();
        // OpenGL clears depths only while they may be written, so this comes before the clearing.
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.ClearScreenBuffers();
        Gl.Enable(Gl.PolygonOffsetFill);
        // Pushes the stored depths a little away from the lamp, or lit surfaces would shade
        // themselves in spots through rounding.
        Gl.PolygonOffset(1.5f, 3);
        _shader.Use();
        foreach (Renderer renderer in Renderer.Running)
        {
            if (!Throws(renderer, layers)) continue;
            _shader.Set("place", renderer.Transform.ToWorld * _fromWorld);
            _meshes.DrawShape(((MeshRenderer)renderer).Mesh!);
        }
        Gl.Disable(Gl.PolygonOffsetFill);
        Rlgl.DisableFramebuffer();
    }
}
