namespace Orvik.Qelm;

/// <summary>Announces an ability that an attack has triggered.</summary>
public sealed class UIAbilityTrigger : Component
{
    /// <summary>
    /// More than any text needs. One that fits its room asks for no more than it has, so it would stay as small as the last.
    /// </summary>
    private const float AmpleHeight = 400;

    public Label TextAbilityName = null!;
    public Label TextAbilityDesc = null!;

    public void SyncTo(string nameKey, string descriptionKey)
    {
        TextAbilityName.Text = string.Format(CultureInfo.InvariantCulture, OrvikLocalization.Get("WEAPON_ABILITY_TRIGGER"),
            OrvikLocalization.Get(nameKey));
        TextAbilityDesc.Text = OrvikLocalization.Get(descriptionKey);
        TextAbilityDesc.Rect.Size = TextAbilityDesc.Rect.Size with { Y = AmpleHeight };
    }

    /// <summary>With what else the ability does this time.</summary>
    public void SyncTo(string nameKey, string descriptionKey, string extraDescriptionKey)
    {
        SyncTo(nameKey, descriptionKey);
        TextAbilityDesc.Text = $"{TextAbilityDesc.Text} ({OrvikLocalization.Get(extraDescriptionKey)})";
    }

    public void Reset() => TextAbilityName.Text = TextAbilityDesc.Text = "";
}
