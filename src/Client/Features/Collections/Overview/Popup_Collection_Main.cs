using static Orvane.CollectionType;

namespace Orvane;

/// <summary>The book's first page: the progress of each category, and the sum of all bonuses.</summary>
public sealed class Popup_Collection_Main : Widget
{
    static readonly Category[] categories = [Category.Exploration, Category.Equipment, Category.Pet, Category.Amber];

    /// <summary>By the category's name.</summary>
    public readonly Dictionary<string, Ink> colorCollectionThemeBg = [];

    readonly List<Popup_Collection_Main_Cell> cells = [];
    readonly UITableView vScrollRect = null!;
    readonly Button btnHelp = null!;

    public void Initialize()
    {
        var statDic = StatSums.Of(cells.Zip(categories).SelectMany(pair => pair.First.Initialize(this, pair.Second).Entries()));
        vScrollRect.Show(statDic.InDisplayOrder(), LocalCollections.ShowStatRow);
    }

    void OnHelp() => btnHelp.Object.ShowTextTip("UI_Collection_Stat_Help".L(), TextAnchor.MiddleLeft);
}
