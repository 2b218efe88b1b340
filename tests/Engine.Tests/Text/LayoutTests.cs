/*
 * Checks the text layout without any scene: line breaks, character counts, links, fallback fonts
 * and the search for a fitting size. Texts go through TestFonts, which lays them out with real
 * fonts at size 20, or straight into TextLayouts as a TextJob. Expected widths therefore depend on
 * the metrics of those fonts, and a change of font or size moves the breaks.
 */
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Text;

public sealed class LayoutTests
{
    /// <summary>
    /// "|" marks the expected breaks, and both sides are trimmed before comparing, so spaces at
    /// line ends do not count. A no-break space holds words together until the piece is wider than
    /// a line. A hyphen allows a break in "well-known" but not between digits or before a capital.
    /// A newline at the end opens one more, empty line.
    /// </summary>
    [Theory]
    [InlineData("one two three", 70, "one two|three")]
    [InlineData("one  two", 40, "one|two")]                             // spaces hang over the end, none begins a line
    [InlineData("one\u00A0two three", 70, "one\u00A0two|three")]
    [InlineData("a\u00A0b\u00A0c\u00A0d\u00A0e\u00A0f", 50, "a\u00A0b\u00A0c\u00A0d|e\u00A0f")]    // cut, not broken
    [InlineData("well-known", 60, "well-|known")]
    [InlineData("from 5-10 on", 60, "from|5-10 on")]
    [InlineData("from A1–L3 on", 60, "from|A1–L3|on")]
    [InlineData("the Day-Hire", 70, "the|Day-Hire")]                          // a name stays whole
    [InlineData("one\n\ntwo\n", 900, "one||two|")]
    [InlineData("", 50, "")]
    [InlineData("天地玄黄，宇宙洪荒。", 80, "天地玄|黄，宇宙|洪荒。")]       // a comma never begins a line
    [InlineData("天地玄「黄宇宙」", 80, "天地玄|「黄宇|宙」")]
    [InlineData("동해 물과 백두산이", 90, "동해 물과|백두산이")]            // Korean words stay whole
    public void Breaks_lines_where_readers_expect(string text, float width, string lines) =>
        Assert.Equal(lines.Split('|').Select(line => line.Trim()), TestFonts.LinesOf(TestFonts.Lay(text, width)));

    [Fact]
    public void The_lines_of_a_list_hang_below_its_words()
    {
        TextLayout layout = TestFonts.Lay("Found:\n  • one two three\nfour five six seven", 90);
        // The search starts at 8 to skip the "o" in "Found" and hits the one in "one". The
        // position in the text serves as character index because each character here is a single
        // UTF-16 unit.
        float words = layout.Characters[layout.Text.IndexOf('o', 8)].Left;
        // Five lines: the heading, the item on two lines and the last paragraph on two. Only the
        // second line of the item is indented, and the paragraph after it starts at 0 again.
        Assert.Equal([0, 0, words, 0, 0], layout.Lines.Select(line => line.Left));
        Assert.True(words > 0 && layout.Size.X <= 90.1f);
    }

    [Fact]
    public void A_word_longer_than_the_line_is_cut_and_loses_nothing()
    {
        TextLayout layout = TestFonts.Lay(new string('m', 40), 100);
        Assert.True(layout.Lines.Count > 4);
        Assert.All(layout.Lines, line => Assert.InRange(line.Width, 1, 100.1f));
        // The counts of the lines add up to the 40 letters put in, so a cut neither drops nor
        // repeats a letter.
        Assert.Equal(40, layout.Lines.Sum(line => line.Count));
    }

    [Theory]
    [InlineData("The preferred width of <b>fi ffl</b> AV To.")]
    [InlineData("天地玄黄，宇宙洪荒。")]
    public void A_text_fits_into_the_width_that_it_asked_for(string text)
    {
        // Laid out without a limit, the text reports its natural width. Given back as the limit,
        // that width must hold it on one line in spite of ligatures, kerning and rounding, while
        // one unit less must wrap it.
        float width = TestFonts.Lay(text).Size.X;
        Assert.Single(TestFonts.Lay(text, width).Lines);
        Assert.Equal(2, TestFonts.Lay(text, width - 1).Lines.Count);
    }

