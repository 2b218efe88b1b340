namespace Orvik.Qelm;

/// <summary>The coloured bases by which players tell figures of one type apart.</summary>
internal static class FigureBase
{
    private static readonly PlasticIds[] s_colors = [PlasticIds.Orange, PlasticIds.Green, PlasticIds.Yellow, PlasticIds.Purple];

    /// <summary>A colour that no other figure of the type has, and of which enough bases are left in the box.</summary>
    public static PlasticIds FindFree(IEnumerable<SerializedEnemy> present, EnemyTypes type, int needed)
    {
        bool spreads = GameController.IsInitialized && GameController.Instance.SpreadsBases;
        foreach (PlasticIds color in s_colors.OrderBy(color => spreads ? present.Count(enemy => enemy.PlasticId == color) : 0))
        {
            List<EnemyTypes> users = present.Where(enemy => enemy.PlasticId == color).Select(enemy => enemy.Model!.Type).ToList();
            int used = users.Sum(EnemyModel.GetNumberOfPlasticIdsUsedByType);
            if (!users.Contains(type) && used + needed <= UserCollectionManager.GetPlasticIdLimits(color)) return color;
        }
        return PlasticIds.INVALID;
    }
}
