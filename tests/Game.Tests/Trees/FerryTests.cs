using Rendmark.Engine.Notation;
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Trees;

/// <summary>Plays the story that shows every kind of message as content files write it.</summary>
public sealed class FerryTests : IDisposable
{
    private readonly StoryStage _stage = new();

    static FerryTests()
    {
        ContentTypes.Register(typeof(ModelBase).Assembly);
        ContentTypes.Register(typeof(Door).Assembly);
    }

    public void Dispose() => _stage.Dispose();

    private DialogueTreeController ReadFerry()
    {
        ProductModel box = TestContent.Read<ProductModel>("""
            <ProductModel id="CORE">
              <Heroes><HeroModel id="HERO_OSTRA" virtueOneKey="Craft" virtueTwoKey="Fairness"/></Heroes>
              <StoryCharacters><StoryCharacterModel id="BERRIT" keyName="Berrit"/></StoryCharacters>
            </ProductModel>
            """);
        UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize([box]);
        _stage.Gather(box.Heroes);
        _stage.AddBoard();

        var reader = new ContentReader((_, _) => null, problem => throw new FormatException(problem.ToString()));
        using FileStream file = File.OpenRead("Trees/Ferry.scene.xml");
        foreach (SceneObject root in reader.ReadObjects("Ferry", reader.Parse("Ferry", file)!)) Stage.Add(root);
        return Stage.FindObject("Ferry")!.Get<DialogueTreeController>()!;
    }

    private void AnswerAsPlayersWould(int crossing)
    {
        switch (_stage.Shown[^1]![..3])
        {
            case "You" when _stage.Shown[^1]!.Contains("How do you cross"): _stage.Answer(crossing); break;
            case "How": _stage.Answer(4); break;
            case "Two": _stage.Touch(Stage.FindObject("Smithy")!.Transform.Position); break;
            case "Wha": _stage.Answer(1); break;
            default: _stage.Answer(); break;
        }
    }

    private string[] Tell(DialogueTreeController ferry, int crossing)
    {
        _stage.Shown.Clear();
        _stage.Stack.Schedule(ferry, ferry, startRunning: true);
        while (_stage.ReadText() != "How many halves do you carry?") AnswerAsPlayersWould(crossing);
        return [.. _stage.Shown!];
    }

    [Theory]
    [InlineData(0, "The ferryman bites each coin.", 2, 0)]
    [InlineData(1, "You arrive wet.", 5, 4)]
    public void The_whole_story_plays_goes_back_and_plays_again(int crossing, string told, int purse, int strokes)
    {
        DialogueTreeController ferry = ReadFerry();
        string[] first = Tell(ferry, crossing);
        Assert.Contains(told, first);
        Assert.Contains("Sparks everywhere.", first);
        Assert.Equal(2, _stage.Game.AllPlayers[0].VirtueTwoValue);
        Assert.Equal(StoryMessageBackgroundType.None, _stage.StoryDialog.Settings!.BackgroundType);

        BlackboardSource board = ferry.Tree!.LocalBlackboard;
        Assert.Equal((purse, strokes), (board.GetValue<int>("Purse"), board.GetValue<int>("Strokes")));
        for (int i = first.Length - 2; i >= 0; i--) _stage.Back();
        Assert.Equal((5, 0), (board.GetValue<int>("Purse"), board.GetValue<int>("Strokes")));
        Assert.Equal(first[0], _stage.ReadText());

        _stage.Back();
        Assert.Equal(0, _stage.Stack.NumProcesses);
        Assert.Equal(first, Tell(ferry, crossing));
        _stage.Answer();
        Assert.Equal((0, false), (_stage.Stack.NumProcesses, ferry.IsRunning));
    }
}
