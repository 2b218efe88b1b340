namespace Rendmark.Engine.World;

/// <summary>
/// The meshes and the light of everything that was drawn lately. What nobody has drawn for some seconds gives its
/// memory back, so that scenes can come and go.
/// </summary>
internal sealed class CardMeshes(DrawingQuality quality) : IDisposable
{
    private const int FramesToKeep = 300;

    private readonly Dictionary<Mesh, CardMesh> _meshes = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<MeshRenderer, OwnLight> _lights = new(ReferenceEqualityComparer.Instance);
    private readonly List<object> _unused = [];
    private uint[] _shades = [];
    private int _frame;

    /// <summary>
    /// Set while a whole board is drawn on a slow machine, where each triangle costs as much as many pixels. A figure in
    /// a dialog is large, and alone.
    /// </summary>
    public bool IsCoarse { get; set; }

    /// <summary>Draws the shape alone, for shadows and silhouettes.</summary>
    public void DrawShape(Mesh mesh)
    {
        CardMesh card = Find(VersionOf(mesh));
        card.Draw(card.Array);
    }

    public void Draw(MeshRenderer renderer, Surroundings surroundings)
    {
        CardMesh card = Find(VersionOf(renderer.Mesh!));
        card.Draw(renderer.Light == null && quality.LightsPixels ? card.Array : FindLight(renderer, card, surroundings).Array);
    }

    /// <summary>Counts a thing as drawn whose picture served again.</summary>
    public void Keep(MeshRenderer renderer)
    {
        if (renderer.Mesh != null && _meshes.TryGetValue(VersionOf(renderer.Mesh), out CardMesh? mesh)) mesh.LastUsed = _frame;
        if (_lights.TryGetValue(renderer, out OwnLight? light)) light.LastUsed = _frame;
    }

    /// <summary>Once a frame.</summary>
    public void Sweep()
    {
        if (++_frame % 60 != 0) return;
        foreach ((MeshRenderer renderer, OwnLight light) in _lights)
            if (_frame - light.LastUsed > FramesToKeep) _unused.Add(renderer);
        foreach ((Mesh mesh, CardMesh card) in _meshes)
            if (_frame - card.LastUsed > FramesToKeep) _unused.Add(mesh);
        foreach (object unused in _unused)
        {
            if (unused is MeshRenderer renderer && _lights.Remove(renderer, out OwnLight? light)) light.Dispose();
            if (unused is Mesh mesh && _meshes.Remove(mesh, out CardMesh? card)) card.Dispose();
        }
        _unused.Clear();
    }

    public void Clear()
    {
        foreach (OwnLight light in _lights.Values) light.Dispose();
        foreach (CardMesh mesh in _meshes.Values) mesh.Dispose();
        _lights.Clear();
        _meshes.Clear();
    }

    public void Dispose() => Clear();

    private Mesh VersionOf(Mesh mesh) => IsCoarse ? mesh.Coarse ?? mesh : mesh;

    private CardMesh Find(Mesh mesh)
    {
        if (!_meshes.TryGetValue(mesh, out CardMesh? card)) _meshes[mesh] = card = new CardMesh(mesh);
        card.LastUsed = _frame;
        return card;
    }

    private OwnLight FindLight(MeshRenderer renderer, CardMesh card, Surroundings surroundings)
    {
        if (!_lights.TryGetValue(renderer, out OwnLight? light) || light.Mesh != card)
        {
            light?.Dispose();
            _lights[renderer] = light = new OwnLight(card);
        }
        light.LastUsed = _frame;
        int stamp = quality.LightsPixels ? 1 : HashCode.Combine(renderer.Transform.Version, renderer.Color, surroundings);
        if (light.Stamp == stamp) return light;
        light.Stamp = stamp;
        if (quality.LightsPixels) light.Fill(renderer.Light!);
        else light.Fill(Shade(renderer, surroundings));
        return light;
    }

    private ReadOnlySpan<uint> Shade(MeshRenderer renderer, Surroundings surroundings)
    {
        int count = VersionOf(renderer.Mesh!).Vertices.Length;
        if (_shades.Length < count) _shades = new uint[count];
        VertexShading.Shade(renderer, VersionOf(renderer.Mesh!), surroundings, _shades);
        return _shades.AsSpan(0, count);
    }
}
