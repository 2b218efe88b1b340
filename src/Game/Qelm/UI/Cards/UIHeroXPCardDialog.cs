/*
 * Shows the cards of one selected hero, either the unlocked ones or the locked ones. SyncTo opens
 * the dialog, while clicks on tiles and on the filter button change only _selectedHeroId or
 * _displayStatus_Unlocked. SetSelectedHeroIndex then redraws everything that depends on these two
 * fields, through ShowHero and ShowCards. Initialize has to run before tiles react to clicks.
 * UIXPCardDebugButtons calls the same redraw after it has unlocked a card.
 */
namespace Orvik.Qelm.UI;

/// <summary>One hero at a time: the virtues, and the skills, legends and companions that are unlocked or still to come.</summary>
public sealed class UIHeroXPCardDialog : UIDialogAlpha, IHubPart
{
    /// <summary>The cards of a hero may cost that much more than the party has.</summary>
    private const int FreeXP = 2;

    /// <summary>What the cards that one hero takes along may cost together.</summary>
    public static int Allowance => GameData.Game.PartyXP + FreeXP;

    public UIHeroMiniView[] HeroMiniViews = [];

    /// <summary>The allowance: the experience itself looked like something to spend.</summary>
    public Label LabelPartyXP = null!;

    public Label LabelButtonContentFilter = null!;

    /// <summary>The light behind the portrait, in the hero's colour.</summary>
    public Graphic DialogBG = null!;

    public Image ImageHero = null!;
    public Label LabelHeroName = null!;
    public SceneObject Parent_Virtues = null!;
    public Label HeroVirtue_1_Name = null!;
    public Label HeroVirtue_1_Value = null!;
    public Label HeroVirtue_2_Name = null!;
    public Label HeroVirtue_2_Value = null!;

    public ScrollView ScrollView = null!;
    public UIXPCardGroup Parent_Skills = null!;
    public UIXPCardGroup Parent_Legends = null!;
    public UIXPCardGroup Parent_Companions = null!;
    public Label TextNoCards = null!;

    /// <summary>
    /// Chooses the side on show: true for unlocked cards, false for those still to come. SyncTo
    /// sets it back to true, so the dialog opens on the unlocked side.
    /// </summary>
    private bool _displayStatus_Unlocked = true;
    private string _selectedHeroId = "";

    public SerializedPlayer? SelectedPlayer => Game.GetPlayer(_selectedHeroId, activeOnly: false);

    private static SerializedGame Game => GameData.Game;

    public void Initialize()
    {
        foreach (UIHeroMiniView tile in HeroMiniViews) tile.Clicked += OnMiniViewClicked;
    }

    /// <summary>Opens the dialog. Heroes who can't be played yet are left out, except the starting one.</summary>
    public void SyncTo(IReadOnlyList<SerializedPlayer> players, HeroEnum startingHero)
    {
        _displayStatus_Unlocked = true;
        _selectedHeroId = UserCollectionManager.GetHeroId(startingHero);
        for (int i = 0; i < HeroMiniViews.Length; i++)
        {
            string? heroId = players.ElementAtOrDefault(i)?.HeroId;
            // Tile i belongs to player i. Without such a player heroId is null and the tile is
            // hidden, and so is an unavailable hero unless it is the starting one. Hidden players
            // leave a gap in the tiles, as later ones don't move up.
            bool isShown = heroId != null && (heroId == _selectedHeroId || !Game.UnavailableHeroes.Contains(heroId));
            HeroMiniViews[i].Reset();
            HeroMiniViews[i].SetVisibility(isShown);
            if (isShown) HeroMiniViews[i].SyncTo(players[i]);
        }
        // Written only on opening, so a change of the party's experience shows the next time. With
        // 5 experience the allowance is 7.
        LabelPartyXP.Text = OrvikLocalization.Format("UI_HEROXP_FORMATTED", Allowance);
        SetSelectedHeroIndex();
        Show(tween: true, blur: true);
    }

    public void OnButtonClicked_ContentFilter()
    {
        _displayStatus_Unlocked = !_displayStatus_Unlocked;
        SetSelectedHeroIndex();
    }

    /// <summary>
    /// Brings back the content of the hero menu, which SyncTo doesn't hide itself.
    /// </summary>
    public void OnXPCardsDialogClose()
    {
        Hide();
        UIGame.Instance.HeroMenu.SetContentVisibility(true);
    }

