namespace Orvane;

/// <summary>Tells a <see cref="UIAdvancedTableView"/> what it shows.</summary>
public interface UIAdvancedTableViewDelegate
{
    void RefreshCellForRow(int section, int row, SceneObject obj);

    void RowClicked(int section, int row) { }

    int NumberOfSections() => 1;

    int NumberOfRowsInSection(int section);

    int TemplateIndexForRow(int section, int row) => 0;

    /// <summary>A row is never lower than its template's height.</summary>
    int GetHeightForRow(int section, int row) => 0;

    /// <summary>A list that measures its cells has found a row to be this high.</summary>
    void RowMeasured(int section, int row, int height) { }
}
