/*
 * Plays the shipped game to chosen screens and saves a named picture at each one. The ShippedMap
 * drives the game and the Gallery is built on the same engine, so a picture shows whatever the
 * last press or wait left on screen. The tests assert nothing themselves; they call Save on the
 * way, and Dispose has the gallery save its sheets at the end.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Draws the road, the city and the way to a quest into build/gallery, in both languages.</summary>
[Trait("Category", "Pictures")]
public sealed class MapPictures : IDisposable
{
    private readonly ShippedMap _game = new();

    private readonly Gallery _gallery;

    public MapPictures() => _gallery = new Gallery(_game.Engine);

    public void Dispose()
    {
        // The gallery works on the game's engine, so its sheets are saved before the game is
        // disposed.
        _gallery.SaveSheets();
        _game.Dispose();
    }

    [Theory]
    [InlineData("English", "en")]
    [InlineData("Russian", "ru")]
    public void Draw(string language, string code)
    {
        PersistentGameObject.Instance.SwitchLanguage(language, code);
        // The switch can outlast the call, and the first picture must not catch it halfway.
        _game.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
        _game.MeetSomething();
        Save($"road-{code}");
        _game.GoHome();
        Save($"city-{code}");
        Press("UI_TO_MAP");
        _game.Rest();
        Save($"land-{code}");
        Press("STORY_QUEST_3");
        Save($"destination-{code}");
        Press("UI_PREPARE");
        Save($"who-goes-{code}");
        // The term is built from the short name, so TESSALY becomes HERO_TESSALY_NAME.
        foreach (string hero in (string[])["TESSALY", "PELLAM", "QUILLON"]) Press($"HERO_{hero}_NAME");
        Save($"who-goes-full-{code}");
        Press("UI_CONFIRM");
        Save($"carries-{code}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Draw_an_act_from_near_and_far(int act)
    {
        _game.GoHome();
        if (act == 2) _game.MoveToSecondAct();
        // The first GoHome came before the move to the second act, so the party has to be brought
        // home again.
        _game.GoHome();
        Save($"act{act}-city");
        Press("UI_TO_MAP");
        _game.Rest();
        foreach ((string name, float zoom) in ((string, float)[])[("zoom-0", 0), ("zoom-1", 1)])
        {
            ShippedMap.Map.CameraWorld!.SetZoomTo(zoom);
            Save($"act{act}-{name}");
        }
    }

    [Fact]
    public void Draw_the_land_after_the_end()
    {
        _game.MoveToSecondAct();
        _game.GoHome();
        ShippedQuest.Mark("Tide").Value = 6;
        ShippedQuest.Mark("Quest_11").Value = "WIN";
        ShippedMap.Campaign.CompletedDestinationIds.Add(DataConstants.ACT_2_QUEST_FINALE_ID);
        _game.Save();
        SaveLoadController.Instance.QuickLoadGame(GameData.Instance.CurrentSaveIndex);
        _game.Engine.StepUntil(() => UIGame.Instance.LoadingScreen.IsWaitingForInput);
        // FinishLoading would dismiss this page, so it is pictured while it still waits for input.
        Save("after-page");
        _game.FinishLoading();
        _game.GoHome();
        Press("UI_TO_MAP");
        _game.Rest();
        Save("after-land");
    }

    [Fact]
    public void Draw_the_answers_on_the_road()
    {
        _game.GoHome();
        // ConvertAll makes a list of its own, so an event that changes AvailableTravelEvents can't
        // disturb the loop.
        foreach (string id in ShippedMap.Campaign.AvailableTravelEvents.ConvertAll(met => met.TravelEventId))
        {
            OrvikTools.InstantiateDTC(UserCollectionManager.GetTravelEvent(id, true)!.FindTree()!).Run();
            _game.WaitForAnswers();
            Save(id);
            _game.GoHome();
        }
    }

    /// <summary>
    /// Looks the term up in the current language, so the same steps work in English and in Russian.
    /// </summary>
    private void Press(string term) => _game.Press(OrvikLocalization.Get(term));

    private void Save(string name) => _gallery.Save(name);
}
