namespace Orvik.Qelm;

/// <summary>Figures are kept by type of enemy, and a villain shares hers with ordinary ones. This shows whichever is meant.</summary>
public sealed class VillainFigure : Component
{
    public SceneObject Ordinary = null!;
    public SceneObject Villain = null!;

    public void Show(EnemyModel? model)
    {
        Villain.IsSwitchedOn = model is { IsVillain: true };
        Ordinary.IsSwitchedOn = !Villain.IsSwitchedOn;
    }
}
