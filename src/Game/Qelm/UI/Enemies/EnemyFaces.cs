using Rendmark.Look;

namespace Orvik.Qelm;

/// <summary>Finds the mask that the painters have for an enemy.</summary>
public static class EnemyFaces
{
    /// <summary>The enemy's own id where it has a mask of its own, else that of its type; or what the story has made of it.</summary>
    public static string IdOf(EnemyModel? enemy)
    {
        if (enemy == null) return "";
        return EnemyGuise.Of(enemy)?.Face ?? (Cast.Find(enemy.Id) != null ? enemy.Id : enemy.Type.ToString());
    }
}
