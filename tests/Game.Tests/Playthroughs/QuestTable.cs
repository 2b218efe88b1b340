/*
 * Holds scripted playthroughs as data: for each quest id, the variable of its outcome and an array
 * of ways, each with a route, usually its answers, and named extras such as what is given
 * beforehand and what must be left or said. Only the functions below the table run code. A way
 * names one as Chooses, and it gets the foes and a number of attacks and returns the foe to
 * strike, or null for none. They keep no state between calls, so the choice follows the foes as
 * they stand at that moment.
 */
namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// A row for each quest: the variable of its outcome and the ways through it, one for each answer of its choice and each
/// call-in. The first way is that of a careful party, which two heroes play as well as four.
/// </summary>
public static class QuestTable
{
    /// <summary>The orders in which Quillon calls the ropes of his bell.</summary>
    private const string SixHauls = "Q13_PULL_RED Q13_THEN_GREEN_WHITE Q13_PULL_GREEN Q13_THEN_RED_WHITE Q13_PULL_GREEN Q13_THEN_WHITE_RED "
        + "Q13_PULL_GREEN Q13_THEN_RED_WHITE Q13_PULL_WHITE Q13_THEN_GREEN_RED Q13_PULL_RED Q13_THEN_WHITE_GREEN";

    /// <summary>In a round, two fields are clear of fog, and each lets one picker go.</summary>
    private const string TwoRounds = "A2Q07_GANG1? A2Q07_GANG2? | A2Q07_GANG2? A2Q07_GANG3? | ",
        TwoMore = "A2Q07_GANG3? A2Q07_GANG4? | A2Q07_GANG4? A2Q07_GANG1? | ";

    /// <summary>Out of the mill's gears with as many as there is room for.</summary>
    private const string KickAll = "Q05_KICK_4 Q05_KICK_3 Q05_KICK_2 Q05_KICK_1";

    /// <summary>How much an attack in the second act usually does.</summary>
    private const int UsualDamage = 7;

