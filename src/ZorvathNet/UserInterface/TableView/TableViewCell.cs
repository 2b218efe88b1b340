namespace ZorvathNet.UserInterface;

/// <summary>One row of a table, which shows other data each time that it comes into view.</summary>
public class TableViewCell : Component, IPointerClick
{
    [Saved] private string _reuseIdentifier = "";

    /// <summary>Cells with the same one can take each other's place.</summary>
    public virtual string ReuseIdentifier => _reuseIdentifier == "" ? GetType().Name : _reuseIdentifier;

    internal TableView? Table { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer) => Table?.Select(this);

    /// <summary>Before the cell is put aside.</summary>
    public virtual void Clean() { }

    /// <summary>For a cell whose content has got another height.</summary>
    public void RequireDimensionUpdate()
    {
        if (Table?.GetIndexOfCell(this) is >= 0 and int index) Table.NotifyCellDimensionsChangedAtIndex(index);
    }
}