    [Fact]
    public void A_link_over_two_lines_is_found_on_both()
    {
        TextLayout layout = TestFonts.Lay("see <link=https://x.org/a>the whole story</link> and <link=B>b</link>", 90);
        TextLink link = layout.Links[0];
        Assert.Equal("https://x.org/a", link.Id);
        Assert.Equal("the whole story".Length, link.Count);

        // First and Count of a link index the characters, not the source with its tags, so they
        // lead straight to the lines that it touches.
        int[] lines = [.. layout.Characters.Skip(link.First).Take(link.Count).Select(character => character.Line).Distinct()];
        Assert.True(lines.Length > 1);
        foreach (int line in lines)
        {
            TextCharacter letter = layout.Characters.First(c => c.Line == line && c.Link == 0 && c.IsVisible);
            // Y grows downwards within a layout, so Top + 5 lies inside the line.
            Vector2 middle = new((letter.Left + letter.Right) / 2, layout.Lines[line].Top + 5);
            Assert.Equal(0, layout.LinkAt(middle));
        }
        // The first point is over "see", the second left of the text and the third far below it.
        // LinkAt gives the index in Links, or -1 for none.
        Assert.Equal(-1, layout.LinkAt(new(2, 5)));
        Assert.Equal(-1, layout.LinkAt(new(-5, 5)));
        Assert.Equal(-1, layout.LinkAt(new(5, 5000)));
    }

    [Theory]
    [InlineData("ab c\nd", 6, 4)]
    [InlineData("office", 6, 6)]             // letters that the font joins still count one by one
    [InlineData("e\u0301t", 3, 3)]
    [InlineData("a😀b", 3, 3)]               // a character outside the first plane is one, not two
    [InlineData("a\u00A0\tb", 4, 2)]
    [InlineData("\u0001\r", 2, 0)]
    public void Counts_characters_and_tells_which_can_be_seen(string text, int count, int visible)
    {
        TextLayout layout = TestFonts.Lay(text);
        Assert.Equal(count, layout.Characters.Count);
        Assert.Equal(visible, layout.Characters.Count(character => character.IsVisible));
    }

    [Fact]
    public void Half_a_character_is_one_that_is_damaged() =>
        Assert.Equal(3, TestFonts.Lay("a" + "😀"[0] + "b").Characters.Count);

    [Fact]
    public void Other_fallback_fonts_lay_a_text_out_again()
    {
        FontAsset font = TestFonts.Latin();
        var job = new TextJob("天地", new TextStyle(font, 600, 20, Color.White), 20);
        float without = TextLayouts.Get(job).Size.X;
        int told = 0;
        void Count() => told++;
        // The event is static, so the handler is taken off again; otherwise it would stay attached
        // after the test.
        TextLayouts.Outdated += Count;
        font.Fallbacks = [TestFonts.Chinese()];
        TextLayouts.Outdated -= Count;
        Assert.Equal(1, told);
        // The same job is asked for again, so a layout kept from before the change would still
        // have the old width.
        Assert.Equal(40, TextLayouts.Get(job).Size.X, 0.5f);
        Assert.NotEqual(40, without, 0.5f);
    }

    [Fact]
    public void Fonts_that_name_each_other_find_an_end()
    {
        FontAsset first = TestFonts.Latin(), second = TestFonts.Latin();
        first.Fallbacks = [second];
        second.Fallbacks = [first];
        // Neither font has the character, and each names the other as fallback. The search must
        // stop and return a face of the font that was asked.
        Assert.Contains(first.FindFor('天', 600, false), first.Faces);
    }

    [Fact]
    public void A_missing_font_is_logged_once_and_breaks_nothing()
    {
        using var engine = new Headless();
        var font = new FontAsset("Gone", new FontFace("gone/gone.ttf", 400));
        // The width of 30 forces wrapping, so the missing font is needed for more than one piece
        // of text, yet a single entry is expected. The characters are still counted: 3 + 1 + 5 =
        // 9.
        TextLayout layout = TextLayouts.Get(new("two words", new TextStyle(font, 400, 20, Color.White), 20, 30));
        Assert.Equal(9, layout.Characters.Count);
        Assert.Contains("npm ci", Assert.Single(engine.Entries).Text);
    }

    [Theory]
    [InlineData(400, 30, false, 23, 23)]      // one line, as high as the room
    [InlineData(150, 200, false, 12, 20)]     // one line, as long as the room
    [InlineData(150, 200, true, 24, 40)]      // two lines are larger
    [InlineData(10, 200, true, 12, 12)]       // and no word is ever cut for the sake of size
    public void Finds_the_largest_size_that_fits(float width, float height, bool wraps, float least, float most)
    {
        // Size 40 is the upper limit of the search and 12 the lower. Without wrapping the job has
        // no width, so the room alone limits the line. In a room 10 wide no word fits at 12
        // either, and the result is still 12.
        TextJob job = TestFonts.Job("Thirty-One Springs", wraps ? width : float.PositiveInfinity) with { Size = 40 };
        Assert.InRange(TextLayouts.FindSize(job, new(width, height), smallest: 12), least, most);
    }
}
