/*
 * Checks the log of a quest: how MasterMessageCache files entries under rounds, writes them as
 * text and reads them back, and how a QuestLogEntry becomes a sentence in the players' language.
 * The constructor imports a small language table and puts a blackboard with the round number into
 * the scene; Add then records entries for the round that was set last. Read sends text through a
 * file into a fresh cache, so its result owes nothing to _log. Entries stand newest first, both in
 * the text and within a round.
 */
using Rendmark.Game.Tests.Trees;

namespace Rendmark.Game.Tests.Saves;

public sealed class QuestLogTests : IDisposable
{
    private readonly StoryStage _stage = new();
    private readonly MasterMessageCache _log = new();
    private readonly GlobalBlackboard _quest;

    public QuestLogTests()
    {
        // The templates cover the kinds of placeholder: a number for one argument, {n} for the
        // whole list, and in FAR a number and a name for which no argument is given.
        OrvikLocalization.ImportLanguageCSV("x/en/MainLocalization.csv", """
            Key,English [en]
            HIT,"{0} hits {1} for {2}"
            LIST,"Found: {n}"
            FAR,"{0}{3}{x}!"
            ENEMY_ACTIVATION_3,"{0} moves {1}"
            THIEF_RUNS,"{0} runs {1}"
            UI_LOG_ENEMYATTACK,"{0}: {1}"
            OSTRA,Ostra
            WOLF,wolf
            WOLF_KING,Fang
            """, ImportMode.Replace);
        SceneObject quest = Stage.Create("quest");
        _quest = quest.Add<GlobalBlackboard>();
        quest.Add<GameController>();
        Round = 1;
    }

    /// <summary>
    /// The round on the quest's blackboard, under which AddMessage files what follows. Setting it
    /// moves no earlier entry.
    /// </summary>
    private int Round
    {
        set => _quest.SetValue("Round", value);
    }

    private string File => _stage.Engine.PathOf("quest.qlog");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_log_reads_back_as_it_was_written_whatever_players_have_typed()
    {
        _log.SetQuestId("STORY_QUEST_1", isNew: true);
        // The typed text contains the | that separates fields and the line break that separates
        // entries. Written as they are, they would tear the entry apart when it is read.
        Add("HIT", "OSTRA", "a|b@c\r\nd", "3");
        Add("LIST");
        Round = 2;
        // The first list belongs to the entry itself, the second to the activation text that it
        // names.
        _log.AddMessage("LIST", QuestEntryType.Standard, Texts("ENEMY_ACTIVATION_3"), Texts("a@b", "2"));
        _log.AddMessage(GamePhase.Shadow);
        string text = _log.GetText("0af3", 638000000000000000);
        // After the header comes the newest entry, the change of phase, as round, key and type. It
        // holds numbers alone, from which ParsePhaseEntry gets the phase back.
        Assert.StartsWith("0af3|638000000000000000|STORY_QUEST_1\r\n2|2|1\r\n", text);

        MasterMessageCache read = Read(text);
        Assert.Equal(text, read.GetText("0af3", 638000000000000000));
        Assert.Equal([1, 2], read.GetRounds().Keys);
        Assert.Equal(["LIST", "HIT"], read.GetEntriesForRound(1)!.Select(entry => entry.MessageKey));
        Assert.Equal("a|b@c\r\nd", read.GetEntriesForRound(1)!.Last().ExtraArgs![1]);
        // Pop gives the newest entry of the round, Last its oldest, which is the LIST.
        Assert.Equal(GamePhase.Shadow, read.GetEntriesForRound(2)!.Pop().ParsePhaseEntry());
        Assert.Equal(["a@b", "2"], read.GetEntriesForRound(2)!.Last().ActivationArgs);
    }

    [Fact]
    public void An_empty_argument_keeps_its_place()
    {
        // The empty argument stands in the middle: if it were lost, c would move from place 2 to
        // place 1 and fill the wrong placeholder.
        string line = new QuestLogEntry("HIT", QuestEntryType.Standard, ["a", "", "c"], null).GetCompressedMessage();
        Assert.Equal(["a", "", "c"], QuestLogEntry.DecompressMessage(line.TrimEnd())!.ExtraArgs!);
    }

