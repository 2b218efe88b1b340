namespace Orvik.Qelm;

/// <summary>Gives the enemies of a kind another face for as long as its object is shown: somebody has washed the golem, say.</summary>
public sealed class EnemyGuise : Component
{
    private static readonly List<EnemyGuise> Shown = [];

    /// <summary>The mask in dialogs.</summary>
    public string Face = "";

    /// <summary>The picture on the tab.</summary>
    public string TextureTabAssetPath = "";

    [Saved] private EnemyModel? _enemy;

    /// <summary>Null for a kind that looks as it always does.</summary>
    public static EnemyGuise? Of(EnemyModel? enemy)
    {
        foreach (EnemyGuise guise in Shown)
            if (guise._enemy == enemy) return guise;
        return null;
    }

    protected override void OnEnabled() => Shown.Add(this);

    protected override void OnDisabled() => Shown.Remove(this);
}