    /// <summary>
    /// Entries are set through the indexer, so a quest id written twice would silently replace the
    /// earlier row. Outcome names do repeat: STORY_QUEST_1 and ACT2_QUEST_1 both have Quest_1, so
    /// only the id is unique. Tokens in a route are parted by spaces, so a string continued with +
    /// needs a space at the seam. Pairs in Leaves and Given are parted by commas, because names
    /// such as "Quillon Word" contain spaces. TwoRounds and TwoMore end in their own separator and
    /// can be joined directly: twice both makes eight rounds, and A2Q07_BOOK after the first
    /// TwoRounds opens the third.
    /// </summary>
    public static readonly Dictionary<string, (string Outcome, Way[] Ways)> Rows = new()
    {
        ["STORY_QUEST_1"] = ("Quest_1",
        [
            new("Q01_LOOK Q01_DOOR Q01_CAP Q01_ODO Q01_YARDLEVER Q01_WHEEL* Q01_PATHLEVER Q01_WHEEL*", "Q01_ODO_RELIEVE",
                Leaves: "Q1_Odo=RELIEVED, Tide=0", Says: "Q01_SHIFT Q01_RULE_JAM Q01_LEVER_USED Q01_WON_WATCHED",
                OnceEach: "Q01_WHEEL"),
            new("Q01_LOOK Q01_DOOR Q01_ODO Q01_YARDLEVER Q01_WHEEL* Q01_PATHLEVER Q01_WHEEL*", "Q01_ASK_PELLAM Q01_ODO_BREAK",
                Leaves: "Q1_Odo=BROKEN", Says: "Q01_BROKEN Q01_JAMMED", OnceEach: "Q01_WHEEL"),
            new("Q01_LOOK Q01_WHEEL Q01_CHEST Q01_DOOR Q01_ODO Q01_ODO Q01_YARDLEVER Q01_WHEEL* Q01_PATHLEVER Q01_WHEEL*",
                "Q01_ODO_WAIT Q01_ODO_TAKE", Leaves: "Q1_Odo=CARRIED", Says: "Q01_WHEEL", OnceEach: "Q01_WHEEL", Dice: 2,
                IsForPair: true, IsForThree: true),
        ]),
        ["STORY_QUEST_2"] = ("Quest_2",
        [
            new("Q02_DOOR Q02_PAYBOX Q02_LEDGER Q02_WELL Q02_FOOT Q02_FOOT Q02_FOOT Q02_FOOT Q02_BELL*",
                "Q02_PAYBOX_TAKE Q02_CHOICE_PAY", Leaves: "Q2_Golem=PAID, Tide=0",
                Says: "Q02_CROSS Q02_CARD_THIEF Q02_COUNTING Q02_OSTRA", Idly: "Q02_PRISE_2 Q02_PRISE_LOST_2 Q02_PRISE_LOST_1 Q02_PRISE_1"),
            new("Q02_FOOT Q02_DOOR Q02_PAYBOX Q02_LEDGER Q02_WAGON Q02_BELL* Q02_WELL Q02_FOOT*",
                "Q02_ASK_WAGE Q02_PRISE_1 Q02_PRISE_1 Q02_PRISE_1 Q02_CHOICE_FREE", Leaves: "Q2_Golem=FREED", Given: "Q1_Odo=CARRIED",
                Says: "Q02_EMPTY_HANDS Q02_SOOTHED Q02_WAGON_SPADE Q02_CRACK_3 Q02_FREED"),
        ]),
        ["STORY_QUEST_3"] = ("Quest_3",
        [
            new("Q03_DOOR_KITCHEN Q03_TIN Q03_TABLE Q03_DOOR_BOYS Q03_BED Q03_CHAIR* Q03_TABLE Q03_TABLE Q03_FRONT*",
                "Q03_VIRTUE_LOYALTY Q03_SENTENCE_BACK Q03_NIGHT_SAY", Leaves: "Q3_Wick=BACK, Tide=0",
                Always: "Q03_SHUT_KITCHEN", Says: "Q03_SHUT_1 Q03_BACK Q03_STAY_RAIN Q03_NO_HURRY"),
            new("Q03_FRONT Q03_TABLE & Q03_DOOR_PARLOUR Q03_SIDEBOARD Q03_DOOR_KITCHEN Q03_TIN Q03_CHAIR* Q03_TABLE Q03_TABLE "
                + "Q03_FRONT Q03_TABLE Q03_TABLE Q03_TABLE Q03_FRONT*",
                "Q03_VIRTUE_LOYALTY Q03_HELD Q03_SENTENCE_WAIT Q03_SENTENCE_ROOF Q03_NIGHT_WAIT Q03_NIGHT_SAY",
                Leaves: "Q3_Wick=ROOF", Says: "Q03_NOTHING_LAID Q03_NOT_EXCUSED Q03_SHUT_1 Q03_CLEARED_ENOUGH"),
            new("Q03_DOOR_MOTHER Q03_WARDROBE Q03_DOOR_BOYS Q03_BED Q03_DOOR_KITCHEN Q03_TIN Q03_TABLE Q03_TABLE Q03_CHAIR* Q03_FRONT*",
                "Q03_VIRTUE_CANDOUR Q03_SENTENCE_TOLD Q03_NIGHT_SAY", Leaves: "Q3_Wick=TOLD", Says: "Q03_MOTHER_OPEN Q03_SHUT_1"),
        ]),
        ["STORY_QUEST_4_S"] = ("Quest_4",
        [
            new("Q04_CHILDREN | Q04_TOLL Q04_GOAT Q04_ELDERS | Q04_TOLL Q04_STOVE | Q04_FIRE Q04_TOLL Q04_DEBTORS | Q04_TOLL",
                "Q04_CHOICE_WORD", Leaves: "Q4_Word=GIVEN",
                Says: "Q04_PAID_TWICE Q04_PAID_AHEAD Q04_PAID_GOAT Q04_WOLVES_DEBT Q04_WON_GIVEN",
                Always: "Q04_PAY_ITEM Q04_PAY_GOLD Q04_PAY_BLOOD Q04_PAY_FEET"),
            new("Q04_CART Q04_CHILDREN | Q04_TOLL Q04_ELDERS | Q04_TOLL Q04_STOVE | Q04_FIRE Q04_TOLL Q04_LOGS Q04_DEBTORS | "
                + "Q04_TOLL", "Q04_ASK_LATER Q04_CHOICE_PAY", Leaves: "Q4_Word=PAID, ShopExtraSlots=1",
                Given: "Road_Trader=True", Says: "Q04_HOSTESS_KNOWN Q04_PAID_CHEESE Q04_PAID_BLOOD Q04_PAID_SHARE Q04_PAID_BLOOD_AGAIN "
                    + "Q04_PAID_WOOD Q04_WON_PAID",
                Always: "Q04_SHARE_ITEM Q04_PAY_BLOOD Q04_PAY_SHARE Q04_PAY_GOLD Q04_PAY_BOOTS Q04_PAY_FEET"),
        ]),
        ["STORY_QUEST_5"] = ("Quest_5",
        [
            new("& Q05_HOIST Q05_HOIST Q05_GRATING | Q05_GEARS Q05_HOPPER Q05_GRATING Q05_CART_2: Q05_SMITH? Q05_HOIST Q05_CART_3: "
                + "Q05_GEARS Q05_HOPPER Q05_CART_4: Q05_CART_5: Q05_GRATING Q05_PARSON? Q05_BRAKE Q05_HOPPER Q05_CART_6: "
                + "Q05_EDDA Q05_GEARS ! Q05_GEARS? ! Q05_GEARS?",
                "Q05_CHOICE_TURNING", Leaves: "Q5_Mill=TURNING", Says: "Q05_FATHER Q05_CHASE_HOISTED Q05_GOSSIP_BRAKE", Always: KickAll,
                Chooses: WolvesFirst, IsForThree: true,
                Pair: "& Q05_HOIST Q05_GRATING | Q05_GEARS Q05_HOIST Q05_CART_2: Q05_HOIST Q05_FOG_1: Q05_HOPPER Q05_CART_3: "
                    + "Q05_GEARS* Q05_CART_4: Q05_HOPPER Q05_CART_5: Q05_GEARS* Q05_HOPPER Q05_CART_6: Q05_EDDA Q05_BRAKE Q05_GEARS*"),
            new("& Q05_HOIST Q05_HOIST Q05_GRATING | Q05_SMITH Q05_HOPPER Q05_GRATING | Q05_GEARS* Q05_HOPPER Q05_CART_4: Q05_CART_5: "
                + "Q05_GRATING Q05_PARSON? Q05_GEARS* Q05_HOPPER Q05_CART_6: Q05_EDDA Q05_BRAKE Q05_FOG_1: Q05_GEARS*",
                "Q05_ASK_HANDS Q05_CHOICE_STILL", Leaves: "Q5_Mill=STILL", Given: "Q1_Odo=BROKEN",
                Says: "Q05_RACE_FULL Q05_WOLVES Q05_HORSES_SHY_1", Always: KickAll, Chooses: WolvesLast),
            new("& Q05_HOIST Q05_HOIST Q05_GRATING | Q05_GEARS Q05_HOPPER Q05_GRATING Q05_CART_2: Q05_HOIST Q05_BIN Q05_CART_3: "
                + "Q05_GEARS Q05_HOPPER Q05_CART_4: Q05_CART_5: Q05_GEARS Q05_HOPPER Q05_CART_6: Q05_EDDA Q05_BRAKE Q05_GEARS*?",
                "Q05_CHOICE_STILL", Says: "Q05_BIN Q05_SMITH_GONE Q05_CART_7_FEWER", Always: KickAll, Chooses: WolvesLast),
        ]),
        ["STORY_QUEST_6"] = ("Quest_6",
        [
            // Whoever cuts both gaps in the same round lets two groups out, if the wolves between them are gone in time.
            new("Q06_OUTER Q06_STAKES Q06_MIDDLE Q06_INNER Q06_POSY*? & !! Q06_MIDDLE? Q06_OUTER? "
                + "Q06_OUT_AUNTS: Q06_MIDDLE? Q06_OUTER? !!",
                "Q06_PROP_NO Q06_PROP_YES Q06_CHOICE_LAY", Leaves: "Q6_Hedge=LAID",
                Says: "Q06_WHY Q06_WOLVES_GREEN Q06_NOT_PAST_THAT Q06_WON_LAID", Chooses: WolvesFirst),
            new("Q06_OUTER Q06_MIDDLE Q06_PRESENTS Q06_INNER Q06_WAGON Q06_POSY*? Q06_OUTER? | Q06_OUTER? | Q06_OUTER? | Q06_OUTER?",
                "Q06_ASK_WHO Q06_CHOICE_BURN", Leaves: "Q6_Hedge=BURNT", Says: "Q06_NO_WAY Q06_WON_BURNT",
                Chooses: WolvesFirst),
        ]),
        ["STORY_QUEST_7"] = ("Quest_7",
        [
            new("Q07_STABLE* Q07_SKULL*?", "Q07_CHOICE_KEEP", Leaves: "Q7_DragonSkull=KEPT, Q7_TarvoFavor?=True",
                Says: "THING_BURNS Q07_MULES Q07_MULES_STOP Q07_HEARD_YOU", Always: "UI_YES Q07_STEPS_LOWER"),
            new("Q07_PUMP Q07_SEALS Q07_SKULL*?", "Q07_ASK_WHY Q07_CHOICE_BREAK",
                Leaves: "Q7_DragonSkull=DESTROYED, Q7_TarvoFavor?=False", Given: "Q2_Golem=PAID",
                Says: "Q07_STABLE_GONE Q07_TARVO_COLLAR Q07_RAN_FIRST Q07_HEARD_GOLEM Q07_MOVED_10",
                Always: "UI_YES Q07_LICK_YES Q07_STEPS_RUN"),
        ]),
        ["STORY_QUEST_8"] = ("Quest_8",
        [
            new("& Q08_FERRY Q08_ORDER_WEST Q08_ORDER_EAST Q08_HUT Q08_RICK Q08_FERRY Q08_SLIP_WEST Q08_CREST: "
                + "Q08_SLUICE_EAST* Q08_SLIP_WEST Q08_ROOF_EAST !!",
                "Q08_LOAD_0 Q08_LOAD_1 Q08_OPEN_EAST_YES Q08_ROOF_PUSH", Leaves: "SidedWithVelmorand?=True",
                Given: "CowAshore=true", Says: "Q08_COW Q08_BOTH Q08_ROOF_PUSHED", IsForThree: true,
                Always: "Q08_ON_BOTH", Chooses: OnBank("West")),
            new("& Q08_ORDER_WEST Q08_FERRY Q08_ORDER_EAST !! Q08_WIDOW Q08_SCHOOL Q08_SLUICE_WEST Q08_SLIP_EAST Q08_SLIP_EAST !! "
                + "Q08_SLUICE_WEST* !! Q08_SLIP_EAST Q08_ROOF_WEST !!",
                "Q08_ASK_WHICH Q08_OPEN_WEST_YES Q08_ROOF_HELP", Always: "Q08_LOAD_2 Q08_ON_BOTH",
                Leaves: "SidedWithVelmorand?=False", Says: "Q08_EARLY Q08_THIEF_WEST Q08_ROOF_STAYS Q08_HELD", Dice: 1, Seed: 2),
            // Two or three heroes have no time for the Notice-Server on the bank that is to drown, who was there first.
            new("& Q08_ORDER_WEST Q08_FERRY Q08_WIDOW Q08_ORDER_EAST Q08_SCHOOL Q08_SLIP_EAST Q08_SLIP_EAST Q08_SLIP_EAST Q08_CREST: "
                + "Q08_SLUICE_WEST* Q08_ROOF_WEST !!",
                "Q08_OPEN_WEST_YES Q08_ROOF_PUSH", Always: "Q08_LOAD_2 Q08_ON_BOTH", Leaves: "SidedWithVelmorand?=False", Seed: 2,
                IsForPair: true, IsForThree: true, Chooses: OnBank("East")),
            // With every bag on one dyke, it is safe a round early.
            new("& Q08_ORDER_WEST Q08_FERRY Q08_ORDER_EAST !! Q08_WIDOW Q08_SCHOOL Q08_SLUICE_WEST Q08_SLIP_EAST Q08_SLIP_EAST !! "
                + "Q08_SLUICE_WEST* Q08_SLIP_EAST Q08_SLIP_EAST !!",
                "Q08_OPEN_WEST_YES", Always: "Q08_LOAD_2 Q08_ON_BOTH", Leaves: "SidedWithVelmorand?=False", Says: "Q08_SAFE", Seed: 2),
        ]),
        ["STORY_QUEST_9"] = ("Quest_9",
        [
            // Two heroes have no time to walk to both indexes together.
            new("Q09_DOOR? Q09_VOLUMES Q09_PAGES Q09_LEDGER* ! Q09_EXIT", "Q09_LEAVE_YES Q09_CHOICE_READ", Leaves: "Q9_Ledger=READ_OUT",
                Says: "Q09_LIVING Q09_SALLOW", Pair: "Q09_DOOR? & Q09_VOLUMES Q09_PAGES Q09_LEDGER* ! Q09_EXIT", IsForThree: true),
            new("Q09_CRANK Q09_PAGES Q09_LEDGER Q09_VOLUMES Q09_DESK Q09_LEDGER* Q09_EXIT Q09_EXIT",
                "Q09_SEEN_YES Q09_WIRE_RING Q09_LEAVE_NO Q09_LEAVE_YES Q09_CHOICE_KEEP", Leaves: "Q9_Ledger=KEPT, ShopExtraSlots=1",
                Given: "Q1_Odo=CARRIED, N1_Beam=BURIED, Quest_4=LOSE, ShopExtraSlots=0",
                Says: "Q09_UNLOCKED Q09_NOTICED Q09_PORTER_EARLY Q09_TOO_LONG Q09_DESK_BELL Q09_SHOP"),
            // A quick party leads off the porter, and then the day shift.
            new("& Q09_VOLUMES Q09_PAGES Q09_LEDGER* Q09_SHIFT: ! Q09_EXIT", "Q09_LEAVE_YES Q09_CHOICE_KEEP", Given: "Q1_Odo=CARRIED",
                Says: "Q09_LEAVE_SHIFT Q09_PORTER_SIGNS", Chooses: PorterFirst),
        ]),
        ["STORY_QUEST_10"] = ("Quest_10",
        [
            new("& Q10_CLAY? Q10_BELL1* Q10_LEAK1* Q10_BELL2* Q10_LEAK2* Q10_BELL3* Q10_LEAK3* Q10_BELL4*",
                "Q10_SAY_WORK Q10_SAY_HOME Q10_SAY_BOOKED Q10_CHOICE_ALL", Leaves: "Q10_Strike=ALL",
                Says: "Q10_SITS Q10_SITS_2 Q10_ALL"),
            new("& Q10_BELL1* Q10_CLAY Q10_LEAK1* Q10_BELL2* Q10_LEAK2* Q10_BELL3* Q10_LEAK3* Q10_BELL4*",
                "Q10_ASK_WHEN Q10_SAY_WAGE Q10_SAY_WORK Q10_SAY_HOME Q10_SAY_BOOKED Q10_CHOICE_SOME Q10_TELL_BEDTIME", Leaves: "Q10_Strike=SOME",
                Given: "Q5_Mill=STILL, Q9_Ledger=KEPT, Quest_9=LOSE, Q9_Signed=HERO_TESSALY",
                Says: "Q10_ASK_AGAIN Q10_MILL_STILL Q10_KEPT Q10_REFUSED_1 Q10_LAST_BEDTIME"),
            new("& Q10_BOOK Q10_BELL1* Q10_LEAK1* Q10_BELL2* Q10_LEAK2* Q10_BELL3* Q10_BELL4 Q10_LEAK3* Q10_BELL4*",
                "Q10_SAY_WORK Q10_SAY_HOME Q10_SAY_BOOKED Q10_CHOICE_ALL", Given: "Q5_Mill=TURNING, Q9_Ledger=READ_OUT",
                Says: "Q10_MILL_TURNING Q10_READ_OUT Q10_BOOK Q10_SITS_3"),
        ]),
        ["STORY_QUEST_11"] = ("Quest_11",
        [
            // Half of them fight while the others carry and heave, with the pages saved and without. The river may do the last step.
            new("& Q11_PAGES* Q11_JARS* Q11_PLUM* Q11_CASK*?", "Q11_WHICH_NEAR Q11_WHICH_NEAR Q11_CHOICE_KEEP",
                Leaves: "Ilvaine's Spirit=True", Says: "Q11_CHAIN_2 Q11_BRINGS_DELAY Q11_BRINGS_NO_DELAY",
                Always: "Q11_WHICH_FAR", Idly: "Q11_WHICH_FAR", OnceEach: "Q11_CASK", Dice: 4),
            new("& Q11_PATIENT* Q11_LINEN* Q11_PLUM* Q11_CHAIR Q11_CASK*", "Q11_CHOICE_POUR", Leaves: "Ilvaine's Spirit=False, Tide=1",
                Given: "Tide=2, Quest_3=WIN", Says: "Q11_CHAIR_SWAN Q11_POURED", Always: "Q11_WHICH_FAR",
                OnceEach: "Q11_CASK", Dice: 4),
        ]),
        ["STORY_QUEST_12"] = ("Quest_12",
        [
            new("& Q12_DRIFT1* Q12_WOODPILE Q12_DRIFT2* Q12_BEACON Q12_DRIFT3* Q12_TENT Q12_SLEDGE Q12_TWIGS Q12_BEACON Q12_DRIFT2* "
                + "Q12_DRIFT1* Q12_DRIFT2*",
                "Q12_THROW_WEST Q12_THROW_EAST Q12_THROW_WEST Q12_THROW_EAST Q12_THROW_WEST Q12_THROW_EAST Q12_CHOICE_GOLEMS",
                Leaves: "Q12_SentToEyrie=GOLEMS", Given: "Q2_Golem=PAID, Q4_Word=GIVEN, Q6_Hedge=LAID",
                Says: "Q12_STAKES Q12_ALLIES Q12_LAST_GOLEMS Q12_CART_3 Q12_THIEVES"),
            // Throws wide as often as there is room for it.
            new("Q12_DRIFT1* Q12_TENT Q12_DRIFT2* Q12_TWIGS Q12_WOODPILE Q12_BEACON Q12_DRIFT3* | Q12_BEACON Q12_DRIFT2* Q12_DRIFT1* "
                + "Q12_DRIFT2*",
                "Q12_CLEAR_NO Q12_CHOICE_STONES", Always: "Q12_WIDE_EAST Q12_WIDE_WEST Q12_THROW_WEST",
                Leaves: "Q12_SentToEyrie=RUNESTONES", Given: "Q4_Word=PAID, Q6_Hedge=BURNT",
                Says: "Q12_EVEN Q12_CHARCOAL Q12_SNOWED_IN_1 Q12_SNOWED_IN_2 Q12_STUCK_1 Q12_LAST_ALONE"),
            new("Q12_DRIFT1* | Q12_BEACON Q12_DRIFT2* | Q12_BEACON Q12_DRIFT3* Q12_WOODPILE | Q12_DRIFT2* Q12_BEACON Q12_DRIFT1* | "
                + "Q12_BEACON Q12_DRIFT2*", "Q12_CHOICE_NOTHING", Says: "Q12_STRANGERS Q12_BURNT_OUT Q12_NOTHING",
                Always: "Q12_COAT Q12_THROW_EAST Q12_THROW_WEST"),
        ]),
        ["STORY_QUEST_13"] = ("Quest_13",
        [
            new("Q13_ROPES1* Q13_ROPES2* Q13_ROPES3*", $"{SixHauls} Q13_CHOICE_MEND", Leaves: "Quillon Word=MEND", Says: "Q13_CONFESSION"),
            new("Q13_STONE Q13_ROPES1* Q13_ROPES2* Q13_ROPES3*", $"{SixHauls} Q13_CHOICE_SHAPE",
                Leaves: "Quillon Word=SHAPE", Given: "N2_Lot=ELEVEN", Says: "Q13_WICK_GOOD Q13_HUSHED"),
            new("Q13_ROPES1* Q13_WICK Q13_ROPES2* Q13_ROPES3*", $"Q13_PULL_GREEN Q13_THEN_RED_WHITE {SixHauls} Q13_CHOICE_SHATTER",
                Leaves: "Quillon Word=SHATTER", Given: "Q3_Wick=OPEN", Says: "Q13_WICK_OPEN Q13_WICK_HEARD"),
        ]),
        ["STORY_QUEST_14"] = ("Quest_14",
        [
            new("Q14_DESK Q14_BELL & Q14_HIGHBENCH | Q14_EAST Q14_HIGHBENCH | Q14_EAST Q14_HIGHBENCH | Q14_EAST Q14_RIGHTBENCH "
                + "Q14_RIGHTBENCH | Q14_EAST Q14_RIGHTBENCH | Q14_EAST Q14_LEFTBENCH | Q14_EAST Q14_LEFTBENCH Q14_LEFTBENCH",
                "Q14_CHOICE_COME",
                Leaves: "Q14_Sallow=CAME", Always: "Q14_LISTEN Q14_LISTEN_MORE",
                Says: "Q14_ODO Q14_SIXPENCE Q14_STRIKE_ALL Q14_ALCHEMISTS Q14_WARNED Q14_ROAD_WIDE Q14_BELL_MEND "
                    + "Q14_JUDGE_BECAUSE Q14_NOTARY_KEPT Q14_BURSAR_READ_OUT Q14_MILLER_BECAUSE Q14_TENANT_BECAUSE "
                    + "Q14_SQUIRE_ANYWAY Q14_CARTER_BECAUSE Q14_HEIR_KEPT Q14_MAYOR_BECAUSE Q14_EVERYBODY Q14_CAME",
                Given: "Q1_Odo=RELIEVED, Q2_Golem=PAID, Quest_3=WIN, Quest_5=WIN, Q7_DragonSkull=KEPT, Quest_8=WIN, Quest_S1=WIN, "
                    + "SidedWithVelmorand?=True, Q9_Ledger=READ_OUT, Q9_Signed=HERO_PELLAM, Q10_Strike=ALL, Ilvaine's Spirit=True, "
                    + "Quest_12=WIN, Quillon Word=MEND, S2_Brooch=RETURNED, E2A_GuildAppealed=ALCHEMISTS, E5_Warned=NOW",
                Pair: "Q14_DESK Q14_BELL & Q14_HIGHBENCH | Q14_HIGHBENCH | Q14_HIGHBENCH | Q14_EAST Q14_RIGHTBENCH* Q14_LEFTBENCH*"),
            new("Q14_DESK Q14_BELL & Q14_EAST Q14_EAST Q14_HIGHBENCH Q14_HIGHBENCH | Q14_EAST Q14_HIGHBENCH Q14_HIGHBENCH | Q14_EAST "
                + "Q14_HIGHBENCH*? | Q14_EAST Q14_RIGHTBENCH Q14_RIGHTBENCH | Q14_EAST Q14_RIGHTBENCH* Q14_LEFTBENCH | Q14_EAST "
                + "Q14_LEFTBENCH | Q14_EAST Q14_LEFTBENCH*",
                "Q14_ARGUE Q14_ARGUE Q14_CHOICE_LATER Q14_CHOICE_STAY", Leaves: "Q14_Sallow=STAYED", Always: "Q14_LISTEN Q14_LISTEN_MORE",
                Says: "Q14_SLUICE_OPEN Q14_TIDE_FULL Q14_SMITHS Q14_SIXPENCE_ROBBED Q14_BELL_SHATTER Q14_JUDGE_ANYWAY Q14_MAYOR_ANYWAY "
                    + "Q14_RECEIPT_BOUGHT Q14_STAYED",
                Given: "Tide=17, Q2_Golem=ROBBED, Q7_DragonSkull=KEEPERS, Quillon Word=SHATTER, S2_Brooch=BOUGHT, "
                    + "E2A_GuildAppealed=SMITHS, E5_Warned=NIGHT"),
            new("& Q14_URN Q14_RIGHTBENCH Q14_BELL Q14_DESK Q14_BELL Q14_EAST Q14_HIGHBENCH Q14_HIGHBENCH | Q14_EAST Q14_HIGHBENCH "
                + "| Q14_EAST Q14_HIGHBENCH | Q14_EAST Q14_RIGHTBENCH Q14_RIGHTBENCH | Q14_EAST Q14_RIGHTBENCH Q14_LEFTBENCH "
                + "| Q14_EAST Q14_LEFTBENCH Q14_LEFTBENCH",
                "Q14_CHOICE_COME", Always: "Q14_LISTEN Q14_LISTEN_MORE",
                Says: "Q14_OUT_OF_ORDER Q14_NO_CLAPPER Q14_ROAD_FULL Q14_STRIKE_SOME Q14_BELL_SHAPE "
                    + "Q14_JUDGE_BENT Q14_NOTARY_DESTROYED Q14_BURSAR_KEPT Q14_SQUIRE_BECAUSE Q14_HEIR_POURED",
                Given: "Tide=3, Q7_DragonSkull=DESTROYED, Quest_8=WIN, Q9_Ledger=KEPT, Q10_Strike=SOME, Quest_11=WIN, Quest_S1=WIN, "
                    + "S1_Line=BENT, Quillon Word=SHAPE"),
        ]),
        ["SIDE_QUEST_1"] = ("Quest_S1",
        [
            new("S01_GATE S01_PUMP | | | | S01_BARROW S01_MERE S01_COURT", "S01_TELL_YES", Leaves: "S1_Line=STRAIGHT",
                Says: "S01_SMELLS_POT S01_TOLD S01_USHERS_TOLD S01_BARROW_GEDGE S01_TO_ESCORTED S01_STRAIGHT_TOLD"),
            new("S01_GATE S01_PUMP S01_BARROW S01_POT* S01_STOCKS S01_MERE S01_STOCKS_BAIT S01_COURT",
                "S01_BESIDE_YES S01_TELL_NO S01_CHOICE_TRUE", Leaves: "S1_Line=STRAIGHT",
                Says: "S01_HELD_TAPE S01_DISH_LEFT_FED S01_POT_EMPTY S01_CONFESSION S01_BUTTER_SWAP S01_STOCKS_EATEN"),
            new("S01_GATE S01_PUMP S01_BARROW S01_BARROW S01_POND | | S01_POND S01_STOCKS & S01_MERE S01_COURT",
                "S01_ASK_CARRY S01_DISH_TAKE S01_TELL_NO S01_STEPS_HELD S01_CHOICE_BENT", Leaves: "S1_Line=BENT",
                Says: "S01_DISH_SPENT S01_SCRATCHED S01_SITS_DAY"),
            new("S01_GATE S01_PUMP S01_BARROW | | S01_STOCKS S01_SCALES_BAIT | S01_CROSS_BAIT S01_MERE S01_COURT | S01_STOCKS_BAIT",
                "S01_TELL_NO S01_CHOICE_TRUE", Leaves: "S1_Line=STRAIGHT", Says: "S01_DISH_LEFT S01_FED S01_FEASTS"),
        ]),
        ["SIDE_QUEST_2"] = ("Quest_S2",
        [
            new("S02_GATE S02_STALL* S02_MANGLE S02_MANGLE_HALF S02_SHOP*", "S02_ENTER_YES S02_CHOICE_RETURN", Leaves: "S2_Brooch=RETURNED",
                Says: "S02_WHOSE S02_ARRIVED", Always: "S02_WHERE_AHEAD S02_WHERE_AHEAD_CLEAR S02_WHERE_CLEAR"),
            new("S02_GATE S02_STALL* S02_SIGN S02_MANGLE | | | | S02_MANGLE_HALF S02_SHOP*",
                "S02_SIGN_PULL S02_ENTER_YES S02_CHOICE_RETURN",
                Says: "S02_HELD_MANGLE_AGAIN S02_TODO_MANGLE_AGAIN", Always: "S02_WHERE_AHEAD S02_WHERE_AHEAD_CLEAR S02_WHERE_CLEAR"),
            new("| | | S02_GATE S02_STALL* S02_SIGN S02_STATUE S02_MANGLE S02_MANGLE_HALF S02_SHOP*",
                "S02_ASK_TAKE S02_WHERE_AHEAD S02_WHERE_AHEAD_CLEAR S02_SIGN_PULL S02_WHERE_THIEF S02_ENTER_YES S02_CHOICE_BUY",
                Leaves: "S2_Brooch=BOUGHT", Always: "S02_WHERE_AHEAD S02_WHERE_AHEAD_CLEAR S02_WHERE_CLEAR",
                Says: "S02_HELD_GATE S02_HELD_STILL S02_STOLEN S02_RECOVERED S02_BOUGHT"),
        ]),
        ["ACT2_QUEST_1"] = ("Quest_1",
        [
            new("A2Q01_DESK A2Q01_DESK A2Q01_BARROW | A2Q01_DESK*?", "A2Q01_CHOICE_TALK",
                Leaves: "A2Q1_Gate=OPENED", Given: "E8_Gate=LOCKED, Quest_12=LOSE",
                Says: "A2Q01_SIDE_BENCH A2Q01_KEY A2Q01_COLD_WAY A2Q01_GOOD_NAME A2Q01_STAMPED A2Q01_WHOM_ELSE",
                Always: "A2Q01_ASK_CLEAR A2Q01_REASON A2Q01_HAND_IN A2Q01_BRIBE A2Q01_ORDER_GOLD"),
            new("A2Q01_DESK A2Q01_BARROW | A2Q01_DESK | A2Q01_HOIST | A2Q01_HOIST A2Q01_PINS* A2Q01_HOIST? A2Q01_DESK*?",
                "A2Q01_CHOICE_HINGES A2Q01_ASK_ONE",
                Leaves: "A2Q1_Gate=OFF, Rebel Faction Reputation=2, Loyalist Faction Reputation=-1",
                Given: "SidedWithVelmorand?=True, E8_Gate=OPEN, Q12_SentToEyrie=GOLEMS",
                Says: "A2Q01_LEFT_OPEN A2Q01_NEW_ROPE A2Q01_GOLEMS A2Q01_BRIBED",
                Always: "A2Q01_ASK_CLEAR A2Q01_HAND_IN A2Q01_BRIBE A2Q01_ORDER_PAPER A2Q01_ORDER_GOLD"),
            new("A2Q01_BROOMS A2Q01_HOIST | A2Q01_HOIST | A2Q01_DESK*?", "A2Q01_CHOICE_TALK",
                Leaves: "Rebel Faction Reputation=0, Loyalist Faction Reputation=0",
                Given: "ActI Quest_8=LOSE, Quest_12=LOSE, N2_Lot=TEN", Says: "A2Q01_SIDE_NONE ROAD_WAITED_UP A2Q01_FOG_HELD",
                Always: "A2Q01_ASK_CLEAR A2Q01_REASON A2Q01_BRIBE A2Q01_ORDER_GOLD"),
        ]),
        ["ACT2_QUEST_2"] = ("Quest_2",
        [
            new("A2Q02_BOW*?", "A2Q02_CHOICE_HERD", Leaves: "A2Q2_Hold=HERD", Says: "A2Q02_HOLD A2Q02_WON_HERD"),
            new("A2Q02_BOW A2Q02_BOW A2Q02_BOW A2Q02_BOW A2Q02_BOW A2Q02_BOW A2Q02_BOW A2Q02_BOW | A2Q02_TIMBER A2Q02_BOW*?",
                "A2Q02_ASK_RED A2Q02_CHOICE_ARCHIVE A2Q02_GNAW_YES A2Q02_GNAW_1", Leaves: "A2Q2_Hold=ARCHIVE",
                Given: "Tessaly Princess=True, Q7_TarvoFavor?=True", Says: "A2Q02_OWNED A2Q02_MULES A2Q02_STEERS A2Q02_WON_ARCHIVE"),
        ]),
        ["ACT2_QUEST_3"] = ("Quest_3",
        [
            new("A2Q03_GENERAL ! A2Q03_GENERAL*? A2Q03_AUNT ! A2Q03_AUNT* A2Q03_JUDGE ! A2Q03_JUDGE* A2Q03_DOWAGER ! A2Q03_DOWAGER*",
                "A2Q03_CHOICE_SHARE", Leaves: "A2Q3_Ward=SHARED", Given: "A2Q1_Gate=OPENED",
                Says: "A2Q03_GATE_OPENED A2Q03_JUDGE_YES A2Q03_SHARED",
                Always: "A2Q03_SEAT_OFFER A2Q03_SEAT_LISTEN A2Q03_OFFER_BAND A2Q03_OFFER_BAKERS A2Q03_OFFER_CLERKS"),
            new("A2Q03_GENERAL* A2Q03_AUNT ! A2Q03_AUNT* A2Q03_STATUE A2Q03_JUDGE ! A2Q03_JUDGE* A2Q03_DOWAGER ! A2Q03_DOWAGER*",
                "A2Q03_OFFER_SCHOOL A2Q03_CHOICE_SEIZE", Leaves: "A2Q3_Ward=SEIZED, Rebel Faction Reputation=1",
                Given: "Q3_Wick=TOLD, N3_Wedding=WED, A2Q1_Gate=OFF", Says: "A2Q03_MOTHER A2Q03_CAKE A2Q03_GATE_OFF",
                Always: "A2Q03_SEAT_OFFER A2Q03_SEAT_LISTEN A2Q03_OFFER_BAND A2Q03_OFFER_BAKERS A2Q03_OFFER_CLERKS"),
            new("A2Q03_FLOOR A2Q03_GENERAL ! A2Q03_AUNT ! A2Q03_AUNT ! A2Q03_AUNT* A2Q03_JUDGE ! A2Q03_JUDGE* A2Q03_DOWAGER ! ! ! !",
                "A2Q03_SEAT_EVICT A2Q03_OFFER_SCHOOL A2Q03_OFFER_BAKERS A2Q03_OFFER_CLERKS A2Q03_SEAT_EVICT", Leaves: "A2Q3_Ward=SEIZED",
                Given: "Q3_Wick=ROOF, N3_Wedding=WAIT, A2Q1_Gate=OPENED", Says: "A2Q03_ROOF A2Q03_FLOOR A2Q03_REFUSED A2Q03_DOWAGER_GONE",
                Always: "A2Q03_SEAT_OFFER A2Q03_SEAT_LISTEN"),
        ]),
        ["ACT2_QUEST_4"] = ("Quest_4",
        [
            new("& A2Q04_MINUTES A2Q04_BOWLS? A2Q04_REEVE A2Q04_BOTH_TALK: A2Q04_TRUNK A2Q04_WARRANTS? A2Q04_REEVE A2Q04_CAPTAIN !! "
                + "A2Q04_FACE",
                "A2Q04_REEVE_BREAD A2Q04_CAPTAIN_PAID A2Q04_CHOICE_LEAGUE", Leaves: "A2Q4_Bridge=LEAGUE", Always: "A2Q04_SAY_TRUTH",
                Says: "A2Q04_FIRST_GUEST A2Q04_SECOND_GUEST A2Q04_UNTOLD", Chooses: KeepLevel, Seed: 2),
            new("A2Q04_FACE & A2Q04_BOTH_TALK: A2Q04_MINUTES A2Q04_TRUNK A2Q04_BOWLS A2Q04_CAPTAIN A2Q04_REEVE A2Q04_FACE !! A2Q04_FACE",
                "A2Q04_ASK_SOLDIERS A2Q04_CAPTAIN_PAID A2Q04_REEVE_BREAD A2Q04_CHOICE_BENCH",
                Leaves: "A2Q4_Bridge=BENCH, Loyalist Faction Reputation=2, Rebel Faction Reputation=-2", Always: "A2Q04_SAY_TRUTH",
                Given: "ActI LastQuest=Quest_14, A2S2_Told=true, A2Q3_Ward=SHARED, Loyalist Faction Reputation=1, Rebel Faction Reputation=-1",
                Says: "A2Q04_RENOWN A2Q04_FACE_WAITS A2Q04_FACE_DEAF A2Q04_TOLD A2Q04_SHARED A2Q04_BENCH_FRIEND", Chooses: KeepLevel,
                Seed: 2),
            new("A2Q04_FACE & A2Q04_BOTH_TALK: A2Q04_REEVE A2Q04_MINUTES A2Q04_TRUNK A2Q04_CAPTAIN A2Q04_CAPTAIN A2Q04_REEVE !! "
                + "A2Q04_FACE",
                "A2Q04_SAY_TRUTH A2Q04_SAY_LIE A2Q04_CAPTAIN_WARRANT A2Q04_CAPTAIN_PAID A2Q04_REEVE_BREAD A2Q04_CHOICE_OPEN",
                Leaves: "A2Q4_Bridge=OPEN", Always: "A2Q04_SAY_TRUTH", Chooses: KeepLevel,
                Given: "A2S2_Told=true, A2Q3_Ward=SEIZED, Rebel Faction Reputation=1, Loyalist Faction Reputation=1",
                Says: "A2Q04_WEDGE A2Q04_REEVE_WAITS A2Q04_SEIZED A2Q04_LEAGUE_FRIEND A2Q04_PELLAM_TRUTH A2Q04_CAPTAIN_WARRANT_TRUE"),
            // Known from the first act, without a friend on either side, and still with their first weapons.
            new("& A2Q04_BOTH_TALK: A2Q04_MINUTES A2Q04_TRUNK A2Q04_BOWLS A2Q04_WARRANTS A2Q04_REEVE A2Q04_CAPTAIN !! A2Q04_FACE",
                "A2Q04_REEVE_BREAD A2Q04_CAPTAIN_PAID A2Q04_CHOICE_OPEN", Given: "ActI LastQuest=Quest_14", Always: "A2Q04_SAY_TRUTH",
                Says: "A2Q04_RENOWN A2Q04_UNTOLD", Chooses: KeepLevel, IsForPair: true),
            new("& A2Q04_MINUTES A2Q04_TRUNK A2Q04_BOWLS A2Q04_WARRANTS A2Q04_BOTH_TALK: A2Q04_REEVE A2Q04_CAPTAIN !! A2Q04_FACE",
                "A2Q04_REEVE_BREAD A2Q04_CAPTAIN_PAID A2Q04_CHOICE_OPEN", Always: "A2Q04_SAY_TRUTH", Says: "A2Q04_WEIGHING_EMPTY",
                Chooses: KeepLevel, IsWellArmed: true),
        ]),
        ["ACT2_QUEST_5"] = ("Quest_5",
        [
            new("A2Q05_EEL A2Q05_PIEMAN | A2Q05_PORTER | A2Q05_PIN ! A2Q05_DYERS & ! ! A2Q05_JUDGES A2Q05_WIDOW ! A2Q05_WATCHMAN ! !",
                "A2Q05_CHOICE_TRUTH", Leaves: "A2Q5_Heard=TRUTH", Says: "A2Q05_TURN_DITTO A2Q05_SHOUT_WIDOW A2Q05_WON", Seed: 3),
            new("A2Q05_PIN A2Q05_SALT ! ! ! ! A2Q05_SKULL*", "A2Q05_ASK_QUIET A2Q05_CHOICE_KINDNESS", Leaves: "A2Q5_Heard=KINDNESS",
                Given: "Q7_DragonSkull=KEPT, A2S3_Spoke=true, A2Q4_Bridge=LEAGUE, Rebel Faction Reputation=1, "
                    + "Loyalist Faction Reputation=-1",
                Says: "A2Q05_TOO_FAR A2Q05_QUOTED A2Q05_GRAIN_CARTS A2Q05_LEAGUE_FRIEND A2Q05_WON_SKULL"),
            new("A2Q05_EEL A2Q05_PIEMAN | A2Q05_PORTER | A2Q05_PIN | A2Q05_DYERS ! A2Q05_CARTER ! A2Q05_JUDGES | A2Q05_BEGGARS ! !",
                "A2Q05_CHOICE_TRUTH", Says: "A2Q05_SILENT A2Q05_UNQUOTED A2Q05_SHOUT_CARTER A2Q05_BENCH_FRIEND",
                Given: "Q7_DragonSkull=DESTROYED, A2Q4_Bridge=OPEN, Rebel Faction Reputation=-1, Loyalist Faction Reputation=1"),
            new("A2Q05_EEL A2Q05_PORTER | !! A2Q05_PIN | A2Q05_DYERS ! ! A2Q05_BEGGARS ! ! !", "A2Q05_CHOICE_KINDNESS",
                Given: "A2Q4_Bridge=BENCH", Says: "A2Q05_BRIDGE_BENCH A2Q05_SHOUT_FIGHT A2Q05_SHOUT_FIGHT_AGAIN"),
        ]),
        ["ACT2_QUEST_6"] = ("Quest_6",
        [
            new("A2Q06_GOAT | A2Q06_GATE ! ! A2Q06_POT ! A2Q06_HEAD*? A2Q06_EAR*", Leaves: "A2Q6_Pot=TIPPED",
                Always: "A2Q06_CHOICE_TIP A2Q06_CHOICE_TIP_AGAIN",
                Given: "NamesWereHeard=true, A2S4_Stayed=true, A2Q5_Heard=TRUTH, Q12_SentToEyrie=RUNESTONES",
                Says: "A2Q06_NAMES A2Q06_RESTED A2Q06_NAMED A2Q06_GETS_UP A2Q06_RUNE_YOURS A2Q06_MENU", Shuns: DamageTraits.Crush,
                Chooses: MournersFirst),
            new("| A2Q06_RUNE A2Q06_GATE A2Q06_GIFTS ! A2Q06_POT ! A2Q06_EAR A2Q06_EAR | A2Q06_HEAD*? A2Q06_EAR*",
                "A2Q06_CHOICE_WATER", Leaves: "A2Q6_Pot=WATERED",
                Given: "A2Q5_Heard=KINDNESS, Q12_SentToEyrie=RUNESTONES", Says: "A2Q06_EARLY A2Q06_DITTO A2Q06_RUNE A2Q06_WON_WATERED",
                Shuns: DamageTraits.Crush, Chooses: MournersFirst),
            new("A2Q06_GOAT | A2Q06_GOAT A2Q06_GATE | | A2Q06_POT A2Q06_HEAD*? A2Q06_EAR*", "A2Q06_CHOICE_TIP", Given: "A2Q5_Heard=TRUTH",
                Says: "A2Q06_GOAT_WAIT A2Q06_CLANG", Chooses: MournersFirst),
        ]),
        ["ACT2_QUEST_7"] = ("Quest_7",
        [
            new($"& {TwoRounds}{TwoMore}{TwoRounds}{TwoMore}", "A2Q07_CHOICE_BURN", Leaves: "A2Q7_Fields=BURNT",
                Given: "ActI LastQuest=Quest_14, Q6_Hedge=LAID, Quest_2=WIN, A2S4_Stayed=true, Rebel Faction Reputation=1, Loyalist Faction Reputation=1",
                Says: "A2Q07_HEDGE_LAID A2Q07_BARGE A2Q07_RESTED A2Q07_LEAGUE_HELPS A2Q07_BENCH_HELPS A2Q07_SNOW A2Q07_RENOWN"),
            new($"& {TwoRounds}A2Q07_BOOK {TwoMore}{TwoRounds}{TwoMore}", "A2Q07_CHOICE_BUY",
                Leaves: "A2Q7_Fields=BOUGHT, Rebel Faction Reputation=0",
                Given: "Q6_Hedge=BURNT, Quest_2=LOSE, Rebel Faction Reputation=-1, Loyalist Faction Reputation=-1",
                Says: "A2Q07_NO_BARGE A2Q07_EARLY A2Q07_LEAGUE_HINDERS A2Q07_BOOK"),
        ]),
        ["ACT2_QUEST_8"] = ("Quest_8",
        [
            new("A2Q08_TROUGH A2Q08_GLASS A2Q08_SCALES A2Q08_BOOK A2Q08_HALF6 A2Q08_HALF8 A2Q08_HALF2 A2Q08_DESK",
                "A2Q08_PAIR_LAMBS A2Q08_CHOICE_HIRE", Leaves: "A2Q8_Sallow=HIRED", Always: "A2Q08_SNAP",
                Given: "Q14_Sallow=CAME, E2A_GuildAppealed=ALCHEMISTS, A2S5_Drank=true, A2Q7_Fields=BURNT",
                Says: "A2Q08_ALCHEMISTS A2Q08_DRANK A2Q08_ALL_TESTS A2Q08_TURN_SALLOW A2Q08_HIRED_SALLOW"),
            new("A2Q08_TROUGH A2Q08_GLASS A2Q08_HALF4 A2Q08_HALF8 A2Q08_HALF6 A2Q08_HALF2 A2Q08_DESK",
                "A2Q08_PAIR_GEESE A2Q08_CHOICE_TURN_IN", Leaves: "A2Q8_Sallow=TURNED_IN", Always: "A2Q08_SNAP",
                Given: "Q14_Sallow=STAYED, E2A_GuildAppealed=SMITHS, A2Q7_Fields=BOUGHT",
                Says: "A2Q08_SOBER A2Q08_WELDED A2Q08_MISTAKE A2Q08_FIELDS_BOUGHT A2Q08_TURN_CLERK A2Q08_TURNED_IN_CLERK"),
        ]),
        ["ACT2_QUEST_9"] = ("Quest_9",
        [
            new("A2Q09_CHIME1 ! A2Q09_CHIME2 ! A2Q09_CHIME3 ! A2Q09_CHIME4 ! A2Q09_CHIME5 ! A2Q09_TREE3*", "A2Q09_CHOICE_TAKE",
                Leaves: "A2Q9_Half=TAKEN", Given: "N1_Beam=COUNCIL, A2Q6_Pot=TIPPED", Always: "A2Q09_CUT",
                Says: "A2Q09_SOBER A2Q09_COUNCIL A2Q09_TIPPED A2Q09_TURN A2Q09_ALL_HEARD"),
            new("A2Q09_CHIME1 A2Q09_CHIME3 ! A2Q09_CHIME3 ! A2Q09_CHIME4 ! A2Q09_TREE6 ! A2Q09_BOX A2Q09_TREE3*", "A2Q09_CHOICE_LEAVE",
                Leaves: "A2Q9_Half=LEFT", Given: "ActI LastQuest=Quest_14, N1_Beam=BURIED, A2S5_Drank=true, A2Q6_Pot=WATERED", Always: "A2Q09_CUT",
                Says: "A2Q09_RENOWN A2Q09_DRANK A2Q09_BURIED A2Q09_WATERED A2Q09_WRONG_6 A2Q09_WRONG"),
            new("A2Q09_CHIME4 A2Q09_CHIME5 ! A2Q09_TREE6 ! A2Q09_TREE3*", "A2Q09_CHOICE_TAKE", Given: "N1_Beam=COUNCIL, Quest_6=LOSE",
                Always: "A2Q09_CUT", Says: "A2Q09_COLD A2Q09_WRONG_QUIETLY"),
        ]),
        ["ACT2_QUEST_10"] = ("Quest_10",
        [
            new("A2Q10_SHEEP A2Q10_WIDOW ! A2Q10_PICTURE ! ! A2Q10_COAT5*", "A2Q10_DANCE A2Q10_CHOICE_WEAR", Leaves: "A2Q10_Coat=WORN",
                Given: "A2S6_Masked=true, A2Q5_Heard=KINDNESS, A2Q8_Sallow=HIRED, Rebel Faction Reputation=1, Loyalist Faction Reputation=-1",
                Says: "A2Q10_MASKED A2Q10_HIRED A2Q10_LEAGUE_FRIEND A2Q10_BENCH_FOE A2Q10_RULE_SOON A2Q10_HIS A2Q10_WHO_GOES A2Q10_MUST",
                Always: "A2Q10_LOOK A2Q10_SNIP A2Q10_MUST_GO"),
            new("A2Q10_SHEEP A2Q10_WIDOW A2Q10_COAT1 ! A2Q10_PICTURE A2Q10_WAITER ! A2Q10_COAT4*", "A2Q10_ASK_APART A2Q10_TIP A2Q10_CHOICE_BURN",
                Leaves: "A2Q10_Coat=BURNT", Always: "A2Q10_LOOK A2Q10_TEAR A2Q10_SNIP A2Q10_MUST_DANCE", Seed: 2,
                Given: "A2Q5_Heard=TRUTH, A2Q8_Sallow=TURNED_IN, Rebel Faction Reputation=-1, Loyalist Faction Reputation=1",
                Says: "A2Q10_BARE A2Q10_SHUT A2Q10_TURNED_IN A2Q10_LEAGUE_FOE A2Q10_BENCH_FRIEND A2Q10_TORN A2Q10_HELD"),
            new("A2Q10_BUFFET A2Q10_WAITER ! ! A2Q10_COAT5 A2Q10_COAT6 A2Q10_COAT3*",
                "A2Q10_DECLINE A2Q10_DRINK A2Q10_CHOICE_LEAVE", Leaves: "A2Q10_Coat=LEFT", Seed: 3,
                Always: "A2Q10_LOOK A2Q10_TEAR A2Q10_SNIP A2Q10_MUST_GO",
                Given: "A2Q5_Heard=KINDNESS, A2Q8_Sallow=HIRED", Says: "A2Q10_WRONG_TICKET A2Q10_WRONG"),
        ]),
        ["ACT2_QUEST_11"] = ("Quest_11",
        [
            new("A2Q11_WOODMAN A2Q11_DITTO | A2Q11_NINTH A2Q11_FORGER? A2Q11_HATCH | & A2Q11_DRAVMIR? A2Q11_ORDE? !! "
                + "A2Q11_LAMPWEST? A2Q11_LAMPDOOR?",
                "A2Q11_LAMP_OUT", Leaves: "A2Q11_Lamp=OUT, Tide=0",
                Given: "Quillon Word=MEND, Q3_Wick=BACK, Q7_DragonSkull=DESTROYED, Ilvaine's Spirit=true, A2Q5_Heard=KINDNESS, "
                    + "Quest_6=WIN, A2Q8_Sallow=HIRED, A2Q9_Half=LEFT, A2Q10_Coat=WORN, A2N_SentAhead=HERO_DORRIN",
                Says: "A2Q11_COAT_WORN A2Q11_UNQUOTED A2Q11_NINTH_KNIFE A2Q11_DITTO_KINDNESS A2Q11_WOODMAN_LEFT A2Q11_HATCH_KNOWN "
                    + "A2Q11_DORRIN_AHEAD A2Q11_MEND A2Q11_MEND_ASKED A2Q11_AFTER_OUT A2Q11_END",
                Always: "A2Q11_HELP_NO A2Q11_DOOR_OPEN A2Q11_POUR A2Q11_SOUP_NO A2Q11_PEACE_NO", Chooses: HostFirst),
            new("A2Q11_HANNE A2Q11_WOODMAN* A2Q11_DITTO A2Q11_NINTH A2Q11_FORGER A2Q11_HATCH & A2Q11_DRAVMIR A2Q11_DOWAGER "
                + "A2Q11_YOURS*? A2Q11_CLOTH A2Q11_LAMPWEST A2Q11_LAMPEAST !! !! A2Q11_LAMPDOOR*?",
                "A2Q11_POUR A2Q11_DOOR_SHUT A2Q11_LAMP_ON", Leaves: "A2Q11_Lamp=ON",
                Given: "Quillon Word=SHAPE, Q7_DragonSkull=KEPT, Ilvaine's Spirit=true, A2Q3_Ward=SEIZED, A2Q5_Heard=TRUTH, "
                    + "A2Q7_Fields=BURNT, A2Q8_Sallow=TURNED_IN, A2Q9_Half=TAKEN, A2Q10_Coat=LEFT",
                Says: "A2Q11_QUOTED A2Q11_KNOT A2Q11_LISLE_GOES A2Q11_SHOWN_OUT A2Q11_SHAPE_UNASKED A2Q11_AFTER_ON",
                Always: "A2Q11_HANNE_COUNT A2Q11_DITTO_TOGETHER A2Q11_NINTH_SIT A2Q11_HELP_NO A2Q11_SOUP_NO A2Q11_PEACE_NO "
                    + "A2Q11_ORDER_PUDDING A2Q11_TICKET_HAND A2Q11_LISLE_NIGHT"),
            new("A2Q11_WOODMAN* A2Q11_DITTO A2Q11_NINTH A2Q11_FORGER A2Q11_HATCH & A2Q11_DRAVMIR A2Q11_ORDE "
                + "A2Q11_YOURS*? A2Q11_CLOTH A2Q11_LAMPEAST A2Q11_LAMPDOOR !! A2Q11_LAMPWEST",
                "A2Q11_DOOR_OPEN A2Q11_LAMP_ON", Leaves: "A2Q11_Lamp=ON",
                Given: "Quillon Word=SHATTER, Q14_Sallow=CAME, A2Q4_Bridge=BENCH, A2Q5_Heard=TRUTH, Quest_6=WIN, A2Q8_Sallow=HIRED, "
                    + "A2Q9_Half=LEFT, A2Q10_Coat=BURNT, Quest_11=LOSE, A2N_SentAhead=HERO_OSTRA",
                Says: "A2Q11_AGAIN A2Q11_COAT_BURNT A2Q11_OSTRA_AHEAD A2Q11_NO_BOTTLE A2Q11_HE_IS_GONE A2Q11_SHATTER_HIRED A2Q11_AFTER_ON_UNBOUND",
                Always: "A2Q11_DITTO_TOGETHER A2Q11_HELP_NO A2Q11_SOUP_NO A2Q11_PEACE_NO", Chooses: HostFirst),
        ]),
    };

