namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>Draws the heroes' screens and the glossary into build/gallery: empty, ordinary and full, in both languages.</summary>
[Trait("Category", "Pictures")]
public sealed class PartyPictures : PartyStage
{
    private string _language = "";

    [Theory]
    [InlineData("English", "en")]
    [InlineData("Russian", "ru")]
    public void Draw(string language, string code)
    {
        GoToHeroSelection();
        _language = code;
        PersistentGameObject.Instance.SwitchLanguage(language, code);
        Quest.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
        DrawHeroSelection();
        Quest.Table.Settle();
        DrawGlossary();
        DrawFeats();
        DrawCards();
        DrawCampaignLog();
    }

    [Fact]
    public void A_quest_turns_Russian_and_is_lost()
    {
        Quest.Table.Settle();
        _language = "ru";
        Complete("FEAT_TESSALY_01");
        PersistentGameObject.Instance.SwitchLanguage("Russian", "ru");
        Quest.Engine.StepUntil(() => !PersistentGameObject.Instance.IsSwitchingLanguage);
        Click("SubmenuPartyButton");
        Save("quest-with-feat");
        GameController.Instance.EndQuest(false);
        Quest.Table.SettleUntil(() => TablePlayer.IsOver);
        Save("summary-lost");
    }

    private void DrawHeroSelection()
    {
        Gain("TRINKET5_ID", "TRINKET6_ID", "TRINKET9_ID", "TRINKET21_ID", "TRINKET23_ID", "WEAPON_PART_B_SWORD_1");
        foreach (int hero in (int[])[0, 2]) Quest.Table.Press(HeroSelect.HeroMiniViews[hero].Object);
        Save("party-choice");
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

    private void DrawGlossary()
    {
        Hub.Glossary.Show();
        Save("glossary-empty");
        foreach (string id in (string[])["TERM_MOVE", "TERM_ENEMY_CARD", "TERM_HIT"])
        {
            Hub.Glossary.FollowLink(UserCollectionManager.GetGlossaryTerm(id)!);
            Save($"glossary-{id}");
        }
        Hub.Glossary.Hide();
    }

    private void DrawFeats()
    {
        Game.UnavailableHeroes.Clear();
        Game.FeatProgresses[2].Count = 2;
        Complete("FEAT_TESSALY_01");
        OpenFromPartyMenu("Feats");
        Save("feats");
        Click("Claim");
        Save("feats-choice");
        Game.FeatRerollsRemaining = 2;
        Click("First feat", "Replace");
        Save("feats-question");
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
        Hub.HeroDialog.SyncTo(Game.AllPlayers, HeroEnum.Pellam);
        Save("cards-full");
        Hub.HeroDialog.OnXPCardsDialogClose();
    }

    private void DrawCampaignLog()
    {
        OpenFromOptions("CampaignLog");
        Save("campaign-log-empty");
        GameData.Act1BB!.GetVariable("Quest_1")!.Value = "WIN";
        GameData.Act1BB.GetVariable("Q1_Odo")!.Value = "CARRIED";
        foreach (QuestModel quest in UserCollectionManager.GetQuests(true))
            Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry(quest.Id, LogEntryType.Quest));
        Hub.CampaignLog.SyncTo(Game.CampaignLogEntries, Act.ActI);
        Save("campaign-log-full");
    }

    private void Save(string name) => Gallery.Save(Quest.Engine, $"{name}-{_language}");
}
