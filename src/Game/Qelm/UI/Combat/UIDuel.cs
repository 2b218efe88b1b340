using Rendmark.Look;

namespace Orvik.Qelm;

/// <summary>A hero and an enemy face to face, at the head of every dialog in which one strikes the other.</summary>
public sealed class UIDuel : Component
{
    /// <summary>Who strikes stands on the left.</summary>
    public bool IsEnemyFirst;

    public Panel Ground = null!;
    public Panel FaceHero = null!;
    public Panel FaceEnemy = null!;
    public Label TextHeroName = null!;
    public Label TextEnemyName = null!;

    /// <summary>The base of the enemy's figure, by which players find it on the board.</summary>
    public Panel ChipEnemy = null!;

    public UIEnemyHealthbar Healthbar = null!;

    /// <param name="hero">Null when the enemy turns to somebody else.</param>
    /// <param name="enemy">Null when there is nobody to hit.</param>
    public void SyncTo(HeroModel? hero, SerializedEnemy? enemy)
    {
        FaceEnemy.Detail = EnemyFaces.IdOf(enemy?.Model);
        ShowOpponent(hero?.Id ?? "");
        TextHeroName.Text = hero == null ? "" : OrvikLocalization.Get(hero.KeyName);
        TextEnemyName.Text = enemy?.GetLocalizedNameNoColor() ?? "";
        ChipEnemy.Object.IsSwitchedOn = enemy is { HasColorChip: true };
        if (enemy is { HasColorChip: true }) ChipEnemy.Detail = enemy.PlasticId.ToString();
        Healthbar.Object.IsSwitchedOn = enemy != null;
        if (enemy != null) ShowHealth(enemy);
    }

    /// <summary>Puts a mask into the hero's place; an empty id leaves it bare.</summary>
    public void ShowOpponent(string faceId)
    {
        FaceHero.Detail = faceId;
        string ground = faceId == "" ? "-" : faceId;
        Ground.Detail = IsEnemyFirst ? $"{FaceEnemy.Detail} {ground}" : $"{ground} {FaceEnemy.Detail}";
    }

    /// <summary>With the defence as it counts now: green while raised, red while it is off.</summary>
    public void ShowHealth(SerializedEnemy enemy)
    {
        bool isOff = enemy.DefenseDisableCount > 0, isRaised = enemy.TemporaryDefense > 0 || enemy.TemporaryRoundDefense > 0;
        Healthbar.Reset();
        Healthbar.SetMaxHealth(enemy.StartingHealth);
        Healthbar.SetArmor(enemy.PresentDefense);
        Healthbar.SetArmorColor((isOff ? Palette.BloodText : isRaised ? Palette.Patina : Palette.Bone).ToColor());
        Healthbar.SetCurrentHealth(enemy.Health, animated: false, 0, Curve.Linear);
        Healthbar.UpdateAmountChanged(0);
    }
}
