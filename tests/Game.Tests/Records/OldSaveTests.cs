/*
 * Tests that saves in earlier forms are brought up to date while they are read. Most tests hand a
 * small piece of JSON to Json.Read, or to Deserialize on an existing game, and check that old
 * values have moved to their present fields and left the old ones empty. The campaign is set up
 * even where a test does not name it, and it also collects the complaints about values that cannot
 * be carried over.
 */
namespace Rendmark.Game.Tests.Records;

public sealed class OldSaveTests : IDisposable
{
    private readonly TestCampaign _campaign = new();

    public void Dispose() => _campaign.Dispose();

    /// <summary>
    /// Old saves name feats only by these numbers. If the hash gave other values, none of those
    /// feats could be matched to its id again.
    /// </summary>
    [Theory]
    [InlineData("", 371857150)]
    [InlineData("a", 372029373)]
    [InlineData("ab", 1093630535)]
    [InlineData("abc", 1099313834)]
    public void Hashes_in_saves_never_change(string text, int hash) => Assert.Equal(hash, SavedHash.Of(text));

    [Fact]
    public void Feats_saved_by_hash_are_found_again()
    {
        // The numbers go straight into JSON, so they are written without regard to the culture of
        // the machine, whose minus sign may differ.
        string Hash(string id) => SavedHash.Of(id).ToString(System.Globalization.CultureInfo.InvariantCulture);
        SerializedGame game = Json.Read<SerializedGame>($$"""
            {"CompletedFeats": [{{Hash("FEAT_OSTRA_1")}}, 5], "PendingNewFeatHashIds": [{{Hash("FEAT_OSTRA_13")}}],
             "FeatProgresses": [{"FeatId": {{Hash("FEAT_PELLAM_1")}}, "Count": 3}, {"FeatId": -1, "RealFeatId": "KEPT"}]}
            """);

        // The hash is matched against the known feats. 5 belongs to none of them, so it is dropped
        // with a complaint instead of stopping the load.
        Assert.Equal(["FEAT_OSTRA_1"], game.RealCompletedFeats);
        Assert.Equal(["FEAT_OSTRA_13"], game.PendingNewFeatIds);
        // An entry that already has a RealFeatId keeps it; only the first one is looked up by its
        // hash.
        Assert.Equal(["FEAT_PELLAM_1", "KEPT"], game.FeatProgresses.Select(progress => progress.RealFeatId));
        Assert.Equal(["Saved Completed Feat Hash Id (5) could not be found! Users will lose this feat completion!"], _campaign.Complaints);
        Assert.Empty(game.CompletedFeats);
        Assert.Empty(game.PendingNewFeatHashIds);
    }

    /// <summary>
    /// The last case holds the other side of the rule: an id that was not renamed comes through as
    /// it is.
    /// </summary>
    [Theory]
    [InlineData("STORY_QUEST_4", "STORY_QUEST_4_S")]
    [InlineData("STORY_A2Q01_INTRODUCTION", "ACT2_QUEST_1")]
    [InlineData("STORY_A2Q2_", "ACT2_QUEST_2")]
    [InlineData("STORY_QUEST_5", "STORY_QUEST_5")]
    public void Renamed_quests_go_on(string saved, string now) =>
        Assert.Equal(now, Json.Read<SerializedGame>($$"""{"QuestId": "{{saved}}"}""").QuestId);

    /// <summary>Saves are upgraded at the start of the program, when no game is played.</summary>
    [Fact]
    public void Gained_weaknesses_of_old_saves_are_read_without_a_current_game()
    {
        GameData.Instance.SetData(null, isLoading: false);
        SerializedEnemy wolf = Json.Read<SerializedEnemy>($$"""
            {"ModelId": "WOLF", "AdditionalWeaknesses": [{{(int)DamageTraits.Slash}}, {{(int)DamageTraits.Cindra}}]}
            """);
        // Slash falls away because the wolf's model has that weakness already. Only Cindra is
        // something gained, and it moves to the new list together with its kind.
        Assert.Equal([new AppliedDamageTrait(EnemyTraitType.Weakness, DamageTraits.Cindra)], wolf.AdditionalWeaknessesAndResistances);
        Assert.Empty(wolf.AdditionalWeaknesses);
    }

    [Fact]
    public void The_party_is_gathered_from_all_heroes_by_their_places()
    {
        const string text = """{"AllPlayers": [{"HeroId": "A", "Index": 2}, {"HeroId": "B", "Index": -1}, {"HeroId": "C", "Index": 0}]}""";
        _campaign.Game.Deserialize(text);
        // Reading twice into the same game must not double the party.
        _campaign.Game.Deserialize(text);
        // An index of -1 means not in the party, so B is left out. The others are sorted by index,
        // 0 before 2, and the gap between them does no harm.
        Assert.Equal(["C", "A"], _campaign.Game.ActivePlayers.Select(player => player.HeroId));
    }

    [Fact]
    public void An_objective_keeps_its_values_for_another_language()
    {
        SerializedEnemy wolf = _campaign.AddWolf();
        wolf.KeyName = "wolf";
        _campaign.Game.CurrentObjectiveData.Arguments =
        [
            new(MessageArgumentTypes.VariableInt, new Parameter<int>(3)),
            new(MessageArgumentTypes.VariableString, new Parameter<string>("Ostra")),
            new(MessageArgumentTypes.EntityName, new Parameter<string>(wolf.GUID)),
            new(MessageArgumentTypes.VariableBoolean, new Parameter<bool>(true)),
            new(MessageArgumentTypes.ListOfKeys, new ArgumentListOfKeysData { SelectedKey = "drawn" }),
            new(MessageArgumentTypes.RawText, "plain"),
        ];
        // Each value has a type of its own, and all of them must survive the text form to resolve
        // as before.
        SerializedGame read = Json.Read<SerializedGame>(_campaign.Game.Serialize(prettyPrint: false));
        Assert.Equal(["3", "Ostra", "wolf <sprite=0>", "true", "drawn", "plain"],
            read.CurrentObjectiveData.Arguments.Select(argument =>
                argument.ResolveArgument(returnAsKey: false, beginningOfSentence: false)));
    }
}
