namespace Orvik.Qelm;

/// <summary>A free place on a hero's card for each action that is left in this round, and a check mark when none is.</summary>
public sealed class UIHeroTurn : Component
{
    public UIHeroMiniView Hero = null!;

    /// <summary>One for each action of a round. They stand behind the signs of what was done.</summary>
    public SceneObject[] FreeSlots = [];

    public SceneObject Done = null!;

    private int _shownActions = -1;

    protected override void OnLateUpdate()
    {
        int actions = 0;
        foreach (UIHeroActionIcon icon in Hero.ActionIcons) actions += icon.ActionTotal;
        Done.IsSwitchedOn = actions >= FreeSlots.Length && Hero.IconParent is { Alpha: > 0 };
        if (actions == _shownActions) return;
        _shownActions = actions;
        for (int i = 0; i < FreeSlots.Length; i++)
        {
            FreeSlots[i].IsSwitchedOn = i >= actions;
            FreeSlots[i].MoveToLast();
        }
    }
}
