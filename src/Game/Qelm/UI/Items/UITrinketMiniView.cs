namespace Orvik.Qelm;

/// <summary>A trinket with its name; nothing when there is none.</summary>
public sealed class UITrinketMiniView : Component
{
    public Label TextTrinketName = null!;
    public Image ImageTrinket = null!;

    public void SyncTo(TrinketModel? trinket)
    {
        Object.IsSwitchedOn = trinket != null;
        if (trinket == null) return;
        TextTrinketName.Text = OrvikLocalization.Get(trinket.KeyName);
        ImageTrinket.Sprite = PersistentGameObject.Instance.ABLoader.LoadAsset<Picture>(trinket.TextureAssetPath);
    }
}
