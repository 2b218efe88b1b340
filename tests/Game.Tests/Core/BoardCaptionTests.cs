/*
 * Checks how captions on the board make their text from the cells they cover and from a count, and
 * how neighbours that would overlap are moved apart. Both tests build figures with a caption
 * through Name, step the headless engine so that the components run, and then read the text or the
 * position.
 */
namespace Rendmark.Game.Tests.Core;

public sealed class BoardCaptionTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>"A4–A5" is wider than its column, and would lie over "B4–B5".</summary>
    [Fact]
    public void Names_of_deep_blocks_side_by_side_make_way_for_each_other()
    {
        SceneObject rig = Stage.Create("Eye");
        rig.Tag = TriggerVolume.CameraTag;
        rig.Transform.Position = new Vector3(1, 40, -25);
        rig.Transform.LocalAngles = new Vector3(55, 0, 0);
        Camera eye = rig.Add<Camera>();
        // The place is the middle of the covered cells: x 0 with z 3.5 and a depth of 2 gives
        // "A4–A5", and x 1.5 with z 6 and a width of 2 gives "B7–C7".
        WorldText[] names = [.. new[] { 0, 1, 2 }.Select(column => Name(new Vector3(column, 0, 3.5f), new Cell(1, 2)))];
        WorldText wide = Name(new Vector3(1.5f, 0, 6), new Cell(2, 1));
        _engine.Step();
        Assert.Equal(["A4–A5", "B4–B5", "C4–C5", "B7–C7"], names.Append(wide).Select(name => name.Text));
        Vector3[] before = Array.ConvertAll(names, name => name.Transform.Position);
        BoardCaption.ArrangeAll(eye, [], new Area(0, 0, Screen.Width, Screen.Height));
        _engine.Step();
        // Rounding to two decimals turns float noise into 0, so the signs say that the middle name
        // alone went down.
        Assert.Equal([0, -1, 0], names.Zip(before, (name, place) => Math.Sign(MathF.Round(name.Transform.Position.Y - place.Y, 2))));
    }

    [Fact]
    public void A_name_follows_the_count_of_its_thing()
    {
        WorldText name = Name(Vector3.Zero, new Cell(1, 1));
        var caption = name.Get<BoardCaption>()!;
        caption.Total = 4;
        // The count also falls, from 3 to 2, so the text can't just keep the highest number.
        foreach ((int count, string text) in ((int, string)[])[(0, "A1 · 0/4"), (3, "A1 · 3/4"), (2, "A1 · 2/4")])
        {
            caption.Count.Value = count;
            _engine.Step();
            Assert.Equal(text, name.Text);
        }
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
