namespace Orvik.Qelm;

/// <summary>The coloured bases by which players tell figures of one type apart.</summary>
internal static class FigureBase
{
    private static readonly PlasticIds[] s_colors =
        [PlasticIds.Orange, PlasticIds.Green, PlasticIds.Yellow, PlasticIds.Purple, PlasticIds.Blue, PlasticIds.Red, PlasticIds.Sky];

    private static bool Spreads => GameController.IsInitialized && GameController.Instance.SpreadsBases;

    /// <summary>A colour that no other figure of the type has, and of which enough bases are left in the box.</summary>
    public static PlasticIds FindFree(IEnumerable<SerializedEnemy> present, EnemyTypes type, int needed)
    {
        foreach (PlasticIds color in s_colors.OrderBy(color => Spreads ? present.Count(enemy => enemy.PlasticId == color) : 0))
            if (IsFree(color, present, type, needed)) return color;
        return PlasticIds.INVALID;
    }

    /// <summary>Two that arrive side by side in one colour are mixed up first, so one of them takes another if it can.</summary>
    public static void TellApart(List<SerializedEnemy> arriving)
    {
        if (!Spreads) return;
        foreach (SerializedEnemy enemy in arriving)
        {
            List<SerializedEnemy> beside = arriving.FindAll(other => other != enemy);
            if (enemy.PlasticId == PlasticIds.Unique || !beside.Exists(other => other.PlasticId == enemy.PlasticId)) continue;
            List<SerializedEnemy> others = [.. GameData.Game.Enemies, .. beside];
            EnemyTypes type = enemy.Model!.Type;
            int needed = EnemyModel.GetNumberOfPlasticIdsUsedByType(type);
            IEnumerable<PlasticIds> free = s_colors.Except(beside.Select(other => other.PlasticId))
                .Where(color => IsFree(color, others, type, needed));
            enemy.PlasticId = free.FirstOrDefault(enemy.PlasticId);
        }
    }

    private static bool IsFree(PlasticIds color, IEnumerable<SerializedEnemy> present, EnemyTypes type, int needed)
    {
        List<EnemyTypes> users = [.. present.Where(enemy => enemy.PlasticId == color).Select(enemy => enemy.Model!.Type)];
        int used = users.Sum(EnemyModel.GetNumberOfPlasticIdsUsedByType);
        return !users.Contains(type) && used + needed <= UserCollectionManager.GetPlasticIdLimits(color);
    }
}
