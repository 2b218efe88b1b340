namespace Orvik.Qelm;

/// <summary>
/// How many actions of this round are noted on a hero's card: in words, with a free place for each of the others, and with a
/// check mark when all are. It promises no action, since players needn't note what they do on the table alone.
/// </summary>
public sealed class UIHeroTurn : Component
{
    public UIHeroMiniView Hero = null!;

    /// <summary>One for each action of the longest round. They stand behind the signs of what was done.</summary>
    public Panel[] FreeSlots = [];

    /// <summary>Marks the place of a use that is still being told.</summary>
    public string SignOfUse = "";

    public Label TextNoted = null!;

    public SceneObject Done = null!;

    /// <summary>The hero's name stands beside the signs, so the more there are, the narrower each is.</summary>
    private const float RoomForSigns = 76;
    private const float WidestSign = 32;

    private static readonly string[] s_noted =
        ["UI_NO_ACTION_NOTED", "UI_ONE_ACTION_NOTED", "UI_TWO_ACTIONS_NOTED", "UI_THREE_ACTIONS_NOTED"];

    protected override void OnLateUpdate()
    {
        int inRound = Math.Min(ActionPrice.ActionsInRound, FreeSlots.Length);
        int actions = 0;
        foreach (UIHeroActionIcon icon in Hero.ActionIcons) actions += icon.ActionTotal;
        bool isHeroesTurn = Hero.IconParent is { Alpha: > 0 };
        Done.IsSwitchedOn = actions >= inRound && isHeroesTurn;
        TextNoted.Object.IsSwitchedOn = isHeroesTurn;
        IProcess? acting = isHeroesTurn ? FindActing() : null;
        string noted = acting != null ? "UI_ACTING" : actions <= inRound ? s_noted[actions]
            : inRound > 2 ? "UI_MORE_THAN_THREE_ACTIONS" : "UI_MORE_THAN_TWO_ACTIONS";
        if (TextNoted.Term != noted) TextNoted.Term = noted;
        float width = Math.Min(WidestSign, RoomForSigns / Math.Max(inRound, actions));
        foreach (UIHeroActionIcon icon in Hero.ActionIcons) icon.SetSignWidth(width);
        // A sign moves to the end of the row whenever it is counted, also when an undo counts it anew.
        bool isInOrder = FreeSlots[0].Object.SiblingIndex == Hero.ActionIcons.Length;
        bool isSpending = GameInteractable.FindUsedBy(acting) is { IsPriceTold: true };
        for (int i = 0; i < FreeSlots.Length; i++)
        {
            Panel slot = FreeSlots[i];
            slot.Object.IsSwitchedOn = i >= actions && i < inRound;
            slot.Detail = isSpending && i == actions ? SignOfUse : "";
            var place = (LayoutRect)slot.Transform;
            place.Size = place.Size with { X = width };
            if (!isInOrder) slot.Object.MoveToLast();
        }
    }

    /// <summary>What a hero does is noted when all of its story is told. Until then the number would look forgotten.</summary>
    private IProcess? FindActing() => !UIGame.Instance.HeroMenu.CurrentlyWounding
        && GameData.Current?.GetPlayer(Hero.GetHeroId(), activeOnly: true) is { } player
            ? PersistentGameObject.Instance.ProcessStack.FindFor(player)
            : null;
}
