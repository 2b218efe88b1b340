/*
 * Leads the players from the description of a destination to the departure. A quest goes from its
 * text page through PartySelection (OnPrepareClicked) and PartyLoadouts
 * (OnConfirmPartyButtonClicked) to OnEmbarkClicked, while a narrative event goes straight to
 * OnTravelClicked. Both ways end in ProcessDTC of the map's current node. The chosen party lives
 * in ParentHeroSelection and is copied into the game's active players on confirmation, which is
 * what the loadout page reads.
 */
using Orvik.Qelm.UI;

namespace Orvik.Qelm.WorldMap;

/// <summary>Tells about a destination, and leads the players on: who goes, with what, and off.</summary>
public sealed class DestinationDetails : UIDialogAlpha
{
    /// <summary>The page about the destination.</summary>
    public SceneObject ParentTextDetails = null!;

    public Panel ImageFace = null!;
    public Label TextTitle = null!;
    public Label TextType = null!;
    public Label TextDescription = null!;
    public Label TextCurrentDifficulty = null!;

    /// <summary>The difficulties are called after the weather, which says little by itself.</summary>
    public Label TextDifficultyRule = null!;

    public SceneObject RequiredHeroesParent = null!;
    public Label[] TextRequiredHeroes = [];

    /// <summary>Stands in place of the way on where the content ends.</summary>
    public SceneObject UnwrittenNotice = null!;

    public Button ButtonPrepare = null!;
    public Button ButtonTravel = null!;
    public PartySelection ParentHeroSelection = null!;
    public PartyLoadouts ParentPartyLoadout = null!;

    private static WorldMapSceneController Map => WorldMapSceneController.Instance;

    /// <summary>The dialog takes presses while it fades out, and a second one would begin a second journey.</summary>
    private bool CanLeave => _isTweenShow && Map.IsAtRest;

    /// <summary>Gets the dialog ready for the heroes of the current game.</summary>
    public void Initialize() => Reset();

    public void Reset()
    {
        ParentPartyLoadout.Hide(tween: false);
        ParentHeroSelection.Hide(tween: false);
        ParentHeroSelection.Reset();
    }

    /// <param name="reset">Otherwise the players go on where they left this destination.</param>
    public void SyncTo(DestinationNode node, bool reset)
    {
        // Without a reset, or for a node without a model, the description and the party stay as
        // they were, and just the difficulty and an open loadout page are refreshed.
        if (reset && node.Model is { } destination)
        {
            Reset();
            Describe(destination);
        }
        SyncDifficultyDisplay();
        if (ParentPartyLoadout.Object.IsSwitchedOn) ParentPartyLoadout.SyncLoadouts(GameData.Game.ActivePlayers);
        // Comes after the possible Reset, which hides the loadout page: the text page is on
        // exactly when that page is off.
        ParentTextDetails.IsSwitchedOn = !ParentPartyLoadout.Object.IsSwitchedOn;
    }

    /// <summary>The hero whose weapon the players are looking at.</summary>
    public string GetPlayerId() => ParentPartyLoadout.SelectedPlayer?.HeroId ?? "";

    /// <summary>
    /// Equipment may have changed meanwhile, so the cards are filled anew. The callout then tells
    /// of whatever weapon now lies at the index selected before.
    /// </summary>
    public void ReturnFromArmory()
    {
        Show(tween: false);
        ParentPartyLoadout.SyncLoadouts(GameData.Game.ActivePlayers);
        ParentPartyLoadout.ResyncWeaponCalloutWithSelectedWeapon();
    }

    public void OnSelectDifficultyClicked() => UIGame.Instance.OnDifficultySelectButtonClicked(loadWorldMap: false, SyncDifficultyDisplay);

