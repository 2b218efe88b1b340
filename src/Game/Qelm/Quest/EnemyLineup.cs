/*
 * Creates enemies and keeps the game's list, the enemy menu, the previews and the entity registry
 * in step as they come and go. Create registers the entity and draws its activation and target,
 * but the enemy only joins the game when Add is called with it. Remove finds the enemy by GUID,
 * clears it from each of these places and corrects the view if it showed what is now gone.
 */
namespace Orvik.Qelm;

/// <summary>Lets enemies come into play and leave it: in the game's records, in the menu and on the board.</summary>
internal static class EnemyLineup
{
    /// <summary>Health that a difficulty takes away or adds: one part in so many.</summary>
    private const int DifficultyHealthShare = 5;

    /// <summary>Makes an enemy ready, which is not in the game before <see cref="Add"/>.</summary>
    public static SerializedEnemy Create(
        EnemyModel model, EnemyTier tier, bool hasActivated, IReadOnlyCollection<SerializedEnemy> arriving)
    {
        if (model.IsVillain) SoundBanks.Load(AudioConstants.SOUNDBANK_VILLAIN_VOICES + model.Act.AsString());
        SerializedGame game = GameData.Game;
        // The share is a whole-number division: a tier with 17 health gives 17 / 5 = 3, so 14 on
        // Journey, 20 on Heroic or Warfare and 17 otherwise. Below 5 health the share is 0 and
        // difficulty changes nothing.
        int health = GetStartingHealth(tier);
        var enemy = new SerializedEnemy(model)
        {
            GUID = GameEntity.GenerateNewGUID(),
            Health = health,
            StartingHealth = health,
            KeyName = model.KeyNameSingular,
            Tier = tier.Tier,
            Defense = tier.Defense,
            BaseAttack = tier.BaseAttack,
            StrongAgainstValue = model.StrengthsValue,
            ThreatValues = new int[GameConstants.MAX_NUMBER_HEROES],
            RangeApproximations = Enumerable.Repeat(TargetRanges.Unknown, GameConstants.MAX_NUMBER_HEROES).ToArray(),
            HasActivated = hasActivated,
            IsNamed = model.IsNamed
        };
        GameEntity.AddEntity(enemy);
        // Chance decides among the cards that FindRarest leaves over. If there is none, the enemy
        // gets neither an activation nor a target here.
        if (OrvikTools.GetRandomElement(enemy.FindRarest(enemy.Cards, arriving)) is { } activation)
        {
            enemy.ActivationId = activation.Id;
            // The candidates are player indices: with three active players 0, 1 and 2. The enemies
            // arriving along with this one are passed in, as they may not be in the game's list
            // yet.
            int[] heroes = enemy.FindLeastSought(Enumerable.Range(0, game.ActivePlayerCount), arriving);
            if (heroes.Length > 0) enemy.TargetPlayerIndex = heroes[OrvikTools.GetRandomIndex(heroes)];
        }
        return enemy;
    }

    public static void Add(SerializedEnemy enemy)
    {
        GameData.Instance.SetDirty();
        GameData.Game.Enemies.Add(enemy);
        UIGame.Instance.EnemyMenu.AddEnemyMiniTab(enemy, -1);
        EnemyView.Instance.AddPreview(enemy);
    }

    public static void Remove(SerializedEnemy enemy)
    {
        SerializedGame game = GameData.Game;
        // This index also selects the menu tab, so tabs and list must keep the same order. It has
        // to be used before RemoveAt shifts the entries behind it.
        int index = game.Enemies.FindIndex(present => present.GUID == enemy.GUID);
        if (index < 0)
        {
            OrvikDebug.LogWarning($"Unable to find index of {enemy}");
            return;
        }
        UIGame.Instance.EnemyMenu.RemoveMiniTab(index);
        EnemyView.Instance.RemovePreview(game.Enemies[index]);
        GameData.Instance.SetDirty();
        game.Enemies.RemoveAt(index);
        game.SortedEnemyGUIDs.Remove(enemy.GUID);
        GameSceneController board = GameSceneController.Instance;
        // Counted after the removal: with no enemy left the view returns to normal. Otherwise it
        // changes only if the close-up showed this very enemy, and then to the line-up.
        if (game.Enemies.Count == 0) board.View = GameView.Normal;
        else if (board.View == GameView.Enemy && EnemyView.Instance.CloseUp?.GUID == enemy.GUID) board.ShowLineUp();
        GameEntity.RemoveEntity(enemy.GUID);
    }

    /// <summary>With what the difficulty takes away or adds.</summary>
    public static int GetStartingHealth(EnemyTier tier) => tier.StartingHealth + GameData.Game.GameDifficulty switch
    {
        DifficultySetting.Journey => -(tier.StartingHealth / DifficultyHealthShare),
        DifficultySetting.Heroic or DifficultySetting.Warfare => tier.StartingHealth / DifficultyHealthShare,
        _ => 0
    };
}
