/*
 * Shows how much of one category is gained and which bonuses that brings. Initialize also returns
 * those bonuses, so that the first page can add up its categories without collecting them again.
 * The gauge, the fraction and the sums share one filtered list and therefore agree.
 */
namespace Orvane;

/// <summary>A category on the book's first page. A tap opens its tab.</summary>
public sealed class Popup_Collection_Main_Cell : Widget
{
    readonly Label txtName = null!, txtGaugeCount = null!;
    readonly Image imgIcon = null!, header_bg = null!;
    readonly Gauge gauge = null!;
    readonly Button btnCell = null!;
    readonly UITableView statPooler = null!;

    /// <returns>The bonuses that the category has earned.</returns>
    public EnumDictionary<Stat, float> Initialize(Popup_Collection_Main? parent, CollectionType.Category category)
    {
        string name = category.ToString();
        header_bg.Ink = parent?.colorCollectionThemeBg.GetValueOrDefault(name, "none") ?? "none";
        txtName.Text = $"UI_Title_Collections_{name}".L();
        imgIcon.Sprite = GlobalData.Get().spriteCollectionIcon.GetValueOrDefault(name);
        // The cast needs Tab and Category to give the same number to the same page.
        btnCell.Click = () => Open((Popup_Collection.Tab)category);

        var all = LocalCollections.Of(category);
        var rewarded = all.FindAll(LocalCollections.IsGained);
        // An empty category gives 0, where the division would give NaN; 3 of 12 gives 0.25.
        gauge.Value = all.Count == 0 ? 0 : (float)rewarded.Count / all.Count;
        txtGaugeCount.Text = LocalCollections.Fraction(rewarded.Count, all.Count);
        var stats = CollectionRule.SumRewards(rewarded);
        statPooler.Show(stats.InDisplayOrder(), LocalCollections.ShowStatRow);
        return stats;
    }

    static void Open(Popup_Collection.Tab tab)
    {
        Shell.PlayClick();
        Shell.GetPopup<Popup_Collection>()?.Initialize(tab);
    }
}
