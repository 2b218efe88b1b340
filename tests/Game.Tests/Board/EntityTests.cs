/*
 * Checks three things that the board relies on: the lookup of entities by GUID, the animated
 * hiding and showing of a thing, and the undo of board changes. The stage supplies the campaign
 * whose complaints and story engine the tests read and step. Animations move on only when that
 * engine is stepped.
 */
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Board;

/// <summary>How things on the board are found by their GUID, and how they come and go.</summary>
public sealed class EntityTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void The_first_with_a_GUID_keeps_it()
    {
        SceneObject first = TestContent.ReadObject("<Object name='first'><GameEntity guid='door'/></Object>");
        SceneObject second = TestContent.ReadObject("<Object name='second'><GameEntity guid='door'/></Object>");
        // Only the end of the complaint is compared, so whatever stands before it may vary.
        Assert.Contains(_stage.Campaign.Complaints, text =>
            text.EndsWith("Duplicate entity detected on second. GUID door already belongs to first"));

        // The loser of the GUID goes first: its end must not remove the entry, which belongs to
        // the other object.
        second.DestroyNow();
        Assert.Same(first.Get<GameEntity>(), GameEntity.GetEntity("door"));
        first.DestroyNow();
        Assert.False(GameEntity.Exists("door"));
        Assert.Null(GameEntity.GetEntity("door"));
        Assert.EndsWith("Unable to find entity with GUID: door", _stage.Campaign.Complaints.Last());
    }

    [Theory]
    [InlineData(VisibilityAnimationTypes.Drop, VisibilityAnimationTypes.Drop)]
    [InlineData(VisibilityAnimationTypes.Drop, VisibilityAnimationTypes.Scale)]
    [InlineData(VisibilityAnimationTypes.Scale, VisibilityAnimationTypes.Drop)]
    public void What_vanished_returns_to_its_place_in_full_size(VisibilityAnimationTypes show, VisibilityAnimationTypes hide)
    {
        // Not the origin, so that a return to zero would be noticed.
        var place = new Vector3(1, 2, 3);
        GameVisibility thing = Stage.Create("thing").Add(new GameVisibility { AnimShow = show, AnimHide = hide });
        thing.Transform.Position = place;
        thing.Hide();
        _stage.Campaign.Story.Engine.Step(24);
        Assert.False(thing.IsVisible);
        thing.Show();
        // Six steps leave the showing unfinished when it is hidden and shown again. If a new
        // animation took the current place or scale as the one to return to, the thing would end
        // up shifted or shrunken.
        _stage.Campaign.Story.Engine.Step(6);
        thing.Hide();
        thing.Show();
        _stage.Campaign.Story.Engine.Step(24);
        Assert.Equal((true, place, Vector3.One), (thing.IsVisible, thing.Transform.Position, thing.Transform.LocalScale));
    }

    [Fact]
    public void A_step_back_restores_the_board()
    {
        // Set before the changes, which have to be recorded for the undo to find them.
        UndoController.Instance.IsListening = true;
        GameVisibility thing = Stage.Create("thing").Add<GameVisibility>();
        SceneObject line = Stage.Create("line");
        thing.Object.Add(new GameObjectOutline { OutlineGameObjects = [line] });
        thing.SetPosition(Vector3.UnitX, null, 0);
        thing.SetVisibility(false, animate: false);
        GameSceneController.Instance.AddOutline(thing.Object);
        // Proves that the outline was on, so that its being off at the end comes from the undo.
        // One undo takes back position, visibility and outline together.
        Assert.True(line.IsActive);
        UndoController.Instance.PerformUndo();
        Assert.Equal((true, Vector3.Zero, false), (thing.IsVisible, thing.Transform.Position, line.IsActive));
    }
}
