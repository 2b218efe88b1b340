namespace Orvik.Qelm;

/// <summary>What players must remember about an enemy: its conditions, and its defence where it has some.</summary>
public sealed class UIEnemyTabNotes : Component
{
    private static readonly EnemyConditions[] s_conditions = Enum.GetValues<EnemyConditions>();

    /// <summary>As many as there is room for.</summary>
    public Panel[] ConditionSigns = [];

    public SceneObject DefenceParent = null!;
    public Label LabelDefence = null!;

    public void SyncTo(SerializedEnemy enemy)
    {
        int shown = 0;
        foreach (EnemyConditions condition in s_conditions)
        {
            if (shown == ConditionSigns.Length || condition == 0 || (enemy.CurrentConditions & condition) == 0) continue;
            ConditionSigns[shown].Detail = condition.ToString();
            ConditionSigns[shown++].Object.IsSwitchedOn = true;
        }
        for (; shown < ConditionSigns.Length; shown++) ConditionSigns[shown].Object.IsSwitchedOn = false;

        int defence = enemy.DefenseDisableCount > 0 ? 0 : enemy.Defense + enemy.TemporaryDefense + enemy.TemporaryRoundDefense;
        DefenceParent.IsSwitchedOn = defence > 0;
        LabelDefence.Text = OrvikTools.GetNumeralString(defence);
    }
}
