using Rendmark.Look;

namespace Orvik.Qelm;

// How hard, far and fast, with an arrow wherever it differs from the enemy's card.
public sealed partial class UIEnemyActivationDialog
{
    private static readonly Color Usual = Palette.Bone.ToColor();
    private static readonly Color More = Palette.Patina.ToColor();
    private static readonly Color Less = Palette.BloodText.ToColor();

    public SceneObject[] DamageParent = [];
    public Label TextDamageValue = null!;

    /// <summary>The same enemy hits harder at times, and players ask why.</summary>
    public Label TextDamageParts = null!;

    public Label TextSpeedValue = null!;
    public SceneObject RangeParent = null!;
    public Label TextRangeValue = null!;

    /// <summary>They point down, and are turned over for more.</summary>
    public Graphic DamageModificationArrow = null!;
    public Graphic SpeedModificationArrow = null!;
    public Graphic RangeModificationArrow = null!;

    private int _startSpeed;
    private int _startRange;

    /// <param name="damage">Of the whole activation.</param>
    /// <param name="speed">How many cells the enemy moves.</param>
    /// <param name="range">0 for an enemy that only hits its neighbours.</param>
    /// <param name="isStart">Remembers speed and range for a card that is put aside.</param>
    public void LoadActivationValues(int damage, int speed, int range, bool isStart)
    {
        ResetModificationArrows();
        TextDamageValue.Text = OrvikTools.GetNumeralString(Math.Max(0, damage));
        TextSpeedValue.Text = OrvikTools.GetNumeralString(speed);
        RangeParent.IsSwitchedOn = range > 0;
        TextRangeValue.Text = OrvikTools.GetNumeralString(range);
        if (_enemy != null)
        {
            ShowDifferences(_enemy);
            TextDamageParts.Text = IsAttack(_enemy.ActivationData) ? AddUp(_enemy.ActivationData) : "";
            Order.SyncTo(_enemy, _targetName, damage, speed, range);
        }
        if (isStart) (_startSpeed, _startRange) = (speed, range);
    }

    /// <summary>Goes on with a card that was put aside. The enemy may fare differently now.</summary>
    public void OnInterruptResume()
    {
        if (_enemy == null) return;
        _enemy.CalculateDamageBasedOnEnfeeblment();
        bool isSame = _enemy.CurrentConditions == _startConditions;
        LoadActivationValues(_enemy.GetActivationDamage(), isSame ? _startSpeed : _enemy.CalculateActivationSpeed(),
            isSame ? _startRange : _enemy.CalculateActivationRange(), isStart: false);
        Duel.ShowHealth(_enemy);
        Figure.Show(_enemy);
        EnemyAttackSummaryDrawer.SyncTo(_enemy.ActivationData);
    }

    public void ResetModificationArrows()
    {
        foreach (Graphic arrow in (Graphic[])[DamageModificationArrow, SpeedModificationArrow, RangeModificationArrow])
        {
            arrow.Color = Color.White;
            arrow.Object.IsSwitchedOn = false;
        }
    }

    public static void UpdateTextWithModifierIndicators(Label value, Graphic arrow, int delta)
    {
        value.Color = Usual;
        arrow.Object.IsSwitchedOn = false;
        if (delta != 0) UpdateTextWithModifierIndicators(value, arrow, isIncrease: delta > 0);
    }

    public static void UpdateTextWithModifierIndicators(Label value, Graphic arrow, bool isIncrease)
    {
        value.Color = arrow.Color = isIncrease ? More : Less;
        arrow.Transform.LocalScale = new Vector3(1, isIncrease ? -1 : 1, 1);
        arrow.Object.IsSwitchedOn = true;
    }

    /// <summary>A card that never hurts says so itself; an attack that has come down to 0 has its reasons.</summary>
    private static bool IsAttack(EnemyActivationData data) => data.OriginalActivationBaseDamage + data.ActivationDamage > 0;

    /// <summary>Empty when the enemy hits as hard as usual.</summary>
    private static string AddUp(EnemyActivationData data)
    {
        (string Source, int Damage)[] changes =
        [
            ("UI_BLOW_CARD", data.ActivationDamage),
            ("UI_BLOW_LUCK", data.AdditionalAttackDamage),
            ("UI_BLOW_EXTRA", data.DamageDeltas + data.BaseAttack - data.OriginalActivationBaseDamage),
            ("UI_BLOW_WEATHER", data.DifficultyAdjustment),
            ("UI_CONDITION_ENFEEBLED", data.EnfeebleAdjustment),
        ];
        string[] told = [.. changes.Where(change => change.Damage != 0)
            .Select(change => $"{OrvikLocalization.Get(change.Source)} {UIAttackSum.Signed(change.Damage)}")];
        return told.Length == 0 ? ""
            : $"{OrvikLocalization.Get("UI_BLOW_USUAL")} {data.OriginalActivationBaseDamage}, {string.Join(", ", told)}";
    }

    private void ShowDifferences(SerializedEnemy enemy)
    {
        EnemyActivationData data = enemy.ActivationData;
        UpdateTextWithModifierIndicators(TextDamageValue, DamageModificationArrow,
            data.GetAdditionalDamage(data.OriginalActivationBaseDamage));
        UpdateTextWithModifierIndicators(TextSpeedValue, SpeedModificationArrow,
            enemy.CalculateActivationSpeed() - (enemy.Activation?.Speed ?? 0));
        UpdateTextWithModifierIndicators(TextRangeValue, RangeModificationArrow, enemy.ActivationDeltas.Range);
    }
}
