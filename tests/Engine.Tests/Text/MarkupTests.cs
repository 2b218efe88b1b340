/*
 * Checks which tags are taken as markup and which stay in the text as written. Every case lays out
 * a source string through TestFonts and compares the visible text or the colour of each character.
 * The constructor registers the names that the tags refer to.
 */
using Rendmark.Engine.Text;

namespace Rendmark.Engine.Tests.Text;

public sealed class MarkupTests
{
    /// <summary>
    /// xUnit creates the class anew for each case while these registries are static, so the same
    /// names are registered again and again and must accept that.
    /// </summary>
    public MarkupTests()
    {
        StyleSheet.AddFormat("Term", format => format with { IsBold = true });
        StyleSheet.AddColor("red", new Color(1, 0, 0));
        InlinePictures.AddSprite(0, new InlinePicture((_, _) => { }, TakesColor: false));
    }

    /// <summary>
    /// A tag vanishes when its value is valid and, except for a sprite, its closing tag exists. In
    /// "&lt;b&gt;a&lt;b&gt;b&lt;/b&gt;" the end belongs to the inner start, so the outer one stays
    /// as text. A sprite becomes one U+FFFC.
    /// </summary>
    [Theory]
    [InlineData("a <b>bold <i>word</i></b>.", "a bold word.")]
    [InlineData("<b>a<i>b</b>c</i>", "abc")]                                       // crossed, but whole
    [InlineData("<B>a</B><size=30>b</size><color=RED>c</color>", "abc")]
    [InlineData("<color=#FF0000>a</color><color=#FF000080>b</color>", "ab")]
    [InlineData("<style=Term><link=TERM_X>Dazed</link></style>", "Dazed")]
    [InlineData("<sprite=-1>a<sprite=0>", "\uFFFCa\uFFFC")]
    [InlineData("Strike <EntityName> now", "Strike <EntityName> now")]
    [InlineData("<b>never ended", "<b>never ended")]
    [InlineData("ended</i> only", "ended</i> only")]
    [InlineData("<b>a<b>b</b>", "<b>ab")]                                          // only the inner pair is whole
    [InlineData("<color=mud>a</color>", "<color=mud>a</color>")]
    [InlineData("<size=-4>a</size><size=x>b</size><link>c</link>", "<size=-4>a</size><size=x>b</size><link>c</link>")]
    [InlineData("1 < 2 > 0 <> </> <<b>a</b>", "1 < 2 > 0 <> </> <a")]
    [InlineData("one\r\ntwo", "one\ntwo")]
    public void Shows_what_is_no_tag(string source, string shown) => Assert.Equal(shown, TestFonts.Lay(source).Text);

    [Fact]
    public void A_plain_text_shows_its_tags() => Assert.Equal("<b>a</b>", TestFonts.Lay("<b>a</b>", isRich: false).Text);

    [Fact]
    public void Colours_of_inner_tags_win_and_end_with_them()
    {
        TextLayout layout = TestFonts.Lay("a<color=red>b<color=#00FF00>c</color>d</color>e");
        Color red = new(1, 0, 0), green = new(0, 1, 0);
        // Null means that no tag sets a colour. After the inner tag ends, red returns for "d", so
        // colours are nested rather than replaced.
        Assert.Equal([null, red, green, red, null], layout.Characters.Select(character => character.Color));
    }
}
