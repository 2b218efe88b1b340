/*
 * Runs the trees for wounds and defeats that players declare by hand, and opens the enemy info
 * dialog. The methods that start a tree take it from GameDefaultDialogueTrees, log and stop when
 * there is none, and fill its blackboard before they run it with the hero or enemy as context.
 * Only the injury has a follow-up here: PerformInjuryDone reads the hero from the context and
 * reports the wound to the feats.
 */
namespace Orvik.Qelm;

// What the players declare themselves: wounds and defeats.
public sealed partial class GameController
{
    /// <summary>
    /// Places in the party start at 0, so -1 can't be a hero's.
    /// </summary>
    private const int NoPlayer = -1;

    public void PerformHeroInjured(int playerIndex)
    {
        if (GameDefaultDialogueTrees.Instance.HeroInjuredTree is not { } tree)
        {
            OrvikDebug.LogError("No HeroDefeat DTC found. Skipping...");
            return;
        }
        SerializedPlayer player = GameData.Game.ActivePlayers[playerIndex];
        // Chosen before the tree runs, while HealthState still tells the health before this wound.
        tree.Blackboard?.SetValue("WoundSFX", GetWoundSound(player));
        tree.Run(player, PerformInjuryDone);
    }

    public void PerformInjuryDone(IProcess process)
    {
        process.OnProcessFinishedCallback -= PerformInjuryDone;
        if (process.Context is { } context) PersistentGameObject.Instance.FeatController.ProgressHeroInjured(context as SerializedPlayer);
        // Cleared even without a context, so that the hero menu doesn't stay in its wounding
        // state.
        UIGame.Instance.HeroMenu.CurrentlyWounding = false;
    }

    /// <summary>False when the quest has no tree for it.</summary>
    public bool PerformManualEnemyDefeat(SerializedEnemy enemy)
    {
        if (GameDefaultDialogueTrees.Instance.ManualDefeatEnemyTree is not { } tree)
        {
            OrvikDebug.LogError("No Manual Enemy Defeat DT in quest.", TAG_LOG);
            return false;
        }
        tree.Blackboard?.SetValue(EnemyVariable, enemy.GUID);
        // PerformHeroAttack writes a real place in the party under the same name, so this also
        // replaces a value left from an attack.
        tree.Blackboard?.SetValue(PlayerVariable, NoPlayer);
        tree.Run(enemy);
        return true;
    }

    /// <summary>False when the quest has no tree for it.</summary>
    public bool PerformManualHeroDefeat(int index, SerializedPlayer hero)
    {
        if (GameDefaultDialogueTrees.Instance.ManualDefeatHeroTree is not { } tree)
        {
            OrvikDebug.LogWarning("No Manual Hero Defeat DT in quest.", TAG_LOG);
            return false;
        }
        tree.Blackboard?.SetValue("HeroIndex", index);
        tree.Blackboard?.SetValue("HeroId", hero.HeroId);
        tree.Run(hero);
        return true;
    }

    public bool PerformEnemyInfoDialog(SerializedEnemy enemy)
    {
        UIEnemyInfoDialog dialog = UIGame.Instance.EnemyInfoDialog;
        dialog.SetEnemy(enemy);
        dialog.Context = enemy;
        // Starts at once instead of waiting for what runs now.
        PersistentGameObject.Instance.ProcessStack.Schedule(dialog, null, startRunning: true);
        return true;
    }

    /// <summary>What the hero says to a wound, by the wounds of before.</summary>
    private static string GetWoundSound(SerializedPlayer player)
    {
        if (!AudioConstants.HeroIDToName.ContainsKey(player.HeroId)) return "";
        // The bark is for the wound about to come: a hero at Normal gets MinorWound, one at
        // MinorInjury gets MajorWound. Without a model the result is an empty string, as for a
        // hero missing from HeroIDToName.
        return player.Model?.GenerateHeroBarkEventString(player.HealthState switch
        {
            HeroHealth.Normal => HeroModel.HeroVoiceBarkType.MinorWound,
            HeroHealth.MinorInjury => HeroModel.HeroVoiceBarkType.MajorWound,
            HeroHealth.MajorInjury => HeroModel.HeroVoiceBarkType.QuestLost,
            _ => HeroModel.HeroVoiceBarkType.None
        }) ?? "";
    }
}
