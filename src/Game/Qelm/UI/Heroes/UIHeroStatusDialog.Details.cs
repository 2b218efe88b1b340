using Orvik.Qelm.UI;

namespace Orvik.Qelm;

// The chosen hero from near: what it carries, and the button for its wounds.
public sealed partial class UIHeroStatusDialog
{
    public UIDialogAlpha DialogHeroView = null!;
    public Panel Portrait = null!;
    public Label TextHeroName = null!;

    public UICardNames Cards = null!;
    public UIHeroFeat Feat = null!;
    public Button ButtonInjury = null!;
    public Label TextWoundHint = null!;
    public UIWeaponMiniView FirstWeaponMiniView = null!;
    public UIWeaponMiniView SecondWeaponMiniView = null!;
    public UITrinketMiniView TrinketMiniView = null!;
    public RawImage ImageRTAnimatedHero = null!;

    /// <summary>The players wound the chosen hero themselves: only they see who was hit.</summary>
    public void OnDefeatHeroButtonClicked()
    {
        if (_selectedIndex == None) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Wound(_selectedIndex);
    }

    public void Wound(int hero)
    {
        List<SerializedPlayer> players = GameData.Game.ActivePlayers;
        if (players[hero].HealthState == HeroHealth.Defeated) return;
        DialogHeroView.Hide();
        GameController.Instance.PerformHeroInjured(hero);
        CurrentlyWounding = true;
        SyncTo(players);
        SelectedIndex = None;
    }

    /// <summary>Puts the chosen hero away at once, when an attack is over.</summary>
    public void CloseHeroView()
    {
        if (!DialogHeroView.IsVisible) return;
        SelectedIndex = None;
        DialogHeroView.Hide(tween: false);
    }

    private void OnMiniViewClicked(IUIClickable clicked)
    {
        if (LevelLoader.CurrentScene != Scene.Game) return;
        int index = Array.IndexOf(MiniViews, (UIHeroMiniView)clicked);
        if (index == _selectedIndex) Hide();
        else
        {
            SelectedIndex = index;
            FillHeroView();
        }
        CloseOthers();
    }

    private void FillHeroView()
    {
        if (GameSceneController.IsInitialized) GameSceneController.Instance.HideAnimatedModels();
        // Off and on again, it forgets the face and signs of the hero before, which would stay until the new are painted.
        DialogHeroView.Object.IsSwitchedOn = false;
        SerializedPlayer hero = GameData.Game.ActivePlayers[_selectedIndex];
        Portrait.Detail = Feat.HeroId = hero.HeroId;
        TextHeroName.Term = hero.Model!.KeyName;
        Cards.SyncTo(hero.Model);
        ShowWeapon(FirstWeaponMiniView, hero, 0);
        ShowWeapon(SecondWeaponMiniView, hero, 1);
        TrinketMiniView.SyncTo(hero.EquippedTrinket);
        if (hero.EquippedTrinket is { } trinket) TrinketMiniView.SetDescription(OrvikLocalization.Get(trinket.AbilityKey));
        if (GameSceneController.IsInitialized) GameSceneController.Instance.InstantiateAnimatedHero(hero.Model!, ImageRTAnimatedHero);
        CurrentlyWounding = GameDefaultDialogueTrees.IsInitialized
            && GameDefaultDialogueTrees.Instance.HeroInjuredTree is { IsRunning: true };
        ButtonInjury.Interactable = !CurrentlyWounding;
        TextWoundHint.Term = hero.HealthState == HeroHealth.MajorInjury ? "UI_WOUND_HINT_LAST" : "UI_WOUND_HINT";
        // It waits for the pictures of all that it holds by now.
        DialogHeroView.Show(tween: true, blur: true);
        UIGame.Instance.CloseLOS();
    }

    private static void ShowWeapon(UIWeaponMiniView view, SerializedPlayer hero, int hand)
    {
        SerializedWeapon? weapon = hero.EquippedWeapons.ElementAtOrDefault(hand);
        view.SetVisibility(weapon != null);
        if (weapon != null) view.SyncTo(weapon, hand);
    }

    /// <summary>The figure's camera costs time in every frame. An enemy's card that shows keeps its own figure.</summary>
    private static void OnHeroViewChanged(UIDialogBase view, bool isVisible)
    {
        if (isVisible || !GameSceneController.IsInitialized || UIGame.Instance.EnemyActivationDialog.IsVisible) return;
        GameSceneController.Instance.HideAnimatedModels();
    }

    private static void CloseOthers()
    {
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        UIGame.Instance.CloseLOS();
    }
}
