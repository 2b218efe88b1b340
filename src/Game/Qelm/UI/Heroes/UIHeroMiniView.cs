/*
 * Shows a hero's face, name and wounds, and turns presses and drags into events that carry the
 * view itself. SyncTo fills it from a player and Reset empties it, both through the same setters
 * for picture, health and colours. The hero's id, set by SyncTo, decides which saved actions the
 * icons count. SyncTo doesn't recount them, so SetAllActionIcons has to follow when the view gets
 * another hero.
 */
namespace Orvik.Qelm;

/// <summary>The portrait of a hero, with wounds and whatever the hero has done. It can be pressed and dragged.</summary>
public sealed partial class UIHeroMiniView : Component, IUIClickable, IPointerClick, IPointerDrag
{
    private static readonly Color s_defeatedTint = new(0.5f, 0.5f, 0.5f);

    public event Action<UIHeroMiniView>? WeaponClicked;
    public event Action<UIHeroMiniView>? DefeatHeroClicked;

    public Image HeroImage = null!;
    public Label HeroName = null!;

    /// <summary>Stands in for the name beside the face.</summary>
    public Label? NameOnFace;

    /// <summary>Cuts off what lies beside the face.</summary>
    public ClippingMask? FaceMask;

    /// <summary>Shows while the hero has no wound.</summary>
    public SceneObject? Unhurt;

    public SceneObject ImageInjury_Minor = null!;
    public SceneObject ImageInjury_Major = null!;
    public SceneObject Highlight = null!;

    /// <summary>Takes the hero's colour.</summary>
    public Graphic? OptionalColoredSprite;

    public UIHeroFeat? Feat;

    /// <summary>Of the whole card.</summary>
    public OpacityGroup? Opacity;

    /// <summary>
    /// Empty before the first SyncTo and again after Reset.
    /// </summary>
    private string _heroID = "";

    public event ClickedDelegate? Clicked;
    public event Action<UIHeroMiniView>? BeginDrag;
    public event Action<UIHeroMiniView>? Drag;
    public event Action<UIHeroMiniView>? EndDrag;

    public bool IsHighlighted => Highlight.IsActive;

    /// <summary>The face and the name take less than half of the card's width.</summary>
    public bool ShowsOnlyFace
    {
        // Read from the label itself, so there is no flag to keep in step; a card without that
        // label answers false.
        get => NameOnFace is { Object.IsSwitchedOn: true };
        set
        {
            // A card that lacks the label or the mask keeps its layout, whatever is asked.
            if (value == ShowsOnlyFace || NameOnFace == null || FaceMask == null) return;
            NameOnFace.Object.IsSwitchedOn = FaceMask.Enabled = value;
            HeroName.Object.IsSwitchedOn = !value;
            // Its ring reaches onto the face, and would be cut through.
            Feat?.Object.IsSwitchedOn = !value;
        }
    }

    public string GetHeroId() => _heroID;

    public void Reset()
    {
        SetTexture(null);
        HeroImage.Color = Color.White.WithAlpha(0);
        HeroName.Text = "";
        Highlight.IsSwitchedOn = false;
        SetHeroHealth(HeroHealth.Normal);
        SetOptionalHeroColors(Color.White);
        _heroID = "";
    }

    public void SyncTo(SerializedPlayer player)
    {
        HeroModel hero = player.Model!;
        // Undoes the transparency from Reset and the grey of a defeated hero. It has to come
        // before SetHeroHealth, whose tint it would otherwise wipe out.
        HeroImage.Color = Color.White;
        OrvikDebug.Log($"Displaying hero assets: {player.HeroId}");
        string face = hero.TextureCropAssetPath;
        // An empty path clears the picture, so the face of the hero shown before doesn't stay.
        SetTexture(face == "" ? null : PersistentGameObject.Instance.ABLoader.LoadAsset<Picture>(face));
        HeroName.Term = hero.KeyName;
        NameOnFace?.Term = hero.KeyName;
        SetHeroHealth(player.HealthState);
        SetOptionalHeroColors(hero.ColorDark);
        _heroID = player.HeroId;
        Feat?.HeroId = player.HeroId;
    }

    public void SetTexture(Picture? sprite) => HeroImage.Sprite = sprite;

    /// <summary>
    /// MajorInjury and Defeated share one wound sign; only the darkened face tells them apart. No
    /// state brings the bright colour back here, that is left to SyncTo.
    /// </summary>
    public void SetHeroHealth(HeroHealth health)
    {
        ImageInjury_Minor.IsSwitchedOn = health == HeroHealth.MinorInjury;
        ImageInjury_Major.IsSwitchedOn = health is HeroHealth.MajorInjury or HeroHealth.Defeated;
        if (health == HeroHealth.Defeated) HeroImage.Color = s_defeatedTint;
        if (Unhurt != null) Unhurt.IsSwitchedOn = health == HeroHealth.Normal;
    }

    public void SetOptionalHeroColors(Color color)
    {
        if (OptionalColoredSprite != null) OptionalColoredSprite.Color = color;
        if (IconBackground != null) IconBackground.Color = color;
    }

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;

    public void OnWeaponButtonClicked() => Tell(WeaponClicked);

    public void OnDefeatHeroButtonClicked() => Tell(DefeatHeroClicked);

    public void OnClicked()
    {
        if (Clicked == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Clicked(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == 0) OnClicked();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (pointer.Button == 0) BeginDrag?.Invoke(this);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Button == 0) Drag?.Invoke(this);
    }

    /// <summary>
    /// The button isn't checked here, unlike in the other two drag methods, so a subscriber can't
    /// take an end as proof that BeginDrag was raised.
    /// </summary>
    public void OnEndDrag(PointerEvent pointer) => EndDrag?.Invoke(this);

    /// <summary>
    /// An event without subscribers arrives here as null, and the press then makes no sound, as in
    /// OnClicked.
    /// </summary>
    private void Tell(Action<UIHeroMiniView>? listeners)
    {
        if (listeners == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        listeners(this);
    }
}
