/*
 * Checks labels inside a canvas: the room they ask for, fitting their size to a room, colouring of
 * letter corners, links under a pointer and late font changes. The constructor registers the style
 * "Test" at size 20, and Make builds a label with that style on a canvas of its own. Some results
 * are read right after a setter, others after LayOutNow or an engine step, and that timing is part
 * of what is checked.
 */
using Rendmark.Engine.Interface;
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Text;

public sealed class LabelTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly FontAsset _font = TestFonts.Latin();

    public LabelTests()
    {
        Color grey = new(0.5f, 0.5f, 0.5f);
        StyleSheet.Add("Test", new TextStyle(_font, 600, 20, grey));
        StyleSheet.Add("Test", WidgetStates.Disabled, new TextStyle(_font, 600, 20, Color.Black));
        StyleSheet.AddColor("red", new Color(1, 0, 0));
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_label_takes_the_room_that_its_lines_need()
    {
        Label label = Make<Label>("one two three four");
        SizeToContent fitter = label.Object.Add<SizeToContent>();
        fitter.Vertical = SizeFit.Preferred;
        // The height of 10 is a dummy that the fitter overwrites; the width of 100 makes the text
        // wrap into two lines of 26 each, so 52.
        label.Rect.Size = new(100, 10);
        label.Rect.LayOutNow();
        Assert.Equal(2, label.Layout.Lines.Count);
        Assert.Equal(52, label.Rect.Size.Y, 0.01f);

        label.Text = "one";
        // A new text changes the fitted height in the next step, without a call to LayOutNow.
        _engine.Step();
        Assert.Equal(26, label.Rect.Size.Y, 0.01f);
    }

    [Fact]
    public void Corners_can_be_coloured_until_the_text_changes()
    {
        RichLabel label = Make<RichLabel>("a<color=red>b</color>");
        Color[] corners = label.Corners;
        // Four corners for each of the two letters; the tags take none, so the corners of "b"
        // begin at index 4.
        Assert.Equal(8, corners.Length);
        Assert.Equal(new Color(1, 0, 0), corners[4]);
        for (int i = 0; i < 8; i++) corners[i] = corners[i].WithAlpha(0);
        // The array is changed in place and then handed over by this call. Setting Text builds new
        // corners, so effects that fade letters must start again after it.
        label.ShowCorners();
        Assert.Equal(0, label.Corners[0].A);
        label.Text = "ab";
        Assert.Equal(1, label.Corners[0].A);
    }

    [Fact]
    public void A_fitting_text_tells_the_size_that_it_found()
    {
        Label label = Make<Label>("Thirty-One Springs");
        label.Wraps = false;
        label.Rect.Size = new(100, 30);
        float full = label.Size;
        // From here Size tells the fitted size instead of that of the style. Switching this off
        // restores 20, so the fitted value does not overwrite the full one.
        label.FitsRoom = true;
        float found = label.Size;
        label.FitsRoom = false;
        Assert.Equal(20, full);
        Assert.InRange(found, 10, 19);
        Assert.Equal(20, label.Size);
    }

    /// <summary>Or a text that once had too little room would stay small for ever.</summary>
    [Fact]
    public void A_fitting_text_asks_for_the_room_of_its_full_size()
    {
        Label label = Make<Label>("Thirty-One Springs");
        label.Rect.Size = new(60, 20);
        // Axis 1 is the height. The need is taken before fitting starts and must be equal
        // afterwards, although the label now draws smaller.
        LayoutNeed full = label.Rect.GetNeed(1);
        label.FitsRoom = true;
        Assert.InRange(label.Size, 10, 19);
        Assert.Equal(full, label.Rect.GetNeed(1));
    }

    /// <summary>Or its last line could stay empty.</summary>
    [Fact]
    public void A_fitting_text_keeps_its_size_in_a_room_that_rounding_has_made_smaller()
    {
        Label label = Make<Label>("Thirty-One Springs");
        label.FitsRoom = true;
        // The width has to be set first, since the preferred height depends on where the lines
        // wrap at 130.
        label.Rect.Size = new(130, 0);
        // One float step below the preferred height stands for a rounding error; without some
        // tolerance the search would pick a smaller size.
        label.Rect.Size = new(130, MathF.BitDecrement(label.Rect.GetNeed(1).Preferred));
        Assert.Equal(20, label.Size);
    }

    [Fact]
    public void The_link_under_the_pointer_is_found_wherever_the_text_stands()
    {
        RichLabel label = Make<RichLabel>("<link=A>here</link> not there");
        label.Align = Alignment.LowerRight;
        label.Rect.Size = new(300, 100);
        _engine.Step();
        // World Y grows upwards, so +12 lands inside the single line at the bottom and +50 lies
        // above it. The text ends at this corner and begins one layout width to the left, where
        // the link is.
        Vector3 corner = label.Rect.ToWorldPoint(new(label.Rect.Area.Right, label.Rect.Area.Y, 0));
        float width = label.Layout.Size.X;
        Assert.Equal(0, label.LinkAt(new(corner.X - width + 5, corner.Y + 12)));
        Assert.Equal(-1, label.LinkAt(new(corner.X - 5, corner.Y + 12)));
        Assert.Equal(-1, label.LinkAt(new(corner.X - width + 5, corner.Y + 50)));
    }

    [Fact]
    public void Other_fallback_fonts_reach_labels_that_are_shown()
    {
        Label label = Make<Label>("天地");
        label.Wraps = false;
        float before = label.Layout.Size.X;
        // Assigning the fallbacks reaches the shown label without a step. Both characters are then
        // as wide as the font size: 2 * 20 = 40.
        _font.Fallbacks = [TestFonts.Chinese()];
        Assert.NotEqual(before, label.Layout.Size.X);
        Assert.Equal(40, label.Layout.Size.X, 0.1f);
    }

    private static T Make<T>(string text) where T : Label, new()
    {
        SceneObject canvas = LayoutRect.Create("Canvas").Object;
        canvas.Add<Canvas>();
        T label = LayoutRect.Create("Label", canvas).Object.Add<T>();
        label.Style = "Test";
        label.Text = text;
        return label;
    }
}
