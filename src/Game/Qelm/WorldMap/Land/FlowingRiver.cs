using Rendmark.Look;

namespace Orvik.Qelm.WorldMap;

/// <summary>Lays ripples along the painted river of a land. They flow when their texture is moved.</summary>
public sealed class FlowingRiver : Graphic
{
    private const float Step = 20;

    public Picture Ripples = null!;
    public string LandName = "";

    /// <summary>How much of the river one picture of ripples covers: along it, and across.</summary>
    public Vector2 Size = new(280, 26);

    protected override void Build(Shape shape)
    {
        if (GetReady(Ripples) is not { } ready || Land.Find(LandName) is not { } land) return;
        shape.Texture = ready;
        Vector2[] course = Array.ConvertAll(land.FollowRiver(Step), at => new Vector2(at.X - Land.Width / 2, Land.Height / 2 - at.Y));
        for (int i = 0; i + 2 < course.Length; i++)
        {
            Vector2 bank = ToBank(course[i + 1] - course[i]), nextBank = ToBank(course[i + 2] - course[i + 1]);
            float from = i * Step / Size.X, to = from + Step / Size.X;
            shape.Corners.Add(new(course[i] - bank, new(from, 1), Color.White));
            shape.Corners.Add(new(course[i] + bank, new(from, 0), Color.White));
            shape.Corners.Add(new(course[i + 1] + nextBank, new(to, 0), Color.White));
            shape.Corners.Add(new(course[i + 1] - nextBank, new(to, 1), Color.White));
        }
    }

    private Vector2 ToBank(Vector2 flow) => Vector2.Normalize(new Vector2(-flow.Y, flow.X)) * Size.Y / 2;
}
