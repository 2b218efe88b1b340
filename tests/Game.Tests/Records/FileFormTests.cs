/*
 * Guards the written form of saves from two sides. The first test compares the field names that
 * SavedFields.Of gives for a record type, in their order, with a list written out by hand. The
 * second writes a whole game as text, reads it and writes it again, and expects the same text.
 * Neither needs a running campaign, so unlike its neighbours the class holds no state and has
 * nothing to dispose of.
 */
using System.Text.Json;

namespace Rendmark.Game.Tests.Records;

/// <summary>Older programs' saves are read by these names, and equal games must give equal text.</summary>
public sealed class FileFormTests
{
    /// <summary>
    /// The sequences are compared item by item, so a field that is added, dropped, renamed or moved
    /// fails its row. Whoever adds a field to a record must enter it here at the same place.
    /// Renaming one cuts off the saves that hold the old name, so a failing row is a reason to look
    /// at the record before touching the list. Odd names such as _guid are part of the form and
    /// must stay. Splitting on a null separator means on white space, so the line breaks and
    /// indents in the lists carry no meaning.
    /// </summary>
    [Theory]
    [InlineData(typeof(SerializedGame), """
        SaveSlotGUID PartyName QuestId CurrentDestinationId CampaignId MainMusicKey SubMusicKey GameDifficulty
        CurrentGamePhase CurrentObjectiveData CurrentObjective IsFinalObjective EncounterIndex LootRemaining LootUncommon
        Gold PartyXP CampaignProgressionOverride FeatRerollsRemaining DynamicExcludedEnemyMechanicalTraits
        DynamicExcludedEnemyThemeTraits OwnedProductIDs CraftingMaterials ItemInventory QuestConsumables DiscoveredRecipes
        SharedWeaponIds DiscoveredEnemyVulnerabilities AllPlayers Enemies EnemyRandSpawnBlockList
        EnemyModelRandSpawnBlockList LimitedEnemySpawnList UnavailableHeroes EnemyReserveList UnlockedSkills
        UnlockedLegends UnlockedCompanions ShopData WorldSetup HeroAttackAlgorithm FeatProgresses FeatsData
        RealCompletedFeats PendingNewFeatIds TotalFeatsRerolled CompletedFeats PendingNewFeatHashIds AvailableRecipeIds
        AvailableItemIds WorldMapDTGUID AvailableTravelEvents ActiveDestinationIds CompletedDestinationIds
        CompletedNarrativeEventIds ActiveCityEvents CompletedCityEventIds SavedActionIcons StoryData QuestSummary
        SortedEnemyGUIDs CampaignLogEntries QuestSeed ChosenPartyQuestId ChosenParty RuledOutTraits
        SpentConsumableIds LastingCards
        """)]
    [InlineData(typeof(GameObjectiveData), "CurrentObjective IsFinalObjective Key Arguments")]
    [InlineData(typeof(SerializedPlayer), """
        HeroId Index EquippedWeaponIndex DamageBonus VirtueOneValue VirtueTwoValue EquippedTrinketId HealthState
        EquippedWeapons DefaultWeaponsBuild
        """)]
    [InlineData(typeof(SerializedWeapon), "Id PartAId PartBId PartCId")]
    [InlineData(typeof(SerializedEnemy), """
        ModelId Health Defense Shield TargetPlayerIndex Tier BaseAttack PlasticId StrongAgainstValue WeakAgainstValue
        StartingHealth TemporaryDefense TemporaryRoundDefense DefenseDisableCount ConditionImmunities CurrentConditions
        HasActivated HasDefended HasTactic WasAttackedThisRound IsSpecial IsNamed IsUnkillableByManualDefeat KeyName
        ActivationId PrevActivationId DefenseKeyOverride TempTargetOverride AttackLogicOverrideGUID
        DefeatLogicOverrideGUID PreemptiveLogicOverrideGUID PostWeaponSelectLogicOverrideGUID
        EnemyTacticSelectionLogicOverrideGUID ActivationDeltas ThreatValues AdditionalWeaknesses
        AdditionalWeaknessesAndResistances RangeApproximations SpawnPositions _guid
        """)]
    [InlineData(typeof(SerializedEnemyActivationDelta), "Speed Damage Aim Attack Range Healing Shield")]
    [InlineData(typeof(EnemyVulnerabilityFlags), "EnemyIdHash VulnerabilityFlags")]
    [InlineData(typeof(EnemyRuledOutTrait), "EnemyId Trait")]
    [InlineData(typeof(AppliedDamageTrait), "TraitValue TraitType TraitIs")]
    [InlineData(typeof(SerializedFeatProgress), "FeatId RealFeatId Count CurrentRoundCount RoundStreakCount RegisteredThisRound")]
    [InlineData(typeof(SerializedTravelEvent), "TravelEventId HasPriority IsCompleted Delay")]
    [InlineData(typeof(SerializedCampaignLogEntry), "EntryId EntryType DateCompleted")]
    [InlineData(typeof(SerializedStorySlot), "TotalSlotTime LastPlayedTicks LastKnownLocation")]
    [InlineData(typeof(SerializedQuestSummary), """
        ObtainedGold TimeSinceLastSave QuestTotalTime CurrentRound ObtainedTreasureIDs ObtainedTreasureQty
        CoreWeaponClassUsage UniqueWeaponClassUsage StartingFeatPoints CompletedFeatsInQuest ActionsPerformed
        PaidGold JoinedHeroIds
        """)]
    [InlineData(typeof(SerializedFeatsData), """
        HeroesInteractedThisRound InteractablesInteracted WeaponsUsedThisRound EnemiesAttackedThisRound EnemiesAttacked
        """)]
    [InlineData(typeof(SerializedSaveData), """
        SlotGUID Version AssetBundleVersion EngineVersion Timestamp SceneType Occasion IsSetAside Computer LeftBehindTicks PartyName
        RoundNumber AllPlayers ProductIDs Act StorySlot GameSceneData
        """)]
    [InlineData(typeof(SerializedGameScene), """
        SceneEntities GameState BlockedCoordinates HighlightCoordinates CameraFocusPoint CameraZoom CameraOrbitValue
        """)]
    [InlineData(typeof(SerializedSceneEntity), """
        GUID Name WorldPos WorldRot LocalScale IsVisible IsOnFire SerializedBlackboard SerializedDTC
        """)]
    public void Fields_keep_their_names_and_order(Type record, string names) =>
        Assert.Equal(names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries), SavedFields.Of(record).Select(field => field.Name));

    /// <summary>
    /// Comparing two texts spares comparing two games field by field: whatever reading drops or
    /// alters in what was written shows up as a difference in the second text.
    /// </summary>
    [Fact]
    public void A_campaign_reads_back_as_it_was()
    {
        // The values are picked for what could go wrong on the way. The party name has a letter
        // outside ASCII, and the two lists hold small records made through constructor arguments,
        // which reading has to build again with both their values.
        var game = new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID)
        {
            PartyName = "Die Laternenträger",
            RuledOutTraits = [new("WOLF", DamageTraits.Slash)],
            LastingCards = [new("ACT_THORNMAIDEN_2_DESC", PlasticIds.Green)],
        };
        // The text must be written with the same prettyPrint both times, or the layout alone would
        // make the comparison below fail.
        string text = game.Serialize(prettyPrint: true);

        // The platform's own parser reads the text here, not the Json helper that the game uses.
        // This shows that the text is proper JSON and that the id stands under its exact name at
        // the top level. JsonDocument borrows pooled memory, hence the using.
        using (JsonDocument json = JsonDocument.Parse(text))
            Assert.Equal(game.SaveSlotGUID, json.RootElement.GetProperty("SaveSlotGUID").GetString());
        // Nothing above sets the id, so it comes from creating the game: 32 lower-case hex digits
        // without hyphens or braces.
        Assert.Matches("^[0-9a-f]{32}$", game.SaveSlotGUID);
        Assert.Equal(text, Json.Read<SerializedGame>(text).Serialize(prettyPrint: true));
    }
}
