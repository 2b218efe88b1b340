namespace Orvik.Qelm.Glossary;

/// <summary>A further paragraph of a glossary entry, or a point of a list in it.</summary>
public sealed class UIOptionalText : Component
{
    public Label TextOptional = null!;
    public Graphic Bullet = null!;
    public Graphic SubBullet = null!;

    public void SyncTo(GlossaryInfo info)
    {
        TextOptional.Text = OrvikLocalization.Get(info.TermKeyOrImagePath);
        SetBullets(info.IsBulleted, info.IsSubBullet);
    }

    /// <summary>Before a sub-bullet the bullet isn't drawn, but keeps its room as an indent.</summary>
    public void SetBullets(bool bullet, bool subBullet)
    {
        Bullet.Object.Parent!.IsSwitchedOn = bullet;
        Bullet.Enabled = !subBullet;
        SubBullet.Object.Parent!.IsSwitchedOn = subBullet;
    }
}
