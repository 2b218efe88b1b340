using Orvik.Qelm.UI;

namespace Orvik.Qelm;

// The chosen hero from near: what it carries, and the button for its wounds.
public sealed partial class UIHeroStatusDialog
{
    public UIDialogAlpha DialogHeroView = null!;
    public Button ButtonInjury = null!;
    public UIWeaponMiniView FirstWeaponMiniView = null!;
    public UIWeaponMiniView SecondWeaponMiniView = null!;
    public UITrinketMiniView TrinketMiniView = null!;
    public RawImage ImageRTAnimatedHero = null!;

    /// <summary>The players wound the chosen hero themselves: only they see who was hit.</summary>
    public void OnDefeatHeroButtonClicked()
    {
        if (_selectedIndex == None) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        List<SerializedPlayer> players = GameData.Game.ActivePlayers;
        if (players[_selectedIndex].HealthState == HeroHealth.Defeated) return;
        DialogHeroView.Hide();
        GameController.Instance.PerformHeroInjured(_selectedIndex);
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
        DialogHeroView.Show(tween: true, blur: true);
        SerializedPlayer hero = GameData.Game.ActivePlayers[_selectedIndex];
        FirstWeaponMiniView.SyncTo(hero.EquippedWeapons[0], 0);
        SecondWeaponMiniView.SyncTo(hero.EquippedWeapons[1], 1);
        TrinketMiniView.SyncTo(hero.EquippedTrinket);
        if (GameSceneController.IsInitialized) GameSceneController.Instance.InstantiateAnimatedHero(hero.Model!, ImageRTAnimatedHero);
        CurrentlyWounding = GameDefaultDialogueTrees.IsInitialized
            && GameDefaultDialogueTrees.Instance.HeroInjuredTree is { IsRunning: true };
        ButtonInjury.Interactable = !CurrentlyWounding;
        UIGame.Instance.CloseLOS();
    }

    private static void CloseOthers()
    {
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        UIGame.Instance.CloseLOS();
    }
}