    /// <summary>No cart is loaded and no wedding leaves before a wolf is gone, and no dead man rakes before the Slivers are.</summary>
    private static SerializedEnemy? WolvesFirst(SerializedEnemy[] foes, int attacks) =>
        Array.Find(foes, foe => foe.Model!.Type == EnemyTypes.Wolf)
            ?? foes.Where(foe => foe.Model!.Type == EnemyTypes.Fae).MinBy(foe => foe.Health);

    /// <summary>
    /// Takes the first Fae in the array, whatever its health, and only without one hands on to
    /// WolvesFirst, whose own search for Fae then finds nothing. The result is a wolf, or null if
    /// only other types are left. With a wolf of health 3 and Fae of 5 and 2, in that order, this
    /// picks the Fae of 5, whereas WolvesFirst picks the wolf and, once that is gone, the Fae of 2.
    /// The number of attacks is passed on but has no effect in either.
    /// </summary>
    private static SerializedEnemy? WolvesLast(SerializedEnemy[] foes, int attacks) =>
        Array.Find(foes, foe => foe.Model!.Type == EnemyTypes.Fae) ?? WolvesFirst(foes, attacks);

    /// <summary>
    /// Looks for one foe by its name key and otherwise takes the one with the least health, of
    /// whatever type. MinBy keeps the first of equals and gives null for an empty array of foes, so
    /// a tie goes by array order and no foes means no target. HostFirst works the same way but
    /// matches the model id. With foes of health 4, 9 and 2, of which the 9 is the porter, the
    /// porter is struck first, and after him the 2.
    /// </summary>
    private static SerializedEnemy? PorterFirst(SerializedEnemy[] foes, int attacks) =>
        Array.Find(foes, foe => foe.KeyName == "Q09_PORTER_NAME") ?? foes.MinBy(foe => foe.Health);

