namespace Rendmark.Game.Tests.Core;

public sealed class BoardCaptionTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>"A4–A5" is wider than its column, and would lie over "B4–B5".</summary>
    [Fact]
    public void Names_of_deep_blocks_side_by_side_hang_at_two_heights()
    {
        WorldText[] names = [.. new[] { 0, 1, 2 }.Select(column => Name(new Vector3(column, 0, 3.5f), new Cell(1, 2)))];
        WorldText wide = Name(new Vector3(1.5f, 0, 6), new Cell(2, 1));
        _engine.Step();
        Assert.Equal(["A4–A5", "B4–B5", "C4–C5", "B7–C7"], names.Append(wide).Select(name => name.Text));
        Assert.Equal(names[0].Offset, names[2].Offset);
        Assert.Equal(names[0].Offset, wide.Offset);
        Assert.True(names[1].Offset.Y < names[0].Offset.Y - names[0].Size);
    }

    [Fact]
    public void A_raised_name_comes_down_again_when_its_figure_is_used_anew()
    {
        WorldText name = Name(Vector3.Zero, new Cell(1, 1));
        BoardCaption caption = name.Get<BoardCaption>()!;
        float[] heights = Array.ConvertAll([false, true, false], isRaised =>
        {
            caption.IsRaised = isRaised;
            _engine.Step();
            return name.Offset.Y;
        });
        Assert.Equal((heights[0], true), (heights[2], heights[1] > heights[0] + 0.5f));
    }

    private static WorldText Name(Vector3 place, Cell covers)
    {
        SceneObject figure = Stage.Create("Figure");
        figure.Transform.Position = place;
        SceneObject tag = Stage.Create("Tag");
        tag.SetParent(figure, keepWorldPlace: false);
        WorldText text = tag.Add<WorldText>();
        tag.Add<BoardCaption>().Covers = covers;
        return text;
    }
}
