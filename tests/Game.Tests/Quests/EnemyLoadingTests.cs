/*
 * Covers how the data behind an enemy gets loaded: figures, preview and logic come from a bundle
 * through coroutines, and a logic object closes its bundle when it is destroyed. The constructor
 * begins an encounter, so a test starts with a running quest. Packs are written to a
 * ContentFolder, built for the loader and opened before anything asks for them. The tests step the
 * engine themselves, which makes frame counts usable as expectations.
 */
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.Quests;

/// <summary>Figures and rules come from the packs when the first enemy of a kind appears.</summary>
public sealed class EnemyLoadingTests : IDisposable
{
    private readonly QuestStage _stage = new();

    public EnemyLoadingTests()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Drives a coroutine to its end by stepping the engine, so that a test can go on as if the
    /// call had been synchronous. A coroutine without an end would hang the test here.
    /// </summary>
    private void Run(IEnumerator steps)
    {
        Routine running = _stage.Quest.Start(steps);
        while (running.IsRunning) _stage.Campaign.Engine.Step();
    }

    [Fact]
    public void A_kind_is_loaded_once_with_its_figures_and_rules()
    {
        var content = new ContentFolder();
        content.Write("foes.pack/Hand.prefab.xml", "<Object name='hands'><PrefabPool/></Object>");
        content.Write("foes.pack/HandSmall.prefab.xml", "<Object name='small hands'><PrefabPool/></Object>");
        content.Write("foes.pack/HandLogic.prefab.xml",
            "<Object name='logic'><ModelsGameLogic models='HAND' dtDefeated='#fall'/><DialogueTreeController id='fall'/></Object>");
        content.Write("foes.pack/HAND.asset.xml", "<EnemyModel id='HAND'/>");
        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        content.BuildFor(loader);
        Run(loader.LoadBundleRoutine("foes"));

        EnemyModel hand = UserCollectionManager.GetEnemy("HAND", true)!;
        (hand.PlasticPrefabAssetPath, hand.PreviewPrefabAssetPath) = ("Hand.prefab", "HandSmall.prefab");
        // The paths must be in place before the first enemy is added, because adding it queues the
        // load.
        hand.LogicAssetPath = "HandLogic.prefab";
        _stage.AddHand();
        SerializedEnemy second = _stage.AddHand();
        // Two enemies of one kind leave a single pending entry.
        Assert.Equal([EnemyTypes.Reanimate], _stage.Quest.PendingEnemyLogicLoads);
        while (!_stage.Quest.IsEnemyTypeLoaded(EnemyTypes.Reanimate)) _stage.Campaign.Engine.Step();

        Assert.StartsWith("hands", _stage.Quest.EnemyPlasticPools[EnemyTypes.Reanimate].Object.Name);
        Assert.StartsWith("small hands", EnemyView.Instance.EnemyPreviewPools[EnemyTypes.Reanimate].Object.Name);
        Assert.NotNull(_stage.Quest.Logic.GetEnemyDefeatedDT(second));
        Assert.Empty(_stage.Campaign.Complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rules_close_their_pack_unless_the_next_quest_has_opened_it(bool isOpenedAgain)
    {
        var content = new ContentFolder();
        content.Write("foes.pack/none.txt", "");
        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        content.BuildFor(loader);
        Run(loader.LoadBundleRoutine("foes"));
        SceneObject rules = Stage.Create("rules");
        rules.Add(new ModelsGameLogic { Models = [new EnemyModel { DataAssetBundleName = "foes" }] });
        if (isOpenedAgain)
        {
            // Opening the pack again makes it a new load, which the old rules must not close with
            // their own end.
            loader.UnloadAllBundles();
            Run(loader.LoadBundleRoutine("foes"));
        }
        rules.Destroy();
        _stage.Campaign.Engine.Step();
        Assert.Equal(isOpenedAgain, loader.IsLoaded("foes"));
    }

    [Fact]
    public void What_has_no_rules_loads_none_and_other_things_are_refused()
    {
        Run(_stage.Quest.CoroutineLoadAllWeaponPartAndTrinketModelLogic());
        Run(_stage.Quest.CoroutineLoadModelLogic(_stage.Game.ActivePlayers[0].EquippedWeapons[0].PartB));
        Assert.Empty(_stage.Campaign.Complaints);
        // No path to any logic can be found for a hero's model, so this ends in one complaint,
        // whereas the weapon part before it passes silently.
        Run(_stage.Quest.CoroutineLoadModelLogic(_stage.Game.ActivePlayers[0].Model));
        Assert.StartsWith("Failed to find logic asset path for", Assert.Single(_stage.Campaign.Complaints));
    }

    [Fact]
    public void Players_are_asked_for_patience_only_when_it_takes_longer()
    {
        UIDialogAlpha dialog = UIGame.Instance.DialogEnemiesLoading;
        IEnumerator halted = _stage.Quest.CoroutineLoadEnemy(UserCollectionManager.GetEnemy("HAND", true)!);
        // One MoveNext starts the load and leaves it hanging, so the kind counts as loading for as
        // long as the test wants.
        halted.MoveNext();
        _stage.Quest.Start(_stage.Quest.CoroutineLoadingEnemies());
        // The dialog is still hidden after 28 frames and visible after 32, so a short wait passes
        // without it.
        _stage.Campaign.Engine.Step(28);
        Assert.False(dialog.IsVisible);
        _stage.Campaign.Engine.Step(4);
        Assert.True(dialog.IsVisible);

        // Once it is there, nobody has to read it in a flash.
        Run(halted);
        _stage.Campaign.Engine.Step(30);
        Assert.True(dialog.IsVisible);
        _stage.Campaign.Engine.Step(40);
        Assert.False(dialog.IsVisible);
    }
}
