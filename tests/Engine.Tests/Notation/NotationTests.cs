/*
 * Feeds small XML texts to the content reader and checks the objects, references, handlers and
 * error messages that come out. Read gathers problems in a list instead of failing, so that tests
 * of good content can demand an empty list and tests of bad content a single entry. The class
 * Stall and its companions supply the fields that the texts fill.
 */
using System.Text;
using Rendmark.Engine.Notation;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Notation;

public sealed class NotationTests
{
    private readonly List<string> _problems = [];

    private List<SceneObject> Read(string text)
    {
        var reader = new ContentReader((_, _) => null, problem => _problems.Add(problem.ToString()));
        Markup root = reader.Parse("shop.xml", new MemoryStream(Encoding.UTF8.GetBytes(text)))!;
        // Parse gives null for text that is not well-formed XML. The problem is in the list by
        // then, and there are no objects to read.
        return root == null ? [] : reader.ReadObjects("shop.xml", root);
    }

    [Fact]
    public void A_scene_is_read_with_places_fields_records_and_references()
    {
        // The keeper refers to an id that is declared further down, while "#axe" points back to a
        // ware already read. The last element shows that a component can stand without an Object
        // around it: it gets an object of its own, called "Guest".
        List<SceneObject> roots = Read("""
            <Scene>
              <Object name="Shop" tag="Market" layer="5" at="1 0 2.5">
                <Stall keeper="#smith" open="false" mood="Busy Loud" corner="3 4" tint="#FF0000" tools="axe, saw">
                  <Wares>
                    <Ware id="axe" label="Axe, two-handed" price="12"/>
                    <RareWare price="90" next="#axe"/>
                  </Wares>
                  <Best class="RareWare" price="100"/>
                </Stall>
                <Object name="Back room" active="false"><Keeper id="smith"/></Object>
              </Object>
              <Keeper name="Guest"/>
            </Scene>
            """);

        Assert.Empty(_problems);
        Assert.Equal(["Shop", "Guest"], roots.Select(root => root.Name));
        SceneObject shop = roots[0];
        Assert.Equal(("Market", 5, new Vector3(1, 0, 2.5f)), (shop.Tag, shop.Layer, shop.Transform.LocalPosition));
        Stall stall = shop.Get<Stall>()!;
        // The identity counts here: the field must hold the very component of the child, not an
        // equal one.
        Assert.Same(shop.Children[0].Get<Keeper>(), stall.Keeper);
        Assert.False(shop.Children[0].IsSwitchedOn);
        // Two words in a flags field are joined: Busy (1) and Loud (2) give 3.
        Assert.Equal((false, Mood.Busy | Mood.Loud, new Cell(3, 4), new Color(1, 0, 0)),
            (stall.Open, stall.Mood, stall.Corner, stall.Tint));
        Assert.Equal(["axe", "saw"], stall.Tools);
        Assert.Equal([12, 90], stall.Wares.Select(ware => ware.Price));
        Assert.Same(stall.Wares[0], Assert.IsType<RareWare>(stall.Wares[1]).Next);
        Assert.Equal(100, stall.Best!.Price);
        // The text does not mention this field, so it keeps the value from its initialiser.
        Assert.Equal(7, stall.Untouched);
    }

    [Fact]
    public void Handlers_get_nothing_a_constant_or_the_value()
    {
        Stall stall = Read("""
            <Stall rung="#this.Hear; #this.HearMany(10)" paid="#this.HearMany" opened="#this.Greet(#smith)">
              <Object><Keeper id="smith"/></Object>
            </Stall>
            """)[0].Get<Stall>()!;

        Assert.Empty(_problems);
        stall.Rung.Raise();
        stall.Paid.Raise(100);
        stall.Opened.Raise();
        // Hear adds 1, HearMany(10) adds 10 and the raised value adds 100, so 111 shows that each
        // handler ran exactly once.
        Assert.Equal(111, stall.Heard);
        // The element has no name attribute, and its object is then called "Object".
        Assert.Equal("Object", stall.Greeted!.Object.Name);
    }

    [Theory]
    [InlineData("<Stall><Stal/></Stall>", 1, "no Component called Stal")]
    [InlineData("<Stall\n  colour='red'/>", 2, "Stall has no field colour")]
    [InlineData("<Stall>\n<Wares><Wear/></Wares></Stall>", 2, "no Ware called Wear")]
    [InlineData("<Stall open='perhaps'/>", 1, "\"perhaps\" is not true or false")]
    [InlineData("<Stall corner='1 2 3'/>", 1, "\"1 2 3\" is not a Cell")]
    [InlineData("<Stall mood='3'/>", 1, "Busy, Loud")]
    [InlineData("<Stall season='Summer Winter'/>", 1, "Summer, Winter")]
    [InlineData("<Stall untouched='1.5'/>", 1, "whole number")]
    [InlineData("<Stall>\n<Stall keeper='#smith'/></Stall>", 2, "has the id \"smith\"")]
    [InlineData("<Stall id='a' keeper='#a'/>", 1, "\"#a\" is not a Keeper")]
    [InlineData("<Stall rung='#this.Here'/>", 1, "no public method Here")]
    [InlineData("<Stall rung='#this.HearMany'/>", 1, "no public method HearMany that fits")]
    [InlineData("<Stall rung='Hear'/>", 1, "write \"#id.Method\"")]
    [InlineData("<Stall>\n<Keeper id='a'/><Object><Keeper id='a'/></Object></Stall>", 2, "taken already")]
    [InlineData("<Stall>\n<Keeper></Stall>", 2, "does not match")]
    public void Each_mistake_is_reported_at_its_line(string text, int line, string message)
    {
        Read(text);
        // One mistake must give one message, without others that merely follow from it.
        string problem = Assert.Single(_problems);
        Assert.StartsWith($"shop.xml:{line}: ", problem);
        Assert.Contains(message, problem);
    }
}
