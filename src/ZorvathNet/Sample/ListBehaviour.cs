namespace ZorvathNet.Sample;

/// <summary>A list with a row for each element, of which the player chooses any number.</summary>
public abstract class ListBehaviour<T> : Component
{
    /// <summary>Holds an <see cref="Item"/>.</summary>
    public SceneObject m_ItemPrefab = null!;

    public Signal m_OnSelectionChanged = new();

    private readonly List<Item> m_Items = [];

    /// <summary>The values of the rows that are on.</summary>
    public int[] SelectedList => [.. m_Items.Where(item => item.Selected).Select(item => item.Value)];

    /// <summary>A row's value is its index, unless a list knows better.</summary>
    public virtual void InitList(IEnumerable<T> elements)
    {
        foreach ((int index, T element) in elements.Index()) CreateListItem(index, $"{element}");
    }

    public void ClearList()
    {
        foreach (Item item in m_Items) item.Object.Destroy();
        m_Items.Clear();
    }

    /// <summary>The index of the row; -1 when there is none.</summary>
    public int FindItemByName(string name) => m_Items.FindIndex(item => item.Name == name);

    /// <inheritdoc cref="FindItemByName"/>
    public int FindItemByValue(int value) => m_Items.FindIndex(item => item.Value == value);

    /// <summary>Does nothing for an index outside the list.</summary>
    public void SetSelected(int index, bool isSelected) => m_Items.ElementAtOrDefault(index)?.Selected = isSelected;

    public void SetSelectedAll(bool isSelected) => m_Items.ForEach(item => item.Selected = isSelected);

    protected void CreateListItem(int value, string name)
    {
        Item item = m_ItemPrefab.Copy(Object).Get<Item>()!;
        (item.Value, item.Name, item.Object.Name) = (value, name, name);
        item.OnSelectedChanged += m_OnSelectionChanged.Raise;
        m_Items.Add(item);
    }
}
