/*
 * Checks four visual effects in a headless engine: the letter-by-letter fade of a text, the
 * highlighting and opening of links, the pulse of a picture and the fading edges of a scroll list.
 * The tests start an effect, step frames and read back the colours, places or opacity it has
 * produced. ClickOn needs a one-line text as AddText makes it, because it aims at the middle of
 * the rect's height.
 */
using Rendmark.Look;

namespace Rendmark.Game.Tests.UI;

public sealed class EffectTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly SceneObject _canvas = LayoutRect.Create("Canvas").Object;

    public EffectTests()
    {
        TextStyles.Register();
        _canvas.Add<Canvas>();
        Stage.Create("Events").Add<EventSystem>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_text_fades_in_letter_by_letter()
    {
        Label text = AddText("ab cd");
        Routine fade = text.RollingFadeText(25, 8);
        Assert.All(text.Corners, corner => Assert.Equal(0, corner.A));
        _engine.Step(3);
        float first = text.Corners[0].A, second = text.Corners[4].A;
        // A character has four corners, so 4 * 4 is the first corner of character 4, the d; the
        // space counts as a character too.
        Assert.True(first > second && second > 0 && text.Corners[4 * 4].A == 0);
        _engine.Step(5);
        Assert.True(text.Corners[0].A < 1);
        _engine.Step(1);
        Assert.Equal(1, text.Corners[0].A);
        _engine.Step(3);
        // The first letter is full after 9 frames, but the routine runs until frame 13, four
        // characters further on.
        Assert.True(fade.IsRunning);
        _engine.Step(1);
        Assert.False(fade.IsRunning);
    }

    [Fact]
    public void A_link_lights_up_under_the_pointer_and_opens_pages_only()
    {
        Action<string> browser = Browser.Show;
        List<string> opened = [];
        // Browser.Show is static, so it is replaced for the test and put back in the finally block
        // even if an assertion fails.
        Browser.Show = opened.Add;
        try
        {
            Label text = AddText("<link=https://example.com/faq>one</link><link=file:///etc/passwd>two</link>");
            OpenTextHyperlink opener = text.Object.Add<OpenTextHyperlink>();
            Color own = text.Corners[0];
            ClickOn(text, 0);
            Assert.True(opener.isLinkHighlighted);
            Assert.Equal(opener.hoverColor, text.Corners[0]);
            // Character 4 is the w of the second link. That link lights up like the first, but its
            // file address must not reach Browser.Show.
            ClickOn(text, 4);
            Assert.Equal((own, opener.hoverColor), (text.Corners[0], text.Corners[4 * 4]));
            Pointer.MoveTo(Vector2.Zero);
            _engine.Step();
            Assert.False(opener.isLinkHighlighted);
            Assert.Equal(own, text.Corners[4 * 4]);
            Assert.Equal(["https://example.com/faq"], opened);
        }
        finally
        {
            Browser.Show = browser;
        }
    }

    [Fact]
    public void A_pulse_is_a_ghost_that_grows_and_fades_behind_the_picture()
    {
        Image image = LayoutRect.Create("Heart", _canvas).Object.Add<Image>();
        var effect = UIPulseGraphicEffect.Get(image);
        Assert.Same(effect, UIPulseGraphicEffect.Get(image));
        effect.Pulse(1.5f, 0.75f, 0.5f);
        _engine.Step(15);
        Assert.InRange(effect.Intensity, 1.3f, 1.4f);
        Assert.InRange(effect.Alpha, 0.2f, 0.25f);

        var shape = new Shape();
        shape.Add(image.Rect.Area);
        ((IShapeEditor)effect).Edit(shape);
        // Edit puts the four corners of the ghost before the four of the picture: 4 + 4 = 8. The
        // ghost has the picture's places multiplied by Intensity and takes its opacity from Alpha,
        // while the picture stays opaque.
        Assert.Equal(8, shape.Corners.Count);
        Assert.Equal(shape.Corners[4].Place * effect.Intensity, shape.Corners[0].Place);
        Assert.Equal((effect.Alpha, 1), (shape.Corners[0].Color.A, shape.Corners[4].Color.A));
    }

    [Fact]
    public void A_list_fades_out_at_the_ends_where_there_is_more()
    {
        LayoutRect window = LayoutRect.Create("Window", _canvas), content = LayoutRect.Create("Content", window.Object);
        content.Pivot = new(0.5f, 1);
        content.Size = new(100, 300);
        UIScrollerWithMaskEdges list = window.Object.Add<UIScrollerWithMaskEdges>();
        list.ScrollView = window.Object.Add<ScrollView>();
        list.LowMaskEdge = LayoutRect.Create("Low", _canvas).Object.Add<OpacityGroup>();
        list.HighMaskEdge = LayoutRect.Create("High", _canvas).Object.Add<OpacityGroup>();
        list.ScrollView.Changed.Bind(BoundCall.Find(list, nameof(list.ApplyMaskEdgesWithScrolling), null, typeof(Vector2))!);

        list.SyncTo(showScrollable: true, updateContentTransform: false);
        Assert.Equal((1, 0), (list.LowMaskEdge.Alpha, list.HighMaskEdge.Alpha));
        list.ScrollView.Position = new(0, 0.5f);
        _engine.Step(20);
        Assert.Equal((1, 1), (list.LowMaskEdge.Alpha, list.HighMaskEdge.Alpha));
        // 0.01 already counts as the low end, so the edge there fades out although the position is
        // not quite 0.
        list.ScrollView.Position = new(0, 0.01f);
        _engine.Step(20);
        Assert.Equal((0, 1), (list.LowMaskEdge.Alpha, list.HighMaskEdge.Alpha));

        // Pressed, an end leads on by one window, and no farther than the list goes.
        list.ScrollToHigh();
        Assert.Equal(0.01f + window.Size.Y / list.ScrollView.Hidden.Y, list.ScrollView.Position.Y, 0.001f);
        // Three windows would lead below 0; the position has to stop there.
        for (int i = 0; i < 3; i++) list.ScrollToLow();
        Assert.Equal(0, list.ScrollView.Position.Y);
    }

    private Label AddText(string text)
    {
        LayoutRect rect = LayoutRect.Create("Text", _canvas);
        rect.Size = new(600, 60);
        RichLabel label = rect.Object.Add<RichLabel>();
        label.Text = text;
        return label;
    }

    private void ClickOn(Label text, int character)
    {
        TextCharacter letter = text.Layout.Characters[character];
        Area cover = ScreenSpace.Cover(text.Rect);
        Pointer.MoveTo(new(cover.X + (letter.Left + letter.Right) / 2, cover.Center.Y));
        Pointer.Press(0);
        // Press and release get a frame each, or the input could not see them as two states.
        _engine.Step();
        Pointer.Release(0);
        _engine.Step();
    }
}
