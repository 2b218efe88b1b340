namespace ZorvathNet.UserInterface;

/// <summary>Gives a table its cells. It changes its own data first, and then tells the table.</summary>
public interface ITableViewDataSource
{
    int GetNumberOfCellsInTableView(TableView tableView);

    float GetHeightForCellIndexInTableView(TableView tableView, int index);

    /// <summary>Fills a cell from <see cref="TableView.GetReusableCell"/>, or a new one when there is none.</summary>
    TableViewCell GetCellForIndexInTableView(TableView tableView, int index);
}
