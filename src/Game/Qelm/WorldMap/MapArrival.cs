/*
 * Sets up the world map scene around a loaded game. PlaceParty readies the city and the view,
 * links the map's dialogue tree through FindMapTree and then sets the party's point. PlayMusic is
 * a separate call that only chooses the sound.
 */
namespace Orvik.Qelm;

/// <summary>Puts the party on a map that has just opened, or into its city.</summary>
internal static class MapArrival
{
    public static void PlaceParty(SerializedGame game, bool isInCity)
    {
        // A missing blackboard is logged and the arrival goes on without the reset.
        if (GameData.GlobalBB is { } blackboard) blackboard.SetValue("AttackingHeroIndex", -1);
        else LevelLoader.LogError("Unable to find Global_BB blackboard, skipping...");

        UIGame.Instance.DestinationDetails.Initialize();
        WorldMapSceneController map = WorldMapSceneController.Instance;
        map.InitializeCity();
        map.SetState(isInCity, tween: false, fromEditLoadout: false);
        FindMapTree(game, map);
        TravelPointController travel = TravelPointController.Instance;
        // The destination's coordinates need not lie on a travel point, so the party takes the
        // closest one. Without a known destination it stands at the city's point.
        travel.CurrentPoint = map.GetDestination(game.CurrentDestinationId) is { } destination
            ? travel.FindClosestPoint(new Vector3(destination.MapCoordinates, 0))
            : travel.TravelPointCity;
    }

    public static void PlayMusic(bool isInCity, bool endGameTempLoad)
    {
        AudioController audio = PersistentGameObject.Instance.Audio;
        // Leaving the campaign for an end-game load forces the music to None and returns before
        // any act's music could start.
        audio.SwitchMusic(endGameTempLoad ? SceneMusic.None : SceneMusic.Campaign, forceSwitch: true);
        if (endGameTempLoad) return;
        if (isInCity) audio.PlayTownMusicByAct();
        else audio.PlayWorldmapMusicByAct();
    }

    /// <summary>A saved game knows the tree by its GUID; a new one learns it here.</summary>
    private static void FindMapTree(SerializedGame game, WorldMapSceneController map)
    {
        if (game.WorldMapDTGUID == "")
        {
            // Inactive objects are searched too, so a tree that is switched off is still found.
            // Its GUID goes into the game, where a later call can look it up.
            SceneObject? tree = Stage.Find<WorldMapDTRef>(includeInactive: true)?.Object;
            game.WorldMapDTGUID = tree?.Get<GameEntity>()?.GUID ?? "";
            map.WorldMapDT = tree?.Get<DialogueTreeController>();
        }
        else if (GameEntity.GetEntity(game.WorldMapDTGUID) is Component entity) map.WorldMapDT = entity.Get<DialogueTreeController>();
        else LevelLoader.LogError("We could not find the WorldMap DT from scene, this should not happen.");
    }
}
