namespace Orvik.Qelm.WorldMap;

/// <summary>Changes between the land and the city, at once or through the dark.</summary>
public sealed class MapViews : Component
{
    private const float FadeSeconds = 0.5f;
    private const int FramesToOrder = 2;

    public Canvas CanvasWorldmap = null!;
    public Canvas CanvasCity = null!;

    /// <summary>What the players choose from on the land: the markers, and the controls on the screen.</summary>
    public Canvas CanvasOverlay = null!;
    public Canvas CanvasControls = null!;

    public MapFraming Framing = null!;
    public CityServices Services = null!;

    private readonly Wait _delayTransitioner = Wait.Seconds(1);
    private Routine? _switch;

    public bool IsSwitching => _switch is { IsRunning: true };

    private static WorldMapSceneController Map => WorldMapSceneController.Instance;

    public void Switch(bool isCity, bool tween, bool fromEditLoadout)
    {
        Framing.Rig.CanZoom = Framing.Rig.CanMove = !isCity;
        if (!isCity && !fromEditLoadout) Framing.SetCameraOnCenter();
        _switch?.Stop();
        _switch = tween ? Start(SwitchRoutine(isCity, fromEditLoadout)) : null;
        if (!tween) Show(isCity);
    }

    public void ShowOverlay(bool isShown) => CanvasOverlay.Object.IsSwitchedOn = CanvasControls.Object.IsSwitchedOn = isShown;

    /// <summary>Leaves the city.</summary>
    public void OnButtonWorldmapClicked()
    {
        if (!Map.IsAtRest) return;
        Map.SyncDestinations();
        AudioController.Post(AudioConstants.WORLDMAP_CLICK);
        Map.SetDestinationsVisiblity(true);
        TravelPointController.Instance.HideAll();
        Map.SetState(isCity: false, tween: true, fromEditLoadout: false);
    }

    /// <summary>While the players choose a destination, the party stands at the gate.</summary>
    public void OnButtonCityClicked()
    {
        if (!Map.IsAtRest) return;
        AudioController.Post(AudioConstants.WORLDMAP_CLICK);
        Map.SetState(isCity: true, tween: true, fromEditLoadout: false);
    }

    private IEnumerator SwitchRoutine(bool isCity, bool fromEditLoadout)
    {
        UIGame hub = UIGame.Instance;
        hub.LoadingScreen.SetLoadingInfo(displayGameFact: false, null);
        hub.FadeUI(fadeOut: true, FadeSeconds);
        yield return _delayTransitioner;

        if (fromEditLoadout && isCity) TurnToArmory(hub.DestinationDetails);
        else if (fromEditLoadout) yield return ReturnRoutine(hub.DestinationDetails);
        if (isCity)
        {
            OrvikDebug.Log("[Saving] - Arriving in city. Saving backup file.");
            yield return SaveLoadController.Instance.SaveInTurnRoutine(isBackup: true);
        }
        Show(isCity);
        hub.FadeUI(fadeOut: false, FadeSeconds);
        _switch = null;
    }

    private void TurnToArmory(DestinationDetails details)
    {
        details.Hide(tween: false);
        Services.OpenArmory(fromEditLoadout: true, GameData.Game.GetPlayerIndex(details.GetPlayerId(), activeOnly: false));
    }

    /// <summary>As they appear, the details keep what lies behind them, out of focus: the map has to be there, and painted.</summary>
    private IEnumerator ReturnRoutine(DestinationDetails details)
    {
        Services.CloseArmory();
        Show(isCity: false);
        // The land and its markers are only ordered as they are drawn.
        for (int i = 0; i < FramesToOrder; i++) yield return Wait.Frame;
        yield return PaintShop.PaintAhead(CanvasControls.Object);
        details.ReturnFromArmory();
    }

    private void Show(bool isCity)
    {
        CanvasCity.Object.IsSwitchedOn = isCity;
        CanvasWorldmap.Object.IsSwitchedOn = !isCity;
        ShowOverlay(!isCity);
    }
}
