namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// A row for each quest: the variable of its outcome and the ways through it, one for each answer of its choice and each
/// call-in. The first way is that of a careful party, which two heroes play as well as four.
/// </summary>
public static class QuestTable
{
    public static readonly Dictionary<string, (string Outcome, Way[] Ways)> Rows = new()
    {
        ["STORY_QUEST_1"] = ("Quest_1",
        [
            new("Q01_LOOK Q01_DOOR Q01_CAP Q01_ODO Q01_WHEEL*", "Q01_ODO_RELIEVE", Leaves: "Q1_Odo=RELIEVED, Tide=0"),
            new("Q01_LOOK Q01_DOOR Q01_ODO Q01_WHEEL*", "Q01_ASK_PELLAM Q01_ODO_BREAK", Leaves: "Q1_Odo=BROKEN", Says: "Q01_BROKEN"),
            new("Q01_LADDER Q01_LOOK Q01_WHEEL Q01_CHEST Q01_DOOR Q01_ODO Q01_ODO Q01_WHEEL*", "Q01_ODO_WAIT Q01_ODO_TAKE",
                Leaves: "Q1_Odo=CARRIED", Says: "Q01_WHEEL"),
        ]),
    };
}
