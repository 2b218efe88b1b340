/*
 * Plays a staged fight in the real program and saves a picture at each stop, once for each of
 * three window sizes. BeginFight builds the game state directly instead of going through the
 * menus, and Look then opens one view after another, closing most of them before the next. The
 * order matters, since each click relies on what the step before left on the screen. No picture is
 * compared with anything: a run fails only when the script breaks off or the program ends with an
 * error.
 */
using System.Collections;

namespace Rendmark.Game.Tests.Play;

/// <summary>Shows the first quest with its controls in the real program, in three windows, in build/gallery.</summary>
[Trait("Category", "Pictures")]
public sealed class QuestPictures : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-quest").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LinuxTheory]
    [InlineData("1920x1080")]
    [InlineData("1280x720")]
    [InlineData("900x1600")]
    public void Take(string size) => RealGame.Play(Look, _folder, size: size);

    public static IEnumerator Look()
    {
        BuiltIn.LoadScene("Start");
        // IsInitialized is asked first, so that Instance isn't touched before the loader exists.
        yield return Hand.WaitUntil(() => LevelLoader.IsInitialized && LevelLoader.CurrentScene == Scene.Titlescene
            && !LevelLoader.Instance.IsLoading, "the title");
        yield return BeginFight();
        yield return Save("quest");
        // BeginFight sets the phase without its dialog, so the first picture shows the bare quest.
        // The dialog is started by hand only after that.
        UIGame.Instance.PhaseTransition.DisplayPhaseDialog(UIGame.Instance.PhaseTransition.Dialog_HeroPhase);
        yield return DragHero();
        yield return Save("quest-drag");
        // DragHero returns with the button still down, so that the picture before this line
        // catches the hero in the air. Letting go over the enemy's tab is what leads to the weapon
        // picture.
        Pointer.Release(0);
        yield return Save("quest-weapon");
        yield return Hand.Click("Cancel");
        yield return Hand.Click("SubmenuOptionsButton");
        yield return Save("quest-menu");
        yield return Hand.Click("SubmenuOptionsButton");
        yield return Hand.Click("Quillon");
        yield return Save("quest-hero");
        yield return Hand.Click("Close");
        yield return LookAtEnemies();
        yield return Hand.Click("SubmenuOptionsButton");
        yield return Hand.Click("Line of sight");
        yield return Save("quest-sight");
        yield return Hand.Click("CloseSight");
        UIMessageViewer messages = UIGame.Instance.MessageDialog;
        messages.SetEnemyMiniTabs(GameData.Game.Enemies.Take(2).ToList(), -2);
        // The message is shown directly, without a real spawn in the quest; the first two enemies
        // of the running game only fill its tabs.
        var spawn = new MessageRequest("Put these enemies on the marked cells.") { Settings = { HasDefaultFocus = true } };
        PersistentGameObject.Instance.Messages.DisplayMessage(spawn, messages);
        yield return Save("quest-message");
    }

    private static IEnumerator LookAtEnemies()
    {
        yield return Hand.Click("EnemiesButton");
        yield return Save("quest-enemies");
        UIEnemyMenu menu = UIGame.Instance.EnemyMenu;
        // Calls the handler of the fourth tab without the pointer. It needs at least four enemies,
        // and AddEnemies leaves out those whose id isn't known.
        menu.OnMiniTabClicked(menu.MiniTabs[3]);
        yield return Save("quest-enemy");
        yield return Hand.Click("BoardButton");
        // The activation is filled in by hand, so no enemy turn has to run. Index 3 is the place
        // that BeginFight gave to HERO_QUILLON, and 4 is the damage on the card.
        SerializedEnemy enemy = GameData.Game.Enemies[1];
        (enemy.ActivationId, enemy.TargetPlayerIndex, enemy.ActivationDeltas.Damage) = ("ACT_REANIMATE_1", 3, 4);
        UIGame.Instance.ShowEnemyActivation(new() { Enemy = enemy, Message = new MessageRequest("ACT_REANIMATE_1_DESC") }, default);
        yield return Save("quest-card");
        yield return Hand.Click("Finish");
    }

    /// <summary>Takes Meruvel over the board and holds her there.</summary>
    private static IEnumerator DragHero()
    {
        yield return Hand.Hover("Meruvel");
        Pointer.Press(0);
        // A frame passes between press and movement, so that the program can notice the press on
        // the hero before the pointer leaves her.
        yield return Wait.Frame;
        yield return Hand.MoveTo(ScreenWatch.PlaceOf(UIGame.Instance.EnemyMenu.MiniTabs[2].Object));
    }

    /// <summary>Enters the quest behind its story, with enemies of all colours and wounds on both sides.</summary>
    private static IEnumerator BeginFight()
    {
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        game.Initialize();
        string[] heroes = ["HERO_TESSALY", "HERO_PELLAM", "HERO_MERUVEL", "HERO_QUILLON"];
        // The index in the array becomes the hero's place. The indices used elsewhere depend on
        // it: 1 is Pellam with the major injury, 2 Meruvel, 3 Quillon with the minor one.
        for (int i = 0; i < heroes.Length; i++) game.AddActivePlayer(heroes[i], i);
        (game.ActivePlayers[1].HealthState, game.ActivePlayers[3].HealthState) = (HeroHealth.MajorInjury, HeroHealth.MinorInjury);
        LevelLoader.Instance.LoadLevel(UserCollectionManager.GetQuest("STORY_QUEST_1", true), game,
            displayGameFact: false, isReload: false);
        yield return Hand.WaitUntil(() => !LevelLoader.Instance.IsLoading, "the quest");
        // Clearing has to wait until the level is loaded, because what the quest queued while
        // loading would otherwise still come up over the board.
        PersistentGameObject.Instance.ProcessStack.Clear();
        PersistentGameObject.Instance.Messages.Reset();
        PersistentGameObject.Instance.StoryMessages.Reset();
        UIGame hub = UIGame.Instance;
        hub.StoryMessageDialog.Hide(tween: false);
        hub.FullscreenDarknening.Enabled = false;
        hub.SetGamePhase(GamePhase.Hero, displayDialog: false, recordChange: true, fromUndo: false);
        hub.ButtonEnd.Interactable = true;
        hub.SetObjectiveText("See <b>the keeper</b> about the gate.", false, null, null);
        AddEnemies();
        game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_QUILLON_01", 2));
        game.FeatProgresses.Add(new SerializedFeatProgress("FEAT_MERUVEL_01", 1));
        // Reports three used actions for Meruvel, one combat and two generic, without playing
        // them.
        foreach (ActionIconType action in (ActionIconType[])[ActionIconType.Combat, ActionIconType.Generic, ActionIconType.Generic])
            hub.HeroMenu.OnMiniViewActionIconChange(action, game.ActivePlayers[2].Model!);
    }

    private static void AddEnemies()
    {
        (string Id, PlasticIds Color, int Health)[] foes =
        [
            ("ENEMY_REANIMATE_CORE", PlasticIds.Orange, 6), ("ENEMY_REANIMATE_CORE", PlasticIds.Green, 3),
            ("ENEMY_REANIMATE_CORE", PlasticIds.Yellow, 6), ("ENEMY_GRAVECRIER_CORE", PlasticIds.Purple, 4),
            ("ENEMY_GRAVECRIER_CORE", PlasticIds.Blue, 6), ("ENEMY_WOLF_CORE", PlasticIds.Red, 6), ("ENEMY_WOLF_CORE", PlasticIds.Sky, 6),
        ];
        foreach ((string id, PlasticIds color, int health) in foes)
        {
            // An id that the content doesn't know is passed over, which makes the list shorter and
            // moves the later enemies up.
            if (UserCollectionManager.GetEnemy(id, true) is not { } model) continue;
            // The wanted health is capped at what the enemy starts with: 6 on a start of 5 gives
            // 5, unhurt, while 3 on the same start shows two wounds. Colour also picks the special
            // states: green is dazed, yellow has a tactic.
            SerializedEnemy enemy = GameController.Instance.CreateEnemy(model, model.Tiers[0]);
            (enemy.PlasticId, enemy.Health) = (color, Math.Min(health, enemy.StartingHealth));
            (enemy.IsDazed, enemy.HasTactic) = (color == PlasticIds.Green, color == PlasticIds.Yellow);
            GameController.Instance.AddEnemy(enemy);
        }
        UIGame.Instance.EnemyMenu.MiniTabs[0].SetHighlight(true);
    }

    private static IEnumerator Save(string name)
    {
        // Real time gives movements on the screen a chance to settle, and the end of the frame
        // makes sure that it is drawn before it is read.
        yield return Wait.RealSeconds(1.5f);
        yield return Wait.EndOfFrame;
        // The pictures go to the repository and not to the test's folder, which Dispose deletes.
        // Only the width tells the windows apart, as in quest-900.png, so two sizes of equal width
        // would overwrite each other.
        string folder = Path.Combine(Repository.Root, "build", "gallery");
        Directory.CreateDirectory(folder);
        Screenshot.Save(Path.Combine(folder, $"{name}-{Screen.Width}.png"), Screen.Width, Screen.Height);
    }
}
