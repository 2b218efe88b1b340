/*
 * Shows one trinket's name and picture, and switches its whole object off when SyncTo gets null.
 * The description is not part of SyncTo, so a caller sets it separately.
 */
namespace Orvik.Qelm;

/// <summary>A trinket with its name; nothing when there is none.</summary>
public sealed class UITrinketMiniView : Component
{
    public Label TextTrinketName = null!;
    public Label? TextTrinketDescription;
    public Image ImageTrinket = null!;

    /// <summary>
    /// Empties name and picture but leaves visibility and description as they were.
    /// </summary>
    public void Reset()
    {
        SetTexture(null);
        SetName("");
    }

    public void SyncTo(TrinketModel? trinket)
    {
        SetVisibility(trinket != null);
        if (trinket == null) return;
        SetName(ItemTexts.NameOf(trinket));
        SetTexture(PersistentGameObject.Instance.ABLoader.LoadAsset<Picture>(trinket.TextureAssetPath));
    }

    /// <summary>
    /// Takes finished text, not a localization key.
    /// </summary>
    public void SetName(string text) => TextTrinketName.Text = text;

    public void SetDescription(string text) => TextTrinketDescription?.Text = text;

    public void SetTexture(Picture? sprite) => ImageTrinket.Sprite = sprite;

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;
}