    /// <summary>They are what a sleeper hears. Whom nobody should hit is the sleeper.</summary>
    private static SerializedEnemy? MournersFirst(SerializedEnemy[] foes, int attacks) =>
        Array.Find(foes, foe => foe.Model!.Type == EnemyTypes.Gravecrier)
            ?? foes.Where(foe => foe.Model!.Type != EnemyTypes.Dragon).MinBy(foe => foe.Health);

    /// <summary>His company goes with him.</summary>
    private static SerializedEnemy? HostFirst(SerializedEnemy[] foes, int attacks) =>
        Array.Find(foes, foe => foe.ModelId == "ENEMY_VILLAIN_LISLE") ?? foes.MinBy(foe => foe.Health);

    /// <summary>
    /// Fells the soldiers of the heavier side, and those of both only with enough attacks for a pair. Otherwise it hurts whoever
    /// stays on their feet.
    /// </summary>
    private static SerializedEnemy? KeepLevel(SerializedEnemy[] foes, int attacks)
    {
        // Each model type counts as one side. Within a side the weakest comes first, so side[0] is
        // the soldier who takes the fewest attacks to fell. The sides are then ordered by their
        // number of soldiers, so sides[0] is the heavier. The sort is stable, so sides of equal
        // size stay in the order in which their types first appear among the foes.
        SerializedEnemy[][] sides = [.. foes.GroupBy(foe => foe.Model!.Type)
            .Select(side => side.OrderBy(foe => foe.Health).ToArray()).OrderByDescending(side => side.Length)];
        // True only for exactly two sides with the same number of soldiers. Three against three is
        // level. Three against two is not, and neither is a single side whose opponents are gone,
        // because the pattern needs two elements. Health plays no part here: only heads count.
        bool isLevel = sides is [var most, var least] && most.Length == least.Length;
        // Adds up the attacks for the weakest soldier of both sides, rounding up with whole
        // numbers. Health 8 needs (8 + 6) / 7 = 2 attacks and health 7 needs (7 + 6) / 7 = 1, so
        // this pair needs 3. When the sides are uneven the need is 0, which any number of attacks
        // meets, so the heavier side loses its weakest without further condition.
        int needed = isLevel ? sides.Sum(side => (side[0].Health + UsualDamage - 1) / UsualDamage) : 0;
        // With enough attacks for a pair, the weakest of the first side is struck. Once he falls,
        // three against three has become two against three, the need drops to 0, and the next call
        // picks the weakest of the other side, which makes them level again. With too few, only
        // foes above 14 health qualify, the healthiest first: one of 20 drops to 13 after a usual
        // hit and then no longer counts. If nobody qualifies, the result is null and no one is
        // struck. There must be at least one foe, since sides[0] is read when the need is 0.
        return needed <= attacks ? sides[0][0] : foes.Where(foe => foe.Health > 2 * UsualDamage).MaxBy(foe => foe.Health);
    }

