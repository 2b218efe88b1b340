/*
 * Builds a shader from two embedded sources and hands it values by name. The constructor puts the
 * same switches before both sources, so that one pair can serve several qualities. Use comes
 * before any Set or SetTexture: these write to the program that is current, while the places they
 * look up belong to this one.
 */
using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>A shader from the sources beside it, with switches that choose its parts.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly Shader _shader;
    private readonly Dictionary<string, int> _places = [];

    public ShaderProgram(string vertex, string fragment, params string[] switches)
    {
        _shader = Raylib.LoadShaderFromMemory(ReadSource(vertex + ".vert", switches), ReadSource(fragment + ".frag", switches));
        // Raylib answers a failed compilation with its default shader, so only the id shows the
        // failure.
        if (_shader.Id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The shader {vertex} with {fragment} does not compile.");
    }

    /// <summary>Makes the program current; values can be set only after this.</summary>
    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Set(string name, float value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector2 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(PlaceOf(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* data = values) Rlgl.SetUniform(PlaceOf(name), data, (int)ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>
    /// The runtime stores its row-vector matrices exactly as OpenGL reads column-vector ones. (Raylib's own call would
    /// need the transpose.)
    /// </summary>
    public void Set(string name, Matrix4x4 value) => Gl.UniformMatrix4fv(PlaceOf(name), 1, 0, (float*)&value);

    public void SetTexture(string name, int slot, uint texture)
    {
        // A sampler takes the number of a slot, not the id of a texture. Slot 0 is made active
        // again at the end, since later calls may bind without choosing one.
        Rlgl.SetUniform(PlaceOf(name), &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);

    private int PlaceOf(string name)
    {
        if (_places.TryGetValue(name, out int place)) return place;
        // A name that the shader lacks gives -1, which is remembered too. OpenGL ignores values
        // set there, so a value whose use a switch has left out has no effect.
        return _places[name] = Raylib.GetShaderLocation(_shader, name);
    }

    private static string ReadSource(string name, string[] switches)
    {
        using Stream stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream("Shaders." + name)!;
        using var reader = new StreamReader(stream);
        // The version must stand first in the text, so the sources carry none. A switch may bring
        // a value: "FIRES 4" becomes "#define FIRES 4".
        return $"#version 330\n{string.Concat(switches.Select(text => $"#define {text}\n"))}{reader.ReadToEnd()}";
    }
}
