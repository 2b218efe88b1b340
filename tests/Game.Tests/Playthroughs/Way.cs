namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>One way to win a quest.</summary>
/// <param name="Route">The GUIDs of the things to use, in order. With a star, a thing is used until it is gone or the quest is
/// over; with a question mark, it is left out when it isn't on the board or the quest is over; "*?" is both.
/// At a "|" the round ends; at a "!" too, after everybody has attacked with the actions that the next walk leaves over;
/// at a "!!" nobody keeps any for a walk. At a message's term with a colon they fight on in the same way until it has come.
/// From a "&amp;" on the heroes part, and each walks ahead to an errand of their own.</param>
/// <param name="Answers">The terms of the answers to give, in order.</param>
/// <param name="Leaves">What the campaign remembers afterwards, as in "Q1_Odo=BROKEN, Tide=0".</param>
/// <param name="Given">What earlier quests have left, in the same form.</param>
/// <param name="Says">The terms of messages that must come on the way, such as a call-in.</param>
/// <param name="Always">The terms of answers to give whenever they are offered, to what is asked round after round.</param>
/// <param name="Idly">The same for the party that idles; only the first way says it.</param>
/// <param name="Shuns">Heroes whose first weapon does this kind of damage attack with their second.</param>
/// <param name="Chooses">Whom to attack, if anybody, with so many attacks left in this round. Such a party attacks with every action
/// that no errand needs, in place of one attack a round by every second hero, and stays at a "!!" while there are enemies.</param>
/// <param name="Pair">The route of two heroes, where the quest asks less of them.</param>
/// <param name="IsForPair">Two heroes go this way, too. They always go the first.</param>
/// <param name="IsForThree">Three heroes go this way, too.</param>
/// <param name="IsWellArmed">For heroes with upgraded weapons, where a quest asks more of them.</param>
/// <param name="OnceEach">A thing that each hero can use once a round. Meanwhile they attack with the actions left over, each
/// another enemy.</param>
/// <param name="Dice">How many dice they roll for a challenge. One more stands for the Breath that heroes can pay for a success.</param>
/// <param name="Seed">Where a quest draws its secret, another number draws another one.</param>
public sealed record Way(
    string Route, string Answers = "", string Leaves = "", string Given = "", string Says = "", string Always = "", string Idly = "",
    DamageTraits? Shuns = null, Func<SerializedEnemy[], int, SerializedEnemy?>? Chooses = null, string? Pair = null,
    bool IsForPair = false, bool IsForThree = false, bool IsWellArmed = false, string? OnceEach = null, int Dice = 3, int Seed = 1);
