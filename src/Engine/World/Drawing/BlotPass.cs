/*
 * Queues one flat quad for each mesh renderer without light of its own, then draws them through
 * the shared batch, after blending, shader and matrix are set.
 */
namespace Rendmark.Engine.World;

/// <summary>Where there is no shadow map, whatever moves gets a soft blot of shade at its foot, or it would seem to float.</summary>
internal sealed class BlotPass(QuadBatch quads) : IDisposable
{
    private const float Lift = 0.015f, Wider = 2;

    private static readonly Vector4 Shade = new(0, 0, 0, 1.3f), Whole = new(0, 0, 1, 1);

    private readonly ShaderProgram _shader = new("quad", "spot");

    public void Draw(View view, Surroundings surroundings)
    {
        foreach (List<(float, Renderer)> things in (ReadOnlySpan<List<(float, Renderer)>>)[view.Solids, view.Living])
            foreach ((_, Renderer renderer) in things)
                if (renderer is MeshRenderer { Light: null }) Add(renderer.Bounds, surroundings.Transform.Position);
        Blending.Cover();
        _shader.Use();
        _shader.Set("viewProjection", view.ViewProjection);
        quads.Flush();
    }

    public void Dispose() => _shader.Dispose();

    private void Add(Box bounds, Vector3 lamp)
    {
        // Half the size times Wider is the full size, so the quad spans twice the box. Lift keeps
        // it just above the box's bottom.
        Vector3 half = bounds.Size / 2 * Wider, foot = bounds.Center with { Y = bounds.Min.Y + Lift };
        Vector3 fromLamp = foot - lamp;
        // Slides the blot away from the lamp, further when the light is low: 3 across and 4 below
        // the lamp, a height of 1 gives 3/5 * 0.3 = 0.18.
        foot += new Vector3(fromLamp.X, 0, fromLamp.Z) / fromLamp.Length() * bounds.Size.Y * 0.3f;
        Vector3 right = new(half.X, 0, 0), ahead = new(0, 0, half.Z);
        quads.Add(foot - right - ahead, foot + right - ahead, foot + right + ahead, foot - right + ahead, Shade, Whole);
    }
}
