/*
 * Checks how records turn into JSON text and back. The private types below hold one field for each
 * case, and the tests compare exact text, values after reading, hooks and errors. The rules they
 * pin down: fields are written in order with those of the base class first, unfit values are
 * skipped when read, and broken text throws.
 */
using System.Numerics;
using System.Text.Json;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Storage;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Storage;

public sealed class JsonTests
{
    [Flags]
    private enum Mood { Calm = 0, Merry = 1, Brave = 2, Lost = -4 }

    private struct Purse
    {
        public int Gold;
        public string Owner;
    }

    /// <summary>
    /// Shows which members count: public fields and private ones with Saved do, while NotSaved
    /// fields, static fields and properties are left out.
    /// </summary>
    private class Creature
    {
        public string Name = "nameless";
        [Saved] private int _age = 7;
        [NotSaved] public string Rumour = "untold";
        public static int Count = 3;

        public int Age => _age;
    }

    /// <summary>
    /// The initial values are deliberately not the defaults of their types, so a test can tell a
    /// field left alone from one that was reset.
    /// </summary>
    private sealed class Hero : Creature
    {
        public Mood Mood = Mood.Merry | Mood.Brave;
        public long Born = long.MaxValue;
        public float Luck = 0.1f;
        public bool IsAwake = true;
        public Vector3 Place = new(1.5f, 0, -2);
        public Quaternion Turn = Quaternion.Identity;
        public Cell3 Cell = new(1, -2, 3);
        public Purse Purse = new() { Gold = 5 };
        public Creature? Pet;
        public List<string>? Songs;
        public int[] Wounds = [1, 2];
        public string? Title;
    }

    [Fact]
    public void Every_kind_of_field_has_its_own_form()
    {
        string text = Json.ToText(new Hero { Name = "Öda \"Quick\" Вир" });
        // Null has a form that depends on the type: a string becomes "", a list [], and a record
        // such as Pet null. Flags are written as their number, here 1 + 2 = 3, and letters outside
        // ASCII are not escaped.
        Assert.Equal(
            """{"Name":"Öda \"Quick\" Вир","_age":7,"Mood":3,"Born":9223372036854775807,"Luck":0.1,"IsAwake":true,"""
            + "\"Place\":{\"x\":1.5,\"y\":0,\"z\":-2},\"Turn\":{\"x\":0,\"y\":0,\"z\":0,\"w\":1},"
            + "\"Cell\":{\"x\":1,\"y\":-2,\"z\":3},\"Purse\":{\"Gold\":5,\"Owner\":\"\"},"
            + "\"Pet\":null,\"Songs\":[],\"Wounds\":[1,2],\"Title\":\"\"}", text);
        // Compares texts, not objects: the null Songs and Title come back as an empty list and an
        // empty string, which are written alike.
        Assert.Equal(text, Json.ToText(Json.Read<Hero>(text)));
        Assert.Equal(text, Json.ToText(Json.Read<Hero>(Json.ToText(Json.Read<Hero>(text), indented: true))));
    }

    [Fact]
    public void What_does_not_fit_leaves_fields_as_they_were()
    {
        // Each value but Title has the wrong kind or does not fit: 1.5 is no whole number, 1e99 is
        // too large for a float. Place is read part by part, so y becomes 4 while x and z stay.
        Hero read = Json.Read<Hero>(
            """
            {"Unknown":{"deep":[1,{"Name":"x"}]},"Name":5,"_age":"old","Mood":true,"Born":1.5,"Luck":1e99,"IsAwake":1,
             "Place":{"y":4,"q":[]},"Turn":[1],"Purse":"full","Pet":[],"Wounds":null,"Songs":{"a":1},"Title":"Earl"}
            """);
        Assert.Equal(("nameless", 7, Mood.Merry | Mood.Brave, long.MaxValue), (read.Name, read.Age, read.Mood, read.Born));
        Assert.Equal((0.1f, true, new Vector3(1.5f, 4, -2)), (read.Luck, read.IsAwake, read.Place));
        Assert.Equal((Quaternion.Identity, 5, null), (read.Turn, read.Purse.Gold, read.Pet));
        Assert.Equal((null, "Earl"), (read.Songs, read.Title));
        Assert.Equal([1, 2], read.Wounds);
    }

