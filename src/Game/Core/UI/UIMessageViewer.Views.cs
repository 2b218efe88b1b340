namespace Orvik.Core;

// What illustrates a message: the enemies it is about, or what factions think of the party.
public partial class UIMessageViewer
{
    public SceneObject MiniTabParent = null!;
    public UIEnemyMiniTab[] MiniTabs = [];
    public SceneObject FactionTabParent = null!;
    public UIFactionStatusMiniView[] FactionTabs = [];

    private bool _showsNewcomers;

    /// <summary>What the text adds where the tabs of newcomers find no room.</summary>
    public string NewcomersInWords { private get; set; } = "";

    public void SetEnemyMiniTabs(SerializedEnemy? enemy, int healthChange) =>
        SetEnemyMiniTabs(enemy == null ? [] : [enemy], healthChange);

    /// <param name="healthChange">What happens to each of them; 0 when it is nothing.</param>
    public virtual void SetEnemyMiniTabs(IReadOnlyList<SerializedEnemy> enemies, int healthChange)
    {
        MiniTabParent.IsSwitchedOn = enemies.Count > 0;
        _showsNewcomers = healthChange == 0;
        for (int i = 0; i < MiniTabs.Length; i++)
        {
            MiniTabs[i].Object.IsSwitchedOn = i < enemies.Count;
            if (i >= enemies.Count) continue;
            MiniTabs[i].Reset();
            MiniTabs[i].SyncTo(enemies[i]);
            if (healthChange != 0) MiniTabs[i].SetHealthChangeForecast(healthChange);
        }
    }

    /// <summary>Makes the box shorter: the text names enemies that arrive, too, and their tabs join the column next.</summary>
    public void LeaveOutNewcomers()
    {
        if (!_showsNewcomers) return;
        MiniTabParent.IsSwitchedOn = false;
        if (NewcomersInWords == "") return;
        TextMessage.Text += NewcomersInWords;
        NewcomersInWords = "";
    }

    public void ClearEnemyViews()
    {
        MiniTabParent.IsSwitchedOn = false;
        foreach (UIEnemyMiniTab tab in MiniTabs)
        {
            tab.Object.IsSwitchedOn = false;
            tab.Reset();
        }
    }

    public virtual void SetFactionMiniViews(string[] nameKeys, int[] statuses)
    {
        FactionTabParent.IsSwitchedOn = nameKeys.Length > 0;
        for (int i = 0; i < FactionTabs.Length; i++)
        {
            FactionTabs[i].Object.IsSwitchedOn = i < nameKeys.Length;
            if (i >= nameKeys.Length || i >= statuses.Length) continue;
            FactionTabs[i].Reset();
            FactionTabs[i].SyncTo(nameKeys[i], statuses[i]);
        }
    }

    public void ClearFactionViews()
    {
        FactionTabParent.IsSwitchedOn = false;
        foreach (UIFactionStatusMiniView view in FactionTabs)
        {
            view.Object.IsSwitchedOn = false;
            view.Reset();
        }
    }
}
