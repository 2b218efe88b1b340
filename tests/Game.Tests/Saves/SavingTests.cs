/*
 * Checks what a save holds, which files a slot keeps, and what happens when saves overlap, fail or
 * are cut off. The tests prepare the current game, the scene or a slot with older files, save
 * through the SaveStage or its SaveLoadController, and read the result back from the disk. A save
 * can stretch over several frames, so tests that act while it runs use up the frame's time before
 * SaveGame and let the save finish afterwards. The tests of tidying write rounds and scenes into
 * older files and use them as labels to see which ones are left.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Saves;

public sealed class SavingTests : IDisposable
{
    private readonly SaveStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_save_of_a_quest_holds_the_game_and_the_board_around_it()
    {
        SceneObject door = TestContent.ReadObject("""
            <Object name='Door'><GameEntity guid='door'/><GameVisibility/><Blackboard/><DialogueTreeController/></Object>
            """);
        TestContent.ReadObject("<Object name='Wall'><GameEntity guid='wall'/></Object>");
        SceneObject smoke = TestContent.ReadObject("<Object name='Smoke'><GameEntity guid='smoke'/></Object>");
        _stage.Campaign.AddWolf();
        door.Transform.Position = new Vector3(1, 2, 3);
        door.Get<GameVisibility>()!.IsOnFire = true;
        door.Get<Blackboard>()!.SetValue("Lock", 3);
        var tree = new DialogueTree([]);
        tree.LocalBlackboard.SetValue("Knocks", 2);
        door.Get<DialogueTreeController>()!.Tree = tree;
        _stage.Board.HighlightsCoordinates.Add(new Cell3(1, 0, 4));
        _stage.Board.CameraEncounter.SetFocusTo(Vector3.UnitX);
        _stage.Game.PartyName = "The Lantern Bearers";

        // With time left in the frame, the scene could be stored within SaveGame itself, and the
        // smoke would be in it.
        UseUpFrame();
        _stage.Saver.SaveGame(1, isBackup: false);
        Assert.True(_stage.Saver.IsSaving && UIGame.Instance.FullscreenBlocker.IsActive);
        // The save has begun but still waits to store the scene. An object that goes now must be
        // missing from the file and must not stop the save.
        smoke.DestroyNow();
        _stage.FinishSaving();
        Assert.False(UIGame.Instance.FullscreenBlocker.IsActive);

        SerializedSaveData save = SaveLoadController.GetMostRecentSaveData(1)!;
        SerializedGameScene scene = save.GameSceneData!;
        Assert.Equal(("The Lantern Bearers", _stage.Game.SaveSlotGUID, 2), (save.PartyName, save.SlotGUID, save.SceneType));
        Assert.Equal("wolf", Assert.Single(scene.GameState!.Enemies).GUID);
        // The wolf has no object in the scene, so it is found among the game's enemies and not
        // here.
        Assert.Equal(["door", "wall"], scene.SceneEntities.Select(entity => entity.GUID));
        SerializedSceneEntity saved = scene.SceneEntities[0];
        Assert.Equal((new Vector3(1, 2, 3), true, true), (saved.WorldPos, saved.IsVisible, saved.IsOnFire));
        Assert.Contains("Lock", saved.SerializedBlackboard);
        Assert.Contains("Knocks", saved.SerializedDTC);
        Assert.Equal((new Cell3(1, 0, 4), Vector3.UnitX), (Assert.Single(scene.HighlightCoordinates), scene.CameraFocusPoint));
        // Save and log are a pair: the same time leads to both files, and the log's first line
        // repeats the slot's GUID and the timestamp.
        string log = File.ReadAllText(SaveLoadController.GetLogFilePath(1, save.Timestamp));
        Assert.StartsWith($"{save.SlotGUID}|{save.Timestamp}|", log);
    }

    [Fact]
    public void Whoever_saves_among_the_enemies_finds_the_board_as_it_was()
    {
        GameSceneController board = _stage.Board;
        board.InputSystem = board.Object.Add<InputController>();
        board.CameraEncounter.ZoomPercent = 0.3f;
        board.CameraEncounter.SetFocusTo(Vector3.UnitX);
        // Focus and zoom were set before this change of view and belong to the players' board. The
        // focus at 60 comes after it, belongs to the enemies' view, and must not reach the file.
        board.View = GameView.Enemy;
        board.CameraEncounter.SetFocusTo(new Vector3(60, 0, 0));
        _stage.Save();
        SerializedGameScene scene = SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!;
        Assert.Equal((Vector3.UnitX, 0.3f), (scene.CameraFocusPoint, scene.CameraZoom));
    }

    [Fact]
    public void What_vanishes_during_a_save_stays_away()
    {
        SceneObject door = TestContent.ReadObject("<Object name='Door' at='1 2 3'><GameEntity guid='door'/><GameVisibility/></Object>");
        door.Get<GameVisibility>()!.Hide();
        _stage.Campaign.Engine.Step(9);
        // Makes sure that the door is still vanishing, neither at full size nor gone, as the test
        // would prove nothing otherwise.
        Assert.InRange(door.Transform.LocalScale.X, 0.1f, 0.9f);
        _stage.Save();
        SerializedSceneEntity saved = Assert.Single(SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.SceneEntities);
        // The file has the state that the door is heading for: hidden, but with its place and full
        // size. A size caught halfway would stay with the door when it is shown again.
        Assert.Equal((false, new Vector3(1, 2, 3), Vector3.One), (saved.IsVisible, saved.WorldPos, saved.LocalScale));
    }

    [Fact]
    public void Undo_adds_no_play_time()
    {
        // These 600 pass before the slot is started and must not count. The 60 further down count
        // once, although the undo returns to a state from before them, so the total lies just
        // above 60 with some room for the save itself.
        Application.Step(600);
        _stage.Game.StoryData.SetSlotStarted();
        GameData.Instance.SetDirty();
        Application.Step(60);
        UndoController.Instance.PerformUndo();
        _stage.Save();
        Assert.InRange(SaveLoadController.GetMostRecentSaveInfo(1)!.StorySlot.TotalSlotTime, 59.9f, 65);
    }

    [Fact]
    public void One_save_at_a_time()
    {
        _stage.Saver.SaveGame(1, isBackup: false);
        _stage.Saver.SaveGame(2, isBackup: false);
        _stage.FinishSaving();
        // The second call is refused and not queued: slot 2 has no file even after the first save
        // is done.
        Assert.Equal([1], SaveLoadController.GetExistingIndexes(false));
        Assert.Equal(["SaveController: Unable to save, saving currently in progress..."], _stage.Complaints);
    }

    [Fact]
    public void Outside_quests_there_is_no_log()
    {
        // In a quest, where the stage starts, a .qlog comes with the .sav; on the world map the
        // .sav stands alone.
        LevelLoader.CurrentScene = Scene.Worldmap;
        _stage.Save();
        Assert.EndsWith(".sav", Assert.Single(SaveStage.FilesIn(1)));
    }

    /// <summary>
    /// Saves and logs are counted apart, up to five of each. With 7 saves and no log before, the
    /// new save makes 8 and 1, of which 5 and 1 stay.
    /// </summary>
    [Theory]
    [InlineData(4, 4, 5, 5)]
    [InlineData(5, 5, 5, 5)]
    [InlineData(7, 7, 5, 5)]
    [InlineData(4, 7, 5, 5)]
    [InlineData(7, 0, 5, 1)]
    public void The_newest_saves_and_logs_stay(int savesBefore, int logsBefore, int saves, int logs)
    {
        for (int day = 1; day <= savesBefore; day++) SaveStage.WriteFile(1, SaveStage.Day(day), ".sav", "{}");
        for (int day = 1; day <= logsBefore; day++) SaveStage.WriteFile(1, SaveStage.Day(day), ".qlog", "");
        _stage.Save();
        string[] files = SaveStage.FilesIn(1);
        Assert.Equal((saves, logs), (files.Count(name => name.EndsWith(".sav")), files.Count(name => name.EndsWith(".qlog"))));
        // The oldest save left: from 7 before and 5 after follows 7 - 5 + 2 = 4, so days 4 to 7
        // stay beside the new one. With 4 before, it is day 1 and nothing goes.
        Assert.Equal(SaveStage.Day(savesBefore - saves + 2), Time(files.First(name => name.EndsWith(".sav"))));
    }

    [Fact]
    public void Saving_again_and_again_in_one_round_drives_out_no_other_round()
    {
        int[] rounds = [1, 2, 3, 3, 3];
        for (int i = 0; i < rounds.Length; i++)
            SaveStage.WriteFile(1, SaveStage.Day(i + 1), ".sav", $$"""{ "SceneType": {{(int)Scene.Game}}, "RoundNumber": {{rounds[i]}} }""");
        _stage.Save();
        _stage.Save();
        // Five files and two new saves of round 0 make seven, two too many. Both places come from
        // the three saves of round 3, of which one stays, so rounds 1 and 2 can still be loaded.
        Assert.Equal([0, 0, 3, 2, 1], SaveLoadController.GetSaveIndexInfo(1)!.Select(save => save.RoundNumber));
    }

    [Fact]
    public void A_long_quest_drives_out_no_way_back_to_the_city()
    {
        Scene[] before = [Scene.City, Scene.Worldmap, Scene.Game, Scene.Game, Scene.Game, Scene.Game, Scene.Game];
        for (int i = 0; i < before.Length; i++)
            SaveStage.WriteFile(1, SaveStage.Day(i + 1), ".sav", $$"""{ "SceneType": {{(int)before[i]}}, "RoundNumber": {{i}} }""");
        LevelLoader.CurrentScene = Scene.Game;
        _stage.Save();
        // The round is a label here, the index in the list above. Of eight saves the new one, 0,
        // and the quest's 6, 5 and 4 stay, and so does 1, the world map, as the newest save
        // outside the quest. By age alone, 3 would have its place.
        Assert.Equal([0, 6, 5, 4, 1], SaveLoadController.GetSaveIndexInfo(1)!.Select(save => save.RoundNumber));
    }

    [Fact]
    public void Going_in_and_out_of_the_shop_drives_out_no_quest()
    {
        (Scene, int)[] before = [(Scene.Game, 1), (Scene.Game, 2), (Scene.Game, 3), (Scene.Worldmap, 3), (Scene.City, 3)];
        // Map and city carry the number 3 as well, so the round alone does not tell them from the
        // last save of the quest.
        for (int i = 0; i < before.Length; i++)
            SaveStage.WriteFile(1, SaveStage.Day(i + 1), ".sav",
                $$"""{ "SceneType": {{(int)before[i].Item1}}, "RoundNumber": {{before[i].Item2}} }""");
        LevelLoader.CurrentScene = Scene.City;
        for (int visit = 0; visit < 3; visit++) _stage.Save();
        // Five files and three visits make eight saves. By age alone, the visits would have pushed
        // out rounds 1 to 3; instead two saves of round 0 are left beside them.
        Assert.Equal([0, 0, 3, 2, 1], SaveLoadController.GetSaveIndexInfo(1)!.Select(save => save.RoundOfQuest));
    }

    [Fact]
    public void A_slot_has_one_backup_which_no_save_drives_out()
    {
        LevelLoader.CurrentScene = Scene.City;
        for (int day = 1; day <= 5; day++) SaveStage.WriteFile(1, SaveStage.Day(day), ".sav", "{}");
        _stage.Save(isBackup: true);
        _stage.Game.Gold = 7;
        _stage.Save(isBackup: true);
        // Five saves and one backup: the backup takes no place from the saves, and the second has
        // replaced the first. In the city there are no logs to count.
        Assert.Equal(6, SaveStage.FilesIn(1).Length);
        _stage.Save();
        // Gold was set to 7 between the two backups, so 7 shows that the later one is there, and
        // that the ordinary save before this line has not removed it.
        Assert.Equal(7, SaveLoadController.GetSaveIndexBackup(1)!.GameSceneData!.GameState!.Gold);
    }

    [Fact]
    public void After_the_clock_went_back_the_last_save_is_still_the_newest()
    {
        LevelLoader.CurrentScene = Scene.City;
        DateTime ahead = DateTime.Today.AddDays(400);
        // The files lie ahead of the clock, at seconds 0 to 4, so the time of day would make a new
        // save look older than all of them.
        for (int second = 0; second < 5; second++) SaveStage.WriteFile(1, ahead.AddSeconds(second), ".sav", "{}");
        for (_stage.Game.Gold = 1; _stage.Game.Gold <= 2; _stage.Game.Gold++) _stage.Save();

        SerializedSaveData newest = SaveLoadController.GetMostRecentSaveData(1)!;
        // A save takes the second after the newest file if the clock is behind it: the first gets
        // second 5, the next second 6. The loop leaves Gold at 3, but the last save was made with
        // 2.
        Assert.Equal((2, ahead.AddSeconds(6).Ticks), (newest.GameSceneData!.GameState!.Gold, newest.Timestamp));
        Assert.Equal(5, SaveStage.FilesIn(1).Length);
    }

    [LinuxFact]
    public void A_full_disk_costs_no_save_and_the_players_hear_of_it()
    {
        DateTime ahead = DateTime.Today.AddDays(400);
        SaveStage.WriteFile(1, ahead, ".sav", "{}");
        // The existing file lies ahead of the clock, so the name of the next save is known: one
        // second later.
        string next = SaveLoadController.GetFilepath(1, ahead.AddSeconds(1), ".sav");
        // A save is first written under its name with .new at the end. This link sends that
        // writing to a device that is always full, so it fails as on a full disk.
        File.CreateSymbolicLink(next + ".new", "/dev/full");
        _stage.Save();
        Assert.False(UIGame.Instance.FullscreenBlocker.IsActive);
        Assert.Single(UIGame.Instance.Find<UINotifications>().PoolNotifications);
        Assert.Contains(_stage.Complaints, text => text.Contains("No space left on device"));
        // Just the old save is left: the link is gone too, and with it the obstacle for the next
        // try.
        Assert.Single(SaveStage.FilesIn(1));

        _stage.Save();
        // The failed save has used up no time, so the second try gets the same name.
        Assert.True(File.Exists(next));
    }

    [LinuxFact]
    public void A_quest_begins_also_when_its_beginning_cannot_be_saved_and_is_saved_as_it_began_once_there_is_room()
    {
        DateTime ahead = DateTime.Today.AddDays(400);
        SaveStage.WriteFile(1, ahead, ".sav", "{}");
        // Blocks the name that the save at the beginning of the quest will use, as in the test
        // above.
        File.CreateSymbolicLink(SaveLoadController.GetFilepath(1, ahead.AddSeconds(1), ".sav") + ".new", "/dev/full");
        bool hasBegun = false;
        Routine beginning = _stage.Saver.Start(BeginRoutine());
        _stage.StepWhile(() => beginning.IsRunning);
        // The routine below has gone on past the failed save, and LacksSave remembers that one is
        // still owed.
        Assert.True(hasBegun && _stage.Saver.LacksSave && _stage.Complaints.Any(text => text.Contains("No space left on device")));

        // Keeps the amount from before the increase. With 10 at the beginning the game now has 11,
        // and the late save must still say 10, since it is to hold the quest as it began.
        int before = _stage.Game.Gold++;
        Routine retry = _stage.Saver.Start(_stage.Saver.RetrySaveRoutine());
        _stage.StepWhile(() => retry.IsRunning);
        Assert.False(_stage.Saver.LacksSave);
        Assert.Equal(before, SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.GameState!.Gold);

        System.Collections.IEnumerator BeginRoutine()
        {
            yield return AutoSave.SaveBeforeQuestRoutine();
            hasBegun = true;
        }
    }

    [Fact]
    public void Closing_the_window_waits_for_the_save()
    {
        foreach (string guid in (string[])["door", "wall"]) TestContent.ReadObject($"<Object><GameEntity guid='{guid}'/></Object>");
        // Makes the save wait for the next frame before it stores door and wall. Quit comes before
        // that frame, so both are in the file only if quitting completes the save.
        UseUpFrame();
        _stage.Saver.SaveGame(1, isBackup: false);
        Application.Quit();
        Assert.Equal(2, SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.SceneEntities.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_quest_won_while_another_save_runs_stays_won(bool closesWindow)
    {
        TestContent.ReadObject("<Object><GameEntity guid='door'/></Object>");
        GameData.Instance.CurrentSaveIndex = 1;
        UseUpFrame();
        _stage.Saver.SaveGame(1, isBackup: false);
        // Asked for while the first save still waits for its next frame. Unlike a second SaveGame,
        // the outcome is not refused.
        AutoSave.SaveOutcome(isVictory: true);
        // The reward follows in the same frame, and whoever loads the outcome gets it then.
        _stage.Game.Gold += 50;
        // Both ways out have to complete the two saves: quitting at once, or stepping frame by
        // frame.
        if (closesWindow) Application.Quit();
        else _stage.FinishSaving();

        List<SerializedSaveDataInfo> saves = SaveLoadController.GetSaveIndexInfo(1)!;
        Assert.Equal([SaveOccasion.QuestWon, SaveOccasion.Playing], saves.Select(save => save.Occasion));
        // The file holds the game as it was when SaveOutcome was called, so the 50 added
        // afterwards are missing. Were they in it, loading would give the reward twice.
        Assert.Equal(_stage.Game.Gold - 50, SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.GameState!.Gold);
    }

    [Fact]
    public void Of_two_saves_made_at_once_the_disk_gets_one_after_the_other()
    {
        using var bothMade = new ManualResetEventSlim();
        // Holds up the first write, so that both outcomes are asked for before the disk is done
        // with the save before them.
        Files.Changing += Hold;
        _stage.Saver.SaveGame(1, isBackup: false);
        AutoSave.SaveOutcome(isVictory: true);
        _stage.Game.Gold += 50;
        AutoSave.SaveOutcome(isVictory: true);
        bothMade.Set();
        _stage.FinishSaving();
        // The event is static, so the handler has to be taken off again.
        Files.Changing -= Hold;
        Assert.Equal([SaveOccasion.QuestWon, SaveOccasion.QuestWon, SaveOccasion.Playing],
            SaveLoadController.GetSaveIndexInfo(1)!.Select(save => save.Occasion));

        void Hold(string path)
        {
            // The wait ends after 100 milliseconds even without the signal, so a write on the
            // test's own thread cannot hang the test. Other files pass at once.
            if (path.EndsWith(".sav.new", StringComparison.Ordinal)) bothMade.Wait(100);
        }
    }

    [Fact]
    public void A_power_cut_of_an_earlier_version_leaves_no_trace()
    {
        SaveStage.WriteFile(1, SaveStage.Day(1), ".sav", "");
        // What a cut leaves behind: an empty save of day 1 and a half-written one of day 2 that
        // never got its final name.
        Files.Write(SaveLoadController.GetFilepath(1, SaveStage.Day(2), ".sav") + ".new", "{");
        // It ends in .new as well but is no save, so tidying must leave it alone.
        string ofCloud = Path.Combine(SaveLoadController.GetSaveDirectory(1), "cloud.txt.new");
        Files.Write(ofCloud, "is being written");
        LevelLoader.CurrentScene = Scene.City;
        _stage.Save();
        Assert.True(File.Exists(ofCloud));
        // The new save is the one file left beside that of the cloud; in the city no log is added.
        Assert.Single(SaveStage.FilesIn(1), name => !name.StartsWith("cloud"));
        Assert.Equal([1], SaveLoadController.GetExistingIndexes(false));
    }

    [Fact]
    public void The_rules_of_enemies_that_have_left_are_not_saved()
    {
        // The quest gets rules for two enemies, but the game will have the wolf alone.
        GameController quest = Stage.Create("quest").Add<GameController>();
        foreach ((int key, string id) in new[] { (1, "WOLF"), (2, "BEAR") })
        {
            // One tree lies inside the other, so leaving out an enemy has to reach the nested
            // entity, too.
            SceneObject logic = TestContent.ReadObject($"""
                <Object name='{id}'><ModelsGameLogic/>
                  <Object name='{id} attacks'><GameEntity guid='{id}_1'/><DialogueTreeController/>
                    <Object name='{id} bites'><GameEntity guid='{id}_2'/><DialogueTreeController/></Object></Object></Object>
                """);
            ModelsGameLogic rules = quest.Logic.ModelLogicMap[key] = logic.Get<ModelsGameLogic>()!;
            rules.Models = [TestContent.Read<EnemyModel>($"<EnemyModel id='{id}'/>")];
            rules.DTActivations = logic.Children[0].Get<DialogueTreeController>();
        }
        _stage.Campaign.AddWolf();
        _stage.Save();
        // Both trees of the wolf are saved, and neither BEAR_1 nor BEAR_2, though their objects
        // are still in the scene.
        Assert.Equal(["WOLF_1", "WOLF_2"],
            SaveLoadController.GetMostRecentSaveData(1)!.GameSceneData!.SceneEntities.Select(entity => entity.GUID));
    }

    /// <summary>The things of the scene then have to wait for the next frame, as those of a large one do.</summary>
    private static void UseUpFrame()
    {
        while (LoadBudget.HasTime) LoadBudget.Spend(() => Thread.SpinWait(1000));
    }

    /// <summary>
    /// Reads the time from the name, as the content of these files may be no more than {}.
    /// </summary>
    private static DateTime Time(string file) => CloudSaveTools.GetDateTimeFromFileName(file);
}
