namespace Orvik.Qelm;

/// <summary>What players must remember about an enemy: its conditions, and its defence where it has some.</summary>
public sealed class UIEnemyTabNotes : Component
{
    private static readonly EnemyConditions[] s_conditions = Enum.GetValues<EnemyConditions>();

    /// <summary>As many as there is room for.</summary>
    public Panel[] ConditionSigns = [];

    public SceneObject DefenceParent = null!;
    public Label LabelDefence = null!;

    private SerializedEnemy? _enemy;
    private (EnemyConditions, int) _shown;

    /// <summary>Any tree can change defence and conditions, so the view looks itself.</summary>
    protected override void OnLateUpdate()
    {
        if (_enemy != null && _shown != (_enemy.CurrentConditions, _enemy.PresentDefense)) SyncTo(_enemy);
    }

    public void SyncTo(SerializedEnemy enemy)
    {
        (_enemy, _shown) = (enemy, (enemy.CurrentConditions, enemy.PresentDefense));
        int shown = 0;
        foreach (EnemyConditions condition in s_conditions)
        {
            if (shown == ConditionSigns.Length || condition == 0 || (enemy.CurrentConditions & condition) == 0) continue;
            ConditionSigns[shown].Detail = condition.ToString();
            ConditionSigns[shown++].Object.IsSwitchedOn = true;
        }
        for (; shown < ConditionSigns.Length; shown++) ConditionSigns[shown].Object.IsSwitchedOn = false;

        int defence = enemy.PresentDefense;
        DefenceParent.IsSwitchedOn = defence > 0;
        LabelDefence.Text = OrvikTools.GetNumeralString(defence);
    }
}
