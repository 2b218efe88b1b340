namespace ZorvathNet.UserInterface;

/// <summary>One row of a table, which shows other data each time that it comes into view.</summary>
public class TableViewCell : Component, IPointerClick
{
    [Saved] private string _reuseIdentifier = "";

    /// <summary>Its content has got another height.</summary>
    public event Action<TableViewCell>? OnCellRequiresDimensionUpdate;

    /// <summary>Cells with the same one can take each other's place.</summary>
    public virtual string ReuseIdentifier => _reuseIdentifier == "" ? GetType().Name : _reuseIdentifier;

    /// <summary>Hears of a click. The table sets it when it shows the cell.</summary>
    public Action<TableViewCell>? OnSelection { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer) => OnSelection?.Invoke(this);

    /// <summary>Before the cell is put aside.</summary>
    public virtual void Clean() { }

    public void RequireDimensionUpdate() => OnCellRequiresDimensionUpdate?.Invoke(this);

    public override string ToString() => ReuseIdentifier;
}
