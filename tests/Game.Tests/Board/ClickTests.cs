/*
 * Sends a press and a release to the scene's input controller and records which listeners on the
 * board are asked. AddThing puts box colliders on one line at different z, so that distance
 * decides the order. Listener writes its object's name into the shared list before it answers, so
 * the list shows who was asked and not only who took the click.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Board;

/// <summary>Who gets a click on the board.</summary>
public sealed class ClickTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly List<string> _clicked = [];

    private static InputController Input => GameSceneController.Instance.InputSystem;

    private static Vector2 Middle => Screen.Size / 2;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_nearest_thing_that_cares_takes_it()
    {
        // Added farthest first, so that creation order can't pass for distance. The idler at 5 is
        // asked and declines, the taker at 7 accepts, and the one at 9 is never asked.
        AddThing("behind", 9, answers: true);
        AddThing("taker", 7, answers: true);
        AddThing("idler", 5, answers: false);
        Click(Middle, Middle);
        Assert.Equal(["idler", "taker"], _clicked);
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 0)]      // that was a drag
    public void A_press_that_moves_is_no_click(float pixels, int clicks)
    {
        AddThing("chest", 5, answers: true);
        Click(Middle, Middle + new Vector2(pixels, 0));
        Assert.Equal(clicks, _clicked.Count);
    }

    [Fact]
    public void Whoever_asks_first_keeps_it_from_the_board()
    {
        AddThing("chest", 5, answers: true);
        // Lets the press through and keeps the release, so the board sees only half a click.
        Input.ClickHandler = (_, pressed) => !pressed;
        Click(Middle, Middle);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void The_release_of_a_press_that_was_kept_clicks_nothing()
    {
        AddThing("chest", 5, answers: true);
        Click(Middle, Middle);
        // The handler removes itself during the press, so the release arrives with nobody to keep
        // it. The count stays at the 1 from the first click, which also proves that the chest can
        // be clicked.
        Input.ClickHandler = (_, _) =>
        {
            Input.ClickHandler = null;
            return true;
        };
        Click(Middle, Middle);
        Assert.Single(_clicked);
    }

    [Fact]
    public void Enemies_are_clicked_only_in_their_own_view()
    {
        // The layer is all that sets this apart from the things that the other tests click.
        AddThing("preview", 5, answers: true).Layer = 8;
        Click(Middle, Middle);
        Assert.Empty(_clicked);
    }

    private static void Click(Vector2 down, Vector2 up)
    {
        Input.Press(down, true);
        Input.Press(up, false);
    }

    private SceneObject AddThing(string name, float distance, bool answers)
    {
        SceneObject thing = Stage.Create(name);
        thing.Transform.Position = new Vector3(0, 0, distance);
        thing.Add<BoxCollider>();
        thing.Add(new Listener(_clicked, answers));
        return thing;
    }

    private sealed class Listener(List<string> clicked, bool answers) : Component, IClickable
    {
        public bool Click()
        {
            clicked.Add(Object.Name);
            return answers;
        }
    }
}
