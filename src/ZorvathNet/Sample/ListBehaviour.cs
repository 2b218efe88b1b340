namespace ZorvathNet;

/// <summary>A list of rows that can be switched on and off, each of which stands for a number.</summary>
public sealed class ListBehaviour : Component
{
    /// <summary>A toggle with a label in it.</summary>
    public SceneObject m_ItemPrefab = null!;

    public Signal m_OnSelectionChanged = new();

    private readonly List<(int Value, Toggle Toggle)> m_Items = [];

    /// <summary>The numbers of the rows that are on.</summary>
    public int[] SelectedList
    {
        get => [.. m_Items.Where(item => item.Toggle.IsOn).Select(item => item.Value)];
        set => m_Items.ForEach(item => item.Toggle.SetSilently(value.Contains(item.Value)));
    }

    public void InitList(IEnumerable<(int Value, string Name)> rows)
    {
        foreach (SceneObject old in Object.Children) old.Destroy();
        m_Items.Clear();
        foreach ((int value, string name) in rows)
        {
            SceneObject row = m_ItemPrefab.Copy(Object);
            row.Name = row.FindBelow<Label>()!.Text = name;
            Toggle toggle = row.FindBelow<Toggle>()!;
            toggle.Changed.Add(_ => m_OnSelectionChanged.Raise());
            m_Items.Add((value, toggle));
        }
    }
}