    public void OnPrepareClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        ParentHeroSelection.Prepare();
    }

    public void OnEmptyPortraitClicked(HeroPortrait portrait) => ParentHeroSelection.BeginFilling(portrait);

    public void OnSelectedPortraitClicked(HeroPortrait portrait) => ParentHeroSelection.BeginFilling(portrait);

    public void OnChoosablePortraitClicked(HeroPortrait portrait) => ParentHeroSelection.Choose(portrait);

    public void OnRemovePortraitClicked(HeroPortrait portrait) => ParentHeroSelection.Remove(portrait);

    public void OnConfirmPartyButtonClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        GameData.Instance.SetDirty();
        SerializedGame game = GameData.Game;
        // Whoever was chosen for another quest before would come back into the party with the next load.
        game.ClearActivePlayers();
        // The count before each addition serves as the hero's position, so three heroes get 0, 1
        // and 2 after the clearing above. The required ones lead, as they do in Party.
        foreach (HeroModel hero in ParentHeroSelection.Party) game.AddActivePlayer(hero.Id, game.ActivePlayerCount);
        ParentTextDetails.IsSwitchedOn = false;
        ParentHeroSelection.Hide(tween: false);
        ParentPartyLoadout.Open(game.ActivePlayers);
    }

    /// <summary>
    /// Takes back what the confirmation did to the active players. The selection was merely hidden
    /// and still holds its party, so Prepare shows the same heroes again.
    /// </summary>
    public void OnLoadoutBackButtonClicked()
    {
        if (!CanLeave) return;
        AudioController.Post(AudioConstants.UI_CANCEL);
        GameData.Game.ClearActivePlayers();
        ParentPartyLoadout.Hide(tween: false);
        ParentTextDetails.IsSwitchedOn = true;
        ParentHeroSelection.Prepare();
    }

    public void OnEditEquipmentButtonClicked()
    {
        if (!CanLeave) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Map.SetState(isCity: true, tween: true, fromEditLoadout: true);
    }

    public void OnEmbarkClicked()
    {
        if (!CanLeave || Map.CurrentNode is not { Model: { } quest }) return;
        // Has to be set before OnTravelClicked, which starts the tree of the quest at once. That
        // method checks CanLeave again, so the dialog must not be hidden here beforehand.
        GameData.Game.QuestId = quest.Id;
        Map.EnableMapInput(true);
        OnTravelClicked();
    }

    public void OnTravelClicked()
    {
        if (!CanLeave) return;
        AudioController.Post(AudioConstants.UI_EMBARK);
        Hide();
        Map.CurrentNode?.ProcessDTC();
    }

    public void Unselect()
    {
        if (!CanLeave) return;
        Map.CurrentNode?.SetSelected(false);
        Map.EnableMapInput(true);
        ParentHeroSelection.Hide(tween: false);
        Hide();
    }

    /// <summary>
    /// A quest counts as written when it has a scene to load. Any other destination needs the path
    /// of an arrival tree, but only if it says that it has such a tree.
    /// </summary>
    private static bool IsWritten(IDestination destination) => destination is QuestModel quest
        ? quest.SceneAssetPath != ""
        : !destination.HasArrivalDT || destination.DTArrivalAssetPath != "";

    private void Describe(IDestination destination)
    {
        var quest = destination as QuestModel;
        ImageFace.Detail = destination.Face;
        (TextTitle.Term, TextDescription.Term) = (destination.NameKey, destination.DescKey);
        TextType.Term = quest?.TypeKey ?? "UI_NARRATIVE_EVENT";
        // Ids for which no hero is found come back as null and are dropped by OfType, so the
        // labels and the party get the same list without gaps.
        HeroModel[] required = [.. (quest?.RequiredHeroes ?? []).Select(id => UserCollectionManager.GetHero(id, true)).OfType<HeroModel>()];
        SetRequiredHeroesText(required);
        // Clears the party and fixes how many heroes are locked, so it must come before
        // CallFormerParty, whose heroes would otherwise be wiped out.
        ParentHeroSelection.SetRequiredHeroesPortraits(required);
        if (quest != null) ParentHeroSelection.CallFormerParty(quest.Id);

        bool isWritten = IsWritten(destination);
        // Exactly one of the three is on: the notice when nothing is written, else the way to the
        // party for a quest, or the way to travel for a narrative event.
        UnwrittenNotice.IsSwitchedOn = !isWritten;
        ButtonPrepare.Object.IsSwitchedOn = isWritten && quest != null;
        ButtonTravel.Object.IsSwitchedOn = isWritten && quest == null;
    }

    /// <summary>
    /// With two heroes and three labels the first two are filled and the third is switched off.
    /// Heroes beyond the last label are not named.
    /// </summary>
    private void SetRequiredHeroesText(HeroModel[] heroes)
    {
        RequiredHeroesParent.IsSwitchedOn = heroes.Length > 0;
        for (int i = 0; i < TextRequiredHeroes.Length; i++)
        {
            TextRequiredHeroes[i].Object.IsSwitchedOn = i < heroes.Length;
            if (i < heroes.Length) TextRequiredHeroes[i].Term = heroes[i].KeyName;
        }
    }

    private void SyncDifficultyDisplay()
    {
        // Without a game, or with a number that is no defined difficulty, both labels keep their
        // former terms.
        if (GameData.Current is not { } game || !Enum.IsDefined(game.GameDifficulty)) return;
        TextCurrentDifficulty.Term = OrvikLocalization.KeyOf("UI_DIFFICULTY_", game.GameDifficulty);
        // Built from the term set just above, so the two lines can't change places.
        TextDifficultyRule.Term = $"{TextCurrentDifficulty.Term}_DESC";
    }
}