    /// <summary>Whoever weighs on the dyke that is to hold, and is nearest to their end.</summary>
    private static Func<SerializedEnemy[], int, SerializedEnemy?> OnBank(string bank) => (foes, _) =>
    {
        // Read inside the returned function, so at each choice and not when the table is built.
        // Rows is filled once by the static initialiser, where OnBank("West") keeps only the name
        // of the bank. Moving this line out of the lambda would need a running quest at that early
        // moment and would tie the way to the blackboard of that one quest.
        GlobalBlackboard quest = GameController.Instance.QuestBB!;
        // The bank completes the names of two quest variables, so "West" reads ServerWest and
        // ThiefWest. Their values are compared with the GUIDs of foes, and the array allows for
        // null. They are looked up anew for each choice, so a foe counts for a bank only as long
        // as the quest's variables say so. A new bank name would need variables of the same
        // pattern.
        string?[] there = [quest.GetValue<string>($"Server{bank}"), quest.GetValue<string>($"Thief{bank}")];
        // Keeps the foes on this bank and takes the one with the least health. If none of them is
        // there the result is null, even when foes remain on the other bank, so the heroes do not
        // spend attacks on a side that does not matter to them. With health 6 and 3 here and 1
        // across the river, the 3 is chosen. The number of attacks is discarded, as the choice
        // does not depend on it.
        return foes.Where(foe => there.Contains(foe.GUID)).MinBy(foe => foe.Health);
    };
}
