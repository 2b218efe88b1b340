/*
 * Takes the heroes' screens, the glossary, the feats and the campaign log through chosen states
 * and saves a picture of each. Nothing is asserted; the pictures are there to be looked at, though
 * a step that throws still fails. The drawing methods of a test work on one running game, so items
 * gained, cards unlocked and feats completed remain for the methods after them, and their order
 * matters. SwitchLanguage has to come before the first Save, because it sets the ending of the
 * file names.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Draws the heroes' screens and the glossary into build/gallery: empty, ordinary and full, in both languages.</summary>
[Trait("Category", "Pictures")]
public sealed class PartyPictures : PartyStage
{
    private readonly Gallery _gallery;

    /// <summary>
    /// Empty until SwitchLanguage has run; a picture saved earlier would get a name that ends in a
    /// bare hyphen.
    /// </summary>
    private string _language = "";

    public PartyPictures() => _gallery = new Gallery(Quest.Engine);

    [Theory]
    [InlineData("English", "en")]
    [InlineData("Russian", "ru")]
    public void Draw(string language, string code)
    {
        GoToHeroSelection();
        SwitchLanguage(language, code);
        DrawHeroSelection();
        // Drawing the selection ends with the loadout confirmed, which sets the quest going; it
        // must come to rest before the hero menu is used.
        Quest.Table.Settle();
        DrawHero();
        DrawGlossary();
        DrawFeats();
        DrawCards();
        DrawCampaignLog();
        _gallery.SaveSheets();
    }

    [Theory]
    [InlineData("English", "en")]
    [InlineData("Russian", "ru")]
    public void The_fewest_and_the_most(string language, string code)
    {
        GoToHeroSelection();
        SwitchLanguage(language, code);
        Game.UnavailableHeroes.Clear();
        HeroSelect.SyncTo([.. UserCollectionManager.GetHeroes(true)], chooseHeroLoadout: true, showProvidedInventory: true, null);
        Save("party-choice-six");
        foreach (int hero in (int[])[1, 3]) Quest.Table.Press(HeroSelect.HeroMiniViews[hero].Object);
        Click("Confirm party");
        Save("party-loadout-two");
        // Has to come before DrawFullLoadouts, which gives the party all trinkets.
        HeroSelect.WeaponLoadouts[1].OnTrinketButtonClicked();
        Save("party-trinket-none");
        DrawFullLoadouts();
        HeroSelect.ClearData(hide: true);

        Hub.FeatsDialog.SyncTo([], completedTab: false);
        Hub.FeatsDialog.Show();
        Save("feats-none");
        // Only the ids are recorded as completed, which is enough to fill the second tab without
        // playing for them.
        foreach (FeatModel feat in UserCollectionManager.GetFeats(true)) Game.RealCompletedFeats.Add(feat.Id);
        Hub.FeatsDialog.SyncTo([], completedTab: true);
        Save("feats-all");
        Hub.FeatsDialog.OnFeatsClose();

        Hub.HeroDialog.SyncTo(Game.AllPlayers, HeroEnum.Ostra);
        // Taken while the hero's cards are still locked; DrawAllCards unlocks them right after.
        Hub.HeroDialog.OnButtonClicked_ContentFilter();
        Save("cards-locked");
        Hub.HeroDialog.OnXPCardsDialogClose();
        DrawAllCards();

        Hub.Glossary.Show();
        Rest();
        Quest.Table.Press(Hub.Glossary.InputSearch.Object);
        // One common vowel of the language matches a great many entries. The run of q typed next
        // matches none.
        Player.Type(code == "ru" ? "о" : "e");
        Save("glossary-many");
        Player.Type("qqqqqqqqqq");
        Save("glossary-none");
        // Length is measured in the language now shown, so the two languages may pick different
        // entries.
        Hub.Glossary.FollowLink(UserCollectionManager.GetLocalizedGlossaryTerms().Values
            .MaxBy(term => OrvikLocalization.Get(term.DescriptionKey).Length)!);
        Save("glossary-longest");
        _gallery.SaveSheets();
    }

    [Fact]
    public void A_quest_turns_Russian_and_is_lost()
    {
        Quest.Table.Settle();
        // Completed before the quest is drawn, so that the party menu has a feat to show.
        Complete("FEAT_TESSALY_01");
        SwitchLanguage("Russian", "ru");
        Click("SubmenuPartyButton");
        Save("quest-with-feat");
        GameController.Instance.EndQuest(false);
        Quest.Table.SettleUntil(() => TablePlayer.IsOver);
        Save("summary-lost");
    }

    private void SwitchLanguage(string language, string code)
    {
        PersistentGameObject.Instance.SwitchLanguage(language, _language = code);
        // The switch takes some steps; a picture taken before its end could still show the former
        // language.
        Quest.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
    }

    private void DrawHeroSelection()
    {
        Gain("TRINKET5_ID", "TRINKET6_ID", "TRINKET9_ID", "TRINKET21_ID", "TRINKET23_ID");
        Gain("WEAPON_PART_B_SWORD_1", "ARMOR_OILSKIN", "ARMOR_APRON");
        // Two picks first, for a picture of a party half chosen.
        foreach (int hero in (int[])[0, 2]) Quest.Table.Press(HeroSelect.HeroMiniViews[hero].Object);
        Save("party-choice");
        // Fills the party to four. Rows follow the order of picking, so loadout rows 0 to 3 belong
        // to the views 0, 2, 1 and 3.
        foreach (int hero in (int[])[1, 3]) Quest.Table.Press(HeroSelect.HeroMiniViews[hero].Object);
        Click("Confirm party");
        Save("party-loadout");
        HeroSelect.WeaponLoadouts[0].OnWeaponAButtonClicked();
        Save("party-weapon");
        HeroSelect.OnSaveCurrentPlayerWeaponsClicked();
        HeroSelect.WeaponLoadouts[3].OnTrinketButtonClicked();
        Save("party-trinket");
        Click("No trinket", "Confirm loadout");
    }

    private void DrawFullLoadouts()
    {
        Gain([.. UserCollectionManager.GetTrinkets(true).Select(trinket => trinket.Id)]);
        // Pairs the heroes with the trinkets of the longest ability texts, longest first, to fill
        // the rows as far as they go. Zip stops when the heroes run out, and the other trinkets
        // stay unworn.
        foreach ((SerializedPlayer hero, TrinketModel trinket) in Game.AllPlayers.Zip(UserCollectionManager.GetTrinkets(true)
            .OrderByDescending(each => OrvikLocalization.Get(each.AbilityKey).Length))) hero.EquippedTrinketId = trinket.Id;
        // Fills the screen anew, since two heroes were already picked and confirmed on it.
        HeroSelect.SyncTo([.. UserCollectionManager.GetHeroes(true)], chooseHeroLoadout: true, showProvidedInventory: false, null);
        for (int i = 0; i < 4; i++) Quest.Table.Press(HeroSelect.HeroMiniViews[i].Object);
        Click("Confirm party");
        Save("party-loadout-full");
        HeroSelect.WeaponLoadouts[1].OnTrinketButtonClicked();
        Save("party-trinket-all");
    }

    private void DrawHero()
    {
        var grip = (WeaponPartsModel)UserCollectionManager.GetItem("WEAPON_PART_B_SWORD_1", true)!;
        Game.FindWeaponFor(grip)!.SetWeaponPart(grip);
        Gain("CSM_VIGOR_POTION");
        Quest.Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Click("Handle");
        Save("hero");
        Click("UseConsumable");
        Save("inventory-consumable");
        Player.Press(Key.Escape);
    }

    private void DrawGlossary()
    {
        Hub.Glossary.Show();
        // Must come before a link is followed, as that opens a page.
        Save("glossary-empty");
        foreach (string id in (string[])["TERM_MOVE", "TERM_ENEMY_CARD", "TERM_LARGE", "TERM_HIT"])
        {
            Hub.Glossary.FollowLink(UserCollectionManager.GetGlossaryTerm(id)!);
            // The id becomes part of the name, as in "glossary-TERM_MOVE-en".
            Save($"glossary-{id}");
        }
        Hub.Glossary.Hide();
    }

    private void DrawFeats()
    {
        Game.UnavailableHeroes.Clear();
        // Gives one feat some progress to show; at least three must be under way, or the index
        // throws.
        Game.FeatProgresses[2].Count = 2;
        Complete("FEAT_TESSALY_01");
        OpenFromPartyMenu("Feats");
        Save("feats");
        Click("Claim");
        Save("feats-choice");
        // Replacing a feat uses up a reroll, so some must remain for the question to come up.
        Game.FeatRerollsRemaining = 2;
        Click("First feat", "Replace");
        Save("feats-question");
        // Leaves the question without replacing the feat, so that the tab behind it can be
        // pressed.
        Player.Press(Key.Escape);
        Quest.Table.Press(Hub.FeatsDialog.TabCompleted.Object);
        Save("feats-done");
        Hub.FeatsDialog.OnFeatsClose();
    }

    private void DrawCards()
    {
        Hub.HeroDialog.SyncTo(Game.AllPlayers, HeroEnum.Pellam);
        Save("cards-empty");
        Game.UnlockedSkills.AddRange(["SKILL_PELLAM_1", "SKILL_PELLAM_5"]);
        Game.UnlockedLegends.Add("LEGEND_PELLAM_1A");
        Game.UnlockedCompanions.Add("COMPANION_PELLAM_1");
        // Called a second time because the cards were unlocked after the dialog had been filled.
        Hub.HeroDialog.SyncTo(Game.AllPlayers, HeroEnum.Pellam);
        Save("cards-full");
        Hub.HeroDialog.OnXPCardsDialogClose();
    }

    private void DrawAllCards()
    {
        HeroModel ostra = Game.GetPlayer("HERO_OSTRA", false)!.Model!;
        Game.UnlockedSkills.AddRange(UserCollectionManager.GetSkills(ostra, true).Select(card => card.Id));
        Game.UnlockedLegends.AddRange(UserCollectionManager.GetLegends(ostra, true).Select(card => card.Id));
        Game.UnlockedCompanions.AddRange(UserCollectionManager.GetCompanions(ostra, true).Select(card => card.Id));
        Hub.HeroDialog.SyncTo(Game.AllPlayers, HeroEnum.Ostra);
        Save("cards-all");
        // Position zero is the end of the list, not its beginning, so this shows the last cards.
        Hub.HeroDialog.ScrollView.Position = Vector2.Zero;
        Save("cards-all-end");
        Hub.HeroDialog.OnXPCardsDialogClose();
    }

    private void DrawCampaignLog()
    {
        OpenFromOptions("CampaignLog");
        Save("campaign-log-empty");
        // The quest's result and the entries are written first, since SyncTo below fills the log
        // that the picture shows.
        GameData.Act1BB!.GetVariable("Quest_1")!.Value = "WIN";
        GameData.Act1BB.GetVariable("Q1_Odo")!.Value = "CARRIED";
        foreach (QuestModel quest in UserCollectionManager.GetQuests(true))
            Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry(quest.Id, LogEntryType.Quest));
        Hub.CampaignLog.SyncTo(Game.CampaignLogEntries, Act.ActI);
        Save("campaign-log-full");
    }

    /// <summary>
    /// Adds the language code, so that both runs of a theory keep their pictures apart: "hero"
    /// becomes "hero-en" and "hero-ru".
    /// </summary>
    private void Save(string name) => _gallery.Save($"{name}-{_language}");
}