    [Fact]
    public void Reading_over_a_record_keeps_it_and_what_the_text_lacks()
    {
        var pet = new Creature { Name = "Moss", Rumour = "bites" };
        var hero = new Hero { Name = "Ida", Title = "Baker", Pet = pet, Songs = ["one"] };
        List<string> songs = hero.Songs;

        // Only the outermost record is filled in place. Pet is replaced by a new Creature, so its
        // name is "nameless" again and not "Moss", and Songs gets a new list while the old one
        // keeps "one".
        Json.ReadOver(hero, """{"Pet":{"_age":3},"Songs":["two","three"]}""");

        Assert.Equal(("Ida", "Baker"), (hero.Name, hero.Title));
        Assert.Equal(("nameless", 3, "untold"), (hero.Pet!.Name, hero.Pet.Age, hero.Pet.Rumour));
        Assert.NotSame(pet, hero.Pet);
        Assert.Equal(["two", "three"], hero.Songs);
        Assert.Equal(["one"], songs);
    }

    /// <summary>
    /// Besides text that is no JSON or is cut off, this covers valid JSON whose outermost value is
    /// no object, and a closing brace too many.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("a hero")]
    [InlineData("""{"Name":"Ida" """)]
    [InlineData("""{"Name":"Ida"}}""")]
    [InlineData("""{"Name":"Ida","Pet":{"Name":""")]
    public void Broken_text_is_an_error(string text) =>
        Assert.ThrowsAny<JsonException>(() => Json.Read<Hero>(text));

    /// <summary>
    /// Has no constructor without parameters, so reading has to make it without running its
    /// constructor or field initializers.
    /// </summary>
    private sealed class Knot : IBeforeWriting, IAfterReading
    {
        public static readonly List<string> Calls = [];

        public Knot(string name) => Name = name;

        public string Name;
        public string Lost = "filled by the constructor only";
        public List<Knot> Inner = [];

        public void BeforeWriting() => Calls.Add("write " + Name);
        public void AfterReading() => Calls.Add("read " + Name);
    }

    [Fact]
    public void Hooks_run_on_inner_records_first_and_no_empty_constructor_is_needed()
    {
        // The list is static and outlives a test, so it is emptied first.
        Knot.Calls.Clear();
        string text = Json.ToText(new Knot("outer") { Inner = [new Knot("a"), new Knot("b")] });
        Knot read = Json.Read<Knot>("""{"Name":"outer","Inner":[{"Name":"a"}]}""");

        Assert.Equal(["write a", "write b", "write outer", "read a", "read outer"], Knot.Calls);
        Assert.Contains("\"Name\":\"b\"", text);
        // Neither field is in the text for "a", and the initializer of Lost did not run; what was
        // left null is filled with an empty string and an empty list.
        Assert.Equal(("", 0), (read.Inner[0].Lost, read.Inner[0].Inner.Count));
    }

    private sealed class Note
    {
        public object? Data;
        public double Number;
    }

    /// <summary>
    /// Pairs of a value and its expected text; a SceneObject is no plain value and is written as
    /// null.
    /// </summary>
    public static readonly TheoryData<object?, string> Notes = new()
    {
        { "key", "\"key\"" }, { 4, "4" }, { 2.5f, "2.5" }, { true, "true" }, { null, "null" }, { new SceneObject("alive"), "null" },
    };

    [Theory, MemberData(nameof(Notes))]
    public void A_field_for_anything_holds_plain_values_only(object? data, string written)
    {
        // JSON has no form for NaN, so it is written as null too.
        string text = Json.ToText(new Note { Data = data, Number = double.NaN });
        Assert.Equal($$"""{"Data":{{written}},"Number":null}""", text);
        Assert.Equal(data is SceneObject ? null : data, Json.Read<Note>(text).Data);
    }

    private sealed class Chest
    {
        public SceneObject? Lid;
    }

    [Fact]
    public void A_field_without_a_form_is_named()
    {
        // Lid is null, so it is the declared type of the field that is refused. In a field of type
        // object the same kind of value is written as null instead.
        string message = Assert.Throws<NotSupportedException>(() => Json.ToText(new Chest())).Message;
        Assert.Contains("Chest.Lid", message);
    }
}
