/*
 * Adds up, over the products in s_ownedProducts, how many figures there are of each enemy type and
 * each plastic id. The sums stay in two dictionaries, and a getter counts anew only while its flag
 * is set, so a change of the owned products shows once MarkLimitsDirty has run.
 */
namespace Orvik.Qelm;

// How many figures lie in the boxes that the players own.
public static partial class UserCollectionManager
{
    private static readonly Dictionary<EnemyTypes, int> s_enemyTypeLimits = [];
    private static readonly Dictionary<PlasticIds, int> s_plasticIdLimits = [];
    private static bool s_isEnemyLimitsDirty = true;
    private static bool s_isPlasticIdsLimitDirty = true;

    public static int GetEnemyTypeLimits(EnemyTypes enemyType)
    {
        if (s_isEnemyLimitsDirty) InitializeEnemyTypeLimits();
        // A type that no owned product lists gives 0.
        return s_enemyTypeLimits.GetValueOrDefault(enemyType);
    }

    /// <summary>The types of which the players own a figure.</summary>
    public static IReadOnlyCollection<EnemyTypes> GetAllEnemyTypes()
    {
        if (s_isEnemyLimitsDirty) InitializeEnemyTypeLimits();
        // A live view, not a copy: a later recount changes what the caller holds.
        return s_enemyTypeLimits.Keys;
    }

    public static int GetPlasticIdLimits(PlasticIds plasticId)
    {
        if (s_isPlasticIdsLimitDirty) InitializePlasticIDLimits();
        return s_plasticIdLimits.GetValueOrDefault(plasticId);
    }

    public static void InitializeEnemyTypeLimits()
    {
        Sum(s_enemyTypeLimits, product => product.EnemyLimits.Select(limit => (limit.Type, limit.Count)));
        // Lowered last, so a count that throws is tried again at the next look-up.
        s_isEnemyLimitsDirty = false;
    }

    public static void InitializePlasticIDLimits()
    {
        Sum(s_plasticIdLimits, product => product.PlasticIdLimits.Select(limit => (limit.PlasticId, limit.Count)));
        s_isPlasticIdsLimitDirty = false;
    }

    /// <summary>
    /// Equal keys add up, within a product and across them: 2 in one box and 3 in another give 5.
    /// </summary>
    private static void Sum<T>(Dictionary<T, int> sums, Func<ProductModel, IEnumerable<(T, int)>> countsOf) where T : notnull
    {
        // Without this a recount would turn that 5 into 10.
        sums.Clear();
        foreach ((T key, int count) in s_ownedProducts.SelectMany(countsOf))
            sums[key] = sums.GetValueOrDefault(key) + count;
    }

    private static void MarkLimitsDirty()
    {
        s_isEnemyLimitsDirty = true;
        s_isPlasticIdsLimitDirty = true;
    }
}
