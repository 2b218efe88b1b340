namespace Orvik.Qelm;

/// <summary>A free place on a hero's card for each action that is left in this round, and a check mark when none is.</summary>
public sealed class UIHeroTurn : Component
{
    public UIHeroMiniView Hero = null!;

    /// <summary>One for each action of a round. They stand behind the signs of what was done.</summary>
    public SceneObject[] FreeSlots = [];

    public SceneObject Done = null!;

    protected override void OnLateUpdate()
    {
        int actions = 0;
        foreach (UIHeroActionIcon icon in Hero.ActionIcons) actions += icon.ActionTotal;
        Done.IsSwitchedOn = actions >= FreeSlots.Length && Hero.IconParent is { Alpha: > 0 };
        // A sign moves to the end of the row whenever it is counted, also when an undo counts it anew.
        bool isInOrder = FreeSlots[0].SiblingIndex == Hero.ActionIcons.Length;
        for (int i = 0; i < FreeSlots.Length; i++)
        {
            FreeSlots[i].IsSwitchedOn = i >= actions;
            if (!isInOrder) FreeSlots[i].MoveToLast();
        }
    }
}
