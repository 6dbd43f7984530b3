/*
 * Builds the category lists and keeps the chosen category, which the first search step sends with
 * its request. Each list reports a choice to Choose, which stores the numbers and clears the other
 * lists. A new search then starts, unless the window is still being built.
 */
namespace Orvane;

// The categories and the filter that the search starts from.
public sealed partial class Popup_ItemExchange
{
    /// <summary>The first categories hold equipment, to which alone job, grade and level apply.</summary>
    const int EquipmentCategories = 3;

    public readonly ObjectPoolManager tabCategory = null!;
    public readonly Button btEquipCondition = null!;

    readonly List<Panel_CategorySelectList> _MainCategoryList = [];
    int _category, _category_sub;

    static ItemExchangeSearchInfo Filter => Shell.GetItemExchangeSearchInfo();

    public void OnClickSearchCondition() => Shell.ShowPopup<Popup_ItemExchange_Search_Setting>().Initialize(this);

    public void OnClickResetSearch()
    {
        // The category and the filter are both set before the search starts, because the request
        // reads them. With no list chosen, Choose clears all of them.
        Choose(null, category: 0, subCategory: 0);
        Shell.SetItemExchangeSearchInfo(
            Me?.GetJob() ?? Job.NOVICE, ItemGrade.NORMAL, ItemGrade.LAST, 0, Constants.MAX_ITEM_UPGRADE_LEVEL);
        OnSearchProductStep1();
    }

    void BuildCategories()
    {
        foreach (var (index, category) in SearchCategory.ListAll().Index())
        {
            var list = tabCategory.CloneCell().Get<Panel_CategorySelectList>()!;
            list.Object.Name = $"SelectCategory_{index}";
            list.SetLabel(category.Title);
            list.Initialize([.. category.Subs.Select(static sub => $"CATEGORY_SUB_{sub}")]);
            list.onSelectChanged += () =>
            {
                // An index outside the subcategories gives the default value, which is sent as 0.
                Choose(list, (int)category.Main, (int)category.Subs.ElementAtOrDefault(list.SelectedIndex));
                // The first category is chosen while the window is built. That search waits for the player's standing.
                if (IsOpened)
                    OnSearchProductStep1();
            };
            _MainCategoryList.Add(list);
        }
        // Comes after the loop, so that Choose finds all lists and can clear the others.
        _MainCategoryList.FirstOrDefault()?.OnSelectChanged(0);
    }

    void Choose(Panel_CategorySelectList? chosen, int category, int subCategory)
    {
        _category = category;
        _category_sub = subCategory;
        foreach (var other in _MainCategoryList.Where(list => list != chosen))
            other.ClearChoice();
        chosen?.SetSelectedColor();
        // Only lists 0 to 2 leave the condition button usable. After a reset no list is chosen,
        // and the button is usable too.
        btEquipCondition.Interactable = chosen == null || _MainCategoryList.IndexOf(chosen) < EquipmentCategories;
    }
}