    [Fact]
    public void Damaged_lines_cost_only_themselves()
    {
        // LAST has an unreadable type and AT ends after its key, yet both are kept. LOST is
        // dropped, because without a round it has no place to go. The lines run from new to old,
        // so reversing them gives AT FIRST LAST.
        MasterMessageCache read = Read("STORY_QUEST_1\r\n1|LAST|x|\r\nx|LOST|0\r\n\r\n1|FIRST|0||b\r\n1|AT");
        Assert.Equal("AT FIRST LAST", string.Join(' ', read.GetEntriesForRound(1)!.Reverse().Select(entry => entry.MessageKey)));
        // The header has the quest id alone, without the two fields that a written log puts before
        // it, and is accepted all the same.
        Assert.Contains("|STORY_QUEST_1\r\n", read.GetText("", 0));
        // The list is exact: the blank line and the short entry AT cause no warning.
        Assert.Equal(
            [
                "Failed to parse int log entry type from value: x",
                "Incorrect log entry Round ID format (not an int): x",
                "Skipping log entry. Error encountered on line: x|LOST|0",
                "Blank log arg value encountered. Idx: 3 Key: FIRST",
            ],
            _stage.Engine.Entries.Where(entry => entry.Severity == LogSeverity.Warning).Select(entry => entry.Text));
    }

    /// <summary>
    /// A sprite moves behind the name, whichever side it was written on. {n} puts its arguments on
    /// lines of their own and skips the empty one, and placeholders without an argument vanish, so
    /// FAR leaves "Ostra!".
    /// </summary>
    [Theory]
    [InlineData("Ostra hits wolf\u00a0<sprite=1> for 3", "HIT", "OSTRA", "<sprite=1>WOLF", "3")]
    [InlineData("Ostra hits wolf (Fang)\u00a0<sprite=1> for ", "HIT", "OSTRA", "WOLF (WOLF_KING)<sprite=1>", "")]
    [InlineData("Found: Ostra\nwolf", "LIST", "OSTRA", "", "WOLF")]
    [InlineData("Ostra!", "FAR", "OSTRA")]
    [InlineData("Found: wolf moves 2", "LIST", "ENEMY_ACTIVATION_3")]
    [InlineData("Ostra: wolf runs 2", QuestLogEntry.EnemyAttackKey, "OSTRA", "THIEF_RUNS")]   // a card that only this quest has
    public void Players_read_the_entry_in_their_language(string shown, string key, params string[] arguments)
    {
        bool isActivation = arguments.Any(argument => argument is "ENEMY_ACTIVATION_3" or "THIEF_RUNS");
        var written = new QuestLogEntry(
            key, QuestEntryType.Standard, arguments.Length > 0 ? [.. arguments] : null, isActivation ? ["WOLF", "2"] : null);
        // The entry passes through its written form first, so the sentence also has to come out
        // right after a load.
        QuestLogEntry entry = QuestLogEntry.DecompressMessage(written.GetCompressedMessage().TrimEnd())!;
        entry.ResolveDisplayMessage();
        Assert.Equal(shown, entry.DisplayMessage);
    }

    [Fact]
    public void A_step_back_takes_all_its_entries_also_those_of_an_earlier_round()
    {
        Add("FIRST");
        // The newest entry marks the point to return to. SECOND shares round 1 with it and THIRD
        // is in round 2, and both have to go.
        QuestLogEntry? kept = _log.Newest;
        Add("SECOND");
        Round = 2;
        Add("THIRD");
        _log.UndoMessagesAfter(kept);
        Assert.Same(kept, Assert.Single(_log.GetRounds().Values.SelectMany(round => round)));
    }

    [Fact]
    public void A_step_back_keeps_what_a_locked_file_gave_late()
    {
        Files.Write(File, "STORY_QUEST_1\r\n1|EARLIER|0\r\n");
        // FileShare.None keeps Load from reading the file while this stream is open. The stream
        // closes at the end of the statement, so the content can still come in later and take its
        // place below SINCE.
        using (new FileStream(File, FileMode.Open, FileAccess.Read, FileShare.None)) _log.Load(File);
        QuestLogEntry? kept = _log.Newest;
        Add("SINCE");
        Assert.Equal(["SINCE", "EARLIER"], _log.GetEntriesForRound(1)!.Select(entry => entry.MessageKey));
        _log.UndoMessagesAfter(kept);
        Assert.Equal("EARLIER", Assert.Single(_log.GetEntriesForRound(1)!).MessageKey);
    }

    [Fact]
    public void Each_quest_has_its_own_log()
    {
        Add("FIRST");
        _log.SetQuestId("A", isNew: false);
        Add("SECOND");
        _log.SetQuestId("A", isNew: false);
        // The single entry is SECOND: FIRST went when the id changed to A, and naming A again kept
        // the log. With isNew the same id empties it.
        Assert.Single(_log.GetEntriesForRound(1)!);
        _log.SetQuestId("A", isNew: true);
        Assert.Null(_log.GetEntriesForRound(1));
    }

    private static List<MessageArgument> Texts(params string[] texts) =>
        [.. texts.Select(text => new MessageArgument(MessageArgumentTypes.RawText, text))];

    private void Add(string key, params string[] arguments) => _log.AddMessage(key, QuestEntryType.Standard, Texts(arguments), null);

    private MasterMessageCache Read(string text)
    {
        Files.Write(File, text);
        var log = new MasterMessageCache();
        log.Load(File);
        return log;
    }
}
