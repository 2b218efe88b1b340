namespace Orvik.Qelm;

/// <summary>Announces an ability that an attack has triggered.</summary>
public sealed class UIAbilityTrigger : Component
{
    /// <summary>
    /// More than any text needs. One that fits its room asks for no more than it has, so it would stay as small as the last.
    /// </summary>
    private const float AmpleHeight = 400;

    private const float TextSize = 26, SmallTextSize = 21;

    public Label TextAbilityName = null!;

    /// <summary>Names the piece of the weapon: players know that better than what it calls out.</summary>
    public Label TextPieceName = null!;

    public Label TextAbilityDesc = null!;

    public void SyncTo(string nameKey, string descriptionKey)
    {
        TextAbilityName.Text = OrvikLocalization.Format("WEAPON_ABILITY_TRIGGER",
            OrvikLocalization.Get(nameKey));
        TextAbilityDesc.Text = OrvikLocalization.Get(descriptionKey);
        TextAbilityDesc.Size = TextSize;
        TextAbilityDesc.Rect.Size = TextAbilityDesc.Rect.Size with { Y = AmpleHeight };
    }

    /// <summary>With what else the ability does this time.</summary>
    public void SyncTo(string nameKey, string descriptionKey, string extraDescriptionKey)
    {
        SyncTo(nameKey, descriptionKey);
        TextAbilityDesc.Text = $"{TextAbilityDesc.Text} ({OrvikLocalization.Get(extraDescriptionKey)})";
    }

    /// <summary>Says what came of it this time, in place of what it does in general.</summary>
    public void TellOutcome(string outcome) => TextAbilityDesc.Text = outcome;

    /// <param name="name">The piece that the ability belongs to; empty for none.</param>
    public void NamePiece(string name)
    {
        TextPieceName.Text = name;
        TextPieceName.Object.IsSwitchedOn = name != "";
    }

    /// <summary>Three need all of their room for what they do, and say it in letters of one size.</summary>
    public void ShareRoom()
    {
        NamePiece("");
        TextAbilityDesc.Size = SmallTextSize;
    }

    public void Reset()
    {
        TextAbilityName.Text = TextAbilityDesc.Text = "";
        NamePiece("");
    }
}
