namespace Orvik.Qelm;

/// <summary>
/// An enemy's moving figure, by which players find it on their table. One that has no figure, or no longer looks like it,
/// shows its mask.
/// </summary>
public sealed class UIEnemyFigure : Component
{
    public RawImage ImageRTAnimatedEnemy = null!;
    public Panel Mask = null!;

    /// <summary>The colour and the notches of its base.</summary>
    public Panel Chip = null!;

    /// <summary>Tells where a new figure stands, for players who went on before they had put it down.</summary>
    public Label Caption = null!;

    public void Show(SerializedEnemy enemy)
    {
        Hide();
        if (GameSceneController.IsInitialized && enemy.Model is { AnimatedPrefabAssetPath: not "" } model && EnemyGuise.Of(model) == null)
            GameSceneController.Instance.InstantiateAnimatedEnemy(model, ImageRTAnimatedEnemy);
        ImageRTAnimatedEnemy.Object.IsSwitchedOn = ImageRTAnimatedEnemy.Texture != null;
        Mask.Object.IsSwitchedOn = ImageRTAnimatedEnemy.Texture == null;
        Mask.Detail = EnemyFaces.IdOf(enemy.Model);
        Chip.Object.IsSwitchedOn = enemy.HasColorChip;
        if (enemy.HasColorChip) Chip.Detail = enemy.PlasticId.ToString();
        // An attack may have pushed it since, but players know it by where they put it down.
        bool stays = enemy.Model is { NeverMoves: true } && enemy.IsWhereItCameIn;
        Caption.Text = enemy.SpawnPositions.Count == 0 ? OrvikLocalization.Get("UI_ON_THE_TABLE")
            : OrvikLocalization.Format(stays ? "UI_STAYS_ON" : "UI_STARTS_ON", CellNames.Of(enemy.SpawnPositions));
    }

    /// <summary>Its camera costs time in every frame, also when nobody looks.</summary>
    public void Hide()
    {
        ImageRTAnimatedEnemy.Texture = null;
        if (GameSceneController.IsInitialized) GameSceneController.Instance.HideAnimatedModels();
    }
}
