/*
 * Checks that the variables of a blackboard survive being written to text and read back. Serialize
 * turns one board into text, and Deserialize lays that text over another board and returns whether
 * it could be read. The boards are filled differently beforehand, which shows what is overwritten,
 * added or kept.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class SavedVariablesTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    private static Blackboard AddBoard(params (string Name, object Value)[] variables)
    {
        Blackboard board = Stage.Create("board").Add<Blackboard>();
        foreach ((string name, object value) in variables) board.Source.SetValue(name, value);
        return board;
    }

    [Fact]
    public void Variables_of_every_kind_come_back_from_a_text()
    {
        // The values are chosen to be mistaken easily: 2f could return as an integer, the quotes
        // must be escaped, "1" must remain a text, and "a, b" must stay one item.
        string text = AddBoard(("Sticks", 3), ("Depth", 2.5f), ("Whole", 2f), ("Paid", true), ("Name", "Ostra \"Chalk\" Venn"),
            ("Act", Act.ActII), ("Place", new Vector3(1, 0, -2.5f)), ("Friends", new List<string> { "1", "a, b" }),
            ("Acts", new List<Act> { Act.ActI, Act.ActIII }), ("Nobody", new List<int>())).Serialize();

        // Sticks is overwritten with 3, Own is missing from the text and keeps its 7, and the
        // remaining variables are created with their types.
        Blackboard loaded = AddBoard(("Sticks", 1), ("Own", 7));
        Assert.True(loaded.Deserialize(text));
        Assert.Equal((3, 7, 2.5f, 2f), (loaded.GetValue<int>("Sticks"), loaded.GetValue<int>("Own"),
            loaded.GetValue<float>("Depth"), loaded.GetValue<float>("Whole")));
        Assert.Equal((true, "Ostra \"Chalk\" Venn", Act.ActII),
            (loaded.GetValue<bool>("Paid"), loaded.GetValue<string>("Name"), loaded.GetValue<Act>("Act")));
        Assert.Equal(new Vector3(1, 0, -2.5f), loaded.GetValue<Vector3>("Place"));
        Assert.Equal(["1", "a, b"], loaded.GetValue<List<string>>("Friends")!);
        Assert.Equal([Act.ActI, Act.ActIII], loaded.GetValue<List<Act>>("Acts")!);
        Assert.Empty(loaded.GetValue<List<int>>("Nobody")!);
        // A board without variables of its own must accept the text too.
        Assert.Equal(text, AddBoard().Deserialize(text) ? text : "");
    }

    [Fact]
    public void Things_with_a_guid_are_found_again_and_others_stay_as_the_scene_has_them()
    {
        SceneObject door = Content.TestContent.ReadObject("<Object name='Door'><GameEntity guid='door-1'/></Object>");
        SceneObject bush = Stage.Create("bush");
        Blackboard board = AddBoard(("Goal", door), ("Hideout", bush), ("Doors", new List<SceneObject> { door }));
        string text = board.Serialize();

        // Each variable starts with the other object. Goal becomes the door, found by its guid;
        // the bush has none, so Hideout keeps the door that this board already holds.
        Blackboard loaded = AddBoard(("Goal", bush), ("Hideout", door), ("Doors", new List<SceneObject>()));
        Assert.True(loaded.Deserialize(text));
        Assert.Same(door, loaded.GetValue<SceneObject>("Goal"));
        Assert.Same(door, loaded.GetValue<SceneObject>("Hideout"));
        Assert.Equal([door], loaded.GetValue<List<SceneObject>>("Doors")!);
    }

    /// <summary>
    /// An empty text, one cut off in the middle and one whose root is a list are refused with false
    /// rather than an exception.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"Variables\":[{\"Name\":\"Sticks\"")]
    [InlineData("[]")]
    public void A_damaged_text_changes_nothing(string text)
    {
        Blackboard board = AddBoard(("Sticks", 1));
        Assert.False(board.Deserialize(text));
        Assert.Equal(1, board.GetValue<int>("Sticks"));
    }
}
