namespace Orvik.Qelm;

/// <summary>Starts the trees for what the players declare themselves: wounds and defeats.</summary>
internal static class Casualties
{
    private const int NoPlayer = -1;

    /// <summary>False when the quest has no tree for it.</summary>
    public static bool Wound(int playerIndex)
    {
        if (GameDefaultDialogueTrees.Instance.HeroInjuredTree is not { } tree)
        {
            OrvikDebug.LogError("No HeroDefeat DTC found. Skipping...");
            return false;
        }
        SerializedPlayer player = GameData.Game.ActivePlayers[playerIndex];
        tree.Blackboard?.SetValue("WoundSFX", GetWoundSound(player));
        tree.Run(player, EndWound);
        return true;
    }

    public static void EndWound(IProcess process)
    {
        process.OnProcessFinishedCallback -= EndWound;
        if (process.Context is { } context) PersistentGameObject.Instance.FeatController.ProgressHeroInjured(context as SerializedPlayer);
        UIGame.Instance.HeroMenu.CurrentlyWounding = false;
    }

    /// <summary>False when the quest has no tree for it.</summary>
    public static bool Defeat(SerializedEnemy enemy)
    {
        if (GameDefaultDialogueTrees.Instance.ManualDefeatEnemyTree is not { } tree)
        {
            OrvikDebug.LogError("No Manual Enemy Defeat DT in quest.", GameController.TAG_LOG);
            return false;
        }
        tree.Blackboard?.SetValue(GameController.EnemyVariable, enemy.GUID);
        tree.Blackboard?.SetValue(GameController.PlayerVariable, NoPlayer);
        tree.Run(enemy);
        return true;
    }

    /// <summary>False when the quest has no tree for it.</summary>
    public static bool Defeat(SerializedPlayer hero, int index)
    {
        if (GameDefaultDialogueTrees.Instance.ManualDefeatHeroTree is not { } tree)
        {
            OrvikDebug.LogWarning("No Manual Hero Defeat DT in quest.", GameController.TAG_LOG);
            return false;
        }
        tree.Blackboard?.SetValue("HeroIndex", index);
        tree.Blackboard?.SetValue("HeroId", hero.HeroId);
        tree.Run(hero);
        return true;
    }

    /// <summary>What the hero says to a wound, by the wounds of before.</summary>
    private static string GetWoundSound(SerializedPlayer player)
    {
        if (!AudioConstants.HeroIDToName.ContainsKey(player.HeroId)) return "";
        return player.Model?.GenerateHeroBarkEventString(player.HealthState switch
        {
            HeroHealth.Normal => HeroModel.HeroVoiceBarkType.MinorWound,
            HeroHealth.MinorInjury => HeroModel.HeroVoiceBarkType.MajorWound,
            HeroHealth.MajorInjury => HeroModel.HeroVoiceBarkType.QuestLost,
            _ => HeroModel.HeroVoiceBarkType.None
        }) ?? "";
    }
}
