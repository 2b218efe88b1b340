namespace Orvik.Qelm;

/// <summary>
/// A free place on a hero's card for each action that is left in this round, the same in words, and a check mark when none is.
/// A card that promises too much after a Move shows the players that Moves count only once they are noted.
/// </summary>
public sealed class UIHeroTurn : Component
{
    public UIHeroMiniView Hero = null!;

    /// <summary>One for each action of the longest round. They stand behind the signs of what was done.</summary>
    public SceneObject[] FreeSlots = [];

    public Label TextLeft = null!;

    public SceneObject Done = null!;

    /// <summary>The hero's name stands beside the signs, so the more there are, the narrower each is.</summary>
    private const float RoomForSigns = 76;
    private const float WidestSign = 32;

    private static readonly string[] s_left =
        ["UI_NO_ACTION_LEFT", "UI_ONE_ACTION_LEFT", "UI_TWO_ACTIONS_LEFT", "UI_THREE_ACTIONS_LEFT"];

    protected override void OnLateUpdate()
    {
        int inRound = Math.Min(ActionPrice.ActionsInRound, FreeSlots.Length);
        int actions = 0;
        foreach (UIHeroActionIcon icon in Hero.ActionIcons) actions += icon.ActionTotal;
        bool isHeroesTurn = Hero.IconParent is { Alpha: > 0 };
        Done.IsSwitchedOn = actions >= inRound && isHeroesTurn;
        TextLeft.Object.IsSwitchedOn = isHeroesTurn;
        string left = actions <= inRound ? s_left[inRound - actions]
            : inRound > 2 ? "UI_MORE_THAN_THREE_ACTIONS" : "UI_MORE_THAN_TWO_ACTIONS";
        if (TextLeft.Term != left) TextLeft.Term = left;
        float width = Math.Min(WidestSign, RoomForSigns / Math.Max(inRound, actions));
        foreach (UIHeroActionIcon icon in Hero.ActionIcons) icon.SetSignWidth(width);
        // A sign moves to the end of the row whenever it is counted, also when an undo counts it anew.
        bool isInOrder = FreeSlots[0].SiblingIndex == Hero.ActionIcons.Length;
        for (int i = 0; i < FreeSlots.Length; i++)
        {
            FreeSlots[i].IsSwitchedOn = i >= actions && i < inRound;
            var place = (LayoutRect)FreeSlots[i].Transform;
            place.Size = place.Size with { X = width };
            if (!isInOrder) FreeSlots[i].MoveToLast();
        }
    }
}
