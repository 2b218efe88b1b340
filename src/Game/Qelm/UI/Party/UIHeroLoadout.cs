namespace Orvik.Qelm.UI;

/// <summary>What one hero takes on a quest: two weapons, a trinket and the cards that feats have earned, each of them a button.</summary>
public sealed class UIHeroLoadout : Component
{
    /// <summary>The trinket's button is counted after those of the two hands.</summary>
    public const int TrinketIndex = 2;

    public Image ImageHero = null!;
    public Label TextHero = null!;
    public LayoutRect ImageParentA = null!;
    public LayoutRect ImageParentB = null!;
    public Image ImageWeaponA = null!;
    public Label TextWeaponA = null!;
    public Label TextFactsA = null!;
    public Image ImageWeaponB = null!;
    public Label TextWeaponB = null!;
    public Label TextFactsB = null!;

    /// <summary>Mark a weapon for which a better piece lies unused.</summary>
    public SceneObject SparePartMarkA = null!;
    public SceneObject SparePartMarkB = null!;

    public Image ImageTrinket = null!;
    public Label TextTrinket = null!;

    /// <summary>Invites the players to give the hero a trinket.</summary>
    public SceneObject TrinketGlow = null!;

    /// <summary>Names the hero's skills, legends and companions, or says where they come from.</summary>
    public Label TextCards = null!;

    private SerializedPlayer? _playerRef;

    public delegate void WeaponClickedDelegate(UIHeroLoadout loadout, int index);

    public event WeaponClickedDelegate? WeaponClicked;

    public void SyncTo(SerializedPlayer player)
    {
        _playerRef = player;
        ImageHero.Show(Pictures.Load(player.Model?.TextureAssetPath));
        TextHero.Term = player.Model?.KeyName ?? "";
        ShowWeapon(player.EquippedWeapons[0], ImageWeaponA, TextWeaponA, TextFactsA);
        ShowWeapon(player.EquippedWeapons[1], ImageWeaponB, TextWeaponB, TextFactsB);
        SparePartMarkA.IsSwitchedOn = SpareParts.ExistFor(player, player.EquippedWeapons[0]);
        SparePartMarkB.IsSwitchedOn = SpareParts.ExistFor(player, player.EquippedWeapons[1]);
        ImageTrinket.Show(Pictures.Load(player.EquippedTrinket?.TextureAssetPath));
        TextTrinket.Term = player.EquippedTrinket?.KeyName ?? "UI_NONE";
        TextCards.Text = player.Model is { } hero ? NameCards(hero) : "";
    }

    public void ResetTrinketGlow(bool enable)
    {
        if (_playerRef != null) TrinketGlow.IsSwitchedOn = enable && _playerRef.EquippedTrinket == null;
    }

    public void Clear()
    {
        foreach (Image image in (Image[])[ImageHero, ImageWeaponA, ImageWeaponB, ImageTrinket]) image.Show(null);
    }

    public void OnWeaponAButtonClicked() => Tell(0);

    public void OnWeaponBButtonClicked() => Tell(1);

    public void OnTrinketButtonClicked() => Tell(TrinketIndex);

    /// <summary>Leads to the reward that a feat has earned, or else to the cards that the hero has.</summary>
    public void OnCardsButtonClicked()
    {
        if (_playerRef == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (FeatRewards.AwaitHero(_playerRef.HeroId)) UIPartyMenu.ShowFeats();
        else UIPartyMenu.ShowCards(_playerRef.HeroId);
    }

    protected override void OnEnabled() => UIGame.Instance.FeatsDialog.VisibilityChanged += OnFeatsShownOrHidden;

    protected override void OnDisabled()
    {
        if (UIGame.IsInitialized) UIGame.Instance.FeatsDialog.VisibilityChanged -= OnFeatsShownOrHidden;
    }

    /// <summary>A reward that was claimed in between is a card now.</summary>
    private void OnFeatsShownOrHidden(UIDialogBase feats, bool isVisible)
    {
        if (!isVisible && _playerRef != null) SyncTo(_playerRef);
    }

    private static string NameCards(HeroModel hero)
    {
        string list = string.Join(ItemTexts.NameSeparator, ProvidedPages.NameCardsOf(hero));
        if (FeatRewards.AwaitHero(hero.Id)) return $"{list}\n{OrvikLocalization.Get("UI_CARDS_TO_CLAIM")}".TrimStart();
        return list != "" ? list : OrvikLocalization.Get("UI_CARDS_FROM_FEATS");
    }

    private static void ShowWeapon(SerializedWeapon weapon, Image picture, Label name, Label facts)
    {
        picture.Show(Pictures.Load(weapon.PartA?.GetTextureAssetPath()));
        name.Term = weapon.PartAId;
        string kinds = string.Join(", ", (weapon.PartA?.Traits ?? []).Select(NameOf));
        facts.Text = OrvikLocalization.Format("UI_LOADOUT_WEAPON",
            weapon.PartA?.Damage ?? 0, NameOf(weapon.Model?.RangeApproximation ?? TargetRanges.Melee), kinds);
    }

    /// <summary>Ranges and kinds of damage are called as in the glossary.</summary>
    private static string NameOf<T>(T term) where T : Enum => OrvikLocalization.Get(OrvikLocalization.KeyOf("TERM_", term));

    private void Tell(int index)
    {
        if (WeaponClicked == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        WeaponClicked(this, index);
    }
}