    /// <summary>
    /// Takes no index: it redraws from the two fields, so set them before the call. It also plays
    /// the click sound, even when SyncTo calls it on opening.
    /// </summary>
    public void SetSelectedHeroIndex()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        foreach (UIHeroMiniView tile in HeroMiniViews) tile.Highlight.IsSwitchedOn = tile.GetHeroId() == _selectedHeroId;
        // The button names the side that a click leads to, not the one on show.
        LabelButtonContentFilter.Term = _displayStatus_Unlocked ? "UI_SHOWCONTENT_LOCKED" : "UI_SHOWCONTENT_UNLOCKED";
        // Without a player or a model for the selected id, the highlight and the button are
        // already up to date, but portrait, virtues and cards stay as they were.
        if (SelectedPlayer is not { Model: { } hero } player) return;
        ShowHero(player, hero);
        ShowCards(hero);
    }

    private void OnMiniViewClicked(IUIClickable tile)
    {
        string heroId = ((UIHeroMiniView)tile).GetHeroId();
        // A click on the hero already shown changes nothing, which also spares the sound and keeps
        // the scroll position.
        if (heroId == _selectedHeroId) return;
        _selectedHeroId = heroId;
        SetSelectedHeroIndex();
    }

    private void ShowHero(SerializedPlayer player, HeroModel hero)
    {
        ImageHero.Show(Pictures.Load(hero.TextureAssetPath));
        LabelHeroName.Term = hero.KeyName;
        LabelHeroName.Color = hero.ColorLight;
        DialogBG.Color = hero.ColorDark;
        Parent_Virtues.IsSwitchedOn = _displayStatus_Unlocked;
        (HeroVirtue_1_Name.Term, HeroVirtue_1_Value.Text) = (hero.VirtueOneKey, OrvikTools.GetNumeralString(player.VirtueOneValue));
        (HeroVirtue_2_Name.Term, HeroVirtue_2_Value.Text) = (hero.VirtueTwoKey, OrvikTools.GetNumeralString(player.VirtueTwoValue));
    }

    private void ShowCards(HeroModel hero)
    {
        List<XPCardModel> skills = Filter(UserCollectionManager.GetSkills(hero, true), Game.UnlockedSkills);
        List<XPCardModel> companions = Filter(UserCollectionManager.GetCompanions(hero, true), Game.UnlockedCompanions);
        List<XPCardModel> legends = Filter(UserCollectionManager.GetLegends(hero, true), Game.UnlockedLegends);
        // Only the locked side needs this, as Filter looks at one card at a time and knows nothing
        // of flip sides.
        if (!_displayStatus_Unlocked) legends = OneSideOfEach(legends);
        Parent_Skills.SyncTo(skills, hero.ColorLight, _displayStatus_Unlocked);
        Parent_Legends.SyncTo(legends, hero.ColorLight, _displayStatus_Unlocked);
        Parent_Companions.SyncTo(companions, hero.ColorLight, _displayStatus_Unlocked);
        // Counted after filtering, so the note appears when all three groups are empty on the side
        // on show, even if the hero has cards on the other.
        TextNoCards.Object.IsSwitchedOn = skills.Count + legends.Count + companions.Count == 0;
        TextNoCards.Term = !_displayStatus_Unlocked ? "UI_NO_CARDS_LEFT"
            : FeatRewards.AwaitHero(hero.Id) ? "UI_NO_CARDS_BUT_FEAT" : "UI_NO_CARDS_YET";
        ScrollView.Position = Vector2.UnitY;
    }

    /// <summary>
    /// The comparison serves both sides: with the flag true it keeps cards whose id is in the list,
    /// with false those whose id is not.
    /// </summary>
    private List<XPCardModel> Filter(IEnumerable<XPCardModel> cards, List<string> unlocked) =>
        [.. cards.Where(card => unlocked.Contains(card.Id) == _displayStatus_Unlocked)];

    /// <summary>A card whose other side is unlocked isn't still to come.</summary>
    private static List<XPCardModel> OneSideOfEach(List<XPCardModel> lockedLegends)
    {
        List<XPCardModel> listed = [];
        // With side A unlocked, B is dropped because its FlipId is in UnlockedLegends. With
        // neither unlocked, whichever comes first is listed and the other is dropped, so a pair
        // takes one card, which UILegendMiniView names with both sides.
        foreach (LegendModel legend in lockedLegends.OfType<LegendModel>())
            if (!Game.UnlockedLegends.Contains(legend.FlipId) && !listed.Exists(other => other.Id == legend.FlipId)) listed.Add(legend);
        return listed;
    }
}
