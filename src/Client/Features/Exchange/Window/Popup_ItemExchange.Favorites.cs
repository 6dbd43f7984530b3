/*
 * Keeps the ids of the starred items in _favorites and searches the exchange for them.
 * LoadFavorite fills the list from the device's preferences and SaveFavorite writes it back whole.
 * Starring and unstarring change only the list in memory, so a change outlasts the window only
 * once SaveFavorite has run.
 */
using System.Globalization;

namespace Orvane;

// The kinds of items that the player has starred. They are kept on the device.
public sealed partial class Popup_ItemExchange
{
    public const int MAX_FAVORITE_COUNT = 10;

    const string FavoritesKey = "ItemExchangeFavorite";

    public readonly Button btFavorate = null!;

    readonly List<int> _favorites = [];

    public bool IsFavorite(int data_id) => _favorites.Contains(data_id);

    /// <returns>Whether it was added.</returns>
    public bool OnSetFavorite(int data_id)
    {
        // Tested before the limit, so starring an item twice returns false without the message
        // that the list is full.
        if (IsFavorite(data_id))
            return false;
        if (_favorites.Count >= MAX_FAVORITE_COUNT)
        {
            Shell.ShowCenterLabel("CenterLabel_ItemExchange_FavoriteListFull".L());
            return false;
        }
        _favorites.Add(data_id);
        RedrawStars();
        return true;
    }

    public void OnUnSetFavorite(int data_id)
    {
        if (_favorites.RemoveAll(id => id == data_id) > 0)
            RedrawStars();
    }

    public void OnClickRequestFavoriteList()
    {
        inputKeyword.Text = "";
        SearchFavorites();
    }

    /// <summary>
    /// Starred items that nobody sells get a row too, so the page shows the whole list.
    /// </summary>
    void SearchFavorites() => RequestSearchByIdList(_favorites, Page.Favorite, isFakeItemAdd: true);

    // In steps 2 and 3 all rows show the same kind of item, so all stars change.
    void RedrawStars()
    {
        if (_currentPage is Page.Step_2 or Page.Step_3)
            tableBuy.ReloadData();
    }

    void LoadFavorite()
    {
        foreach (string piece in Preferences.Current.GetText(FavoritesKey).Split(','))
        {
            // Each id is saved with a comma after it, so "12,34," splits into "12", "34" and an
            // empty piece, which fails to parse and is skipped.
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out int id))
                _favorites.Add(id);
        }
    }

    void SaveFavorite()
    {
        Preferences.Current.Set(FavoritesKey, string.Concat(_favorites.Select(static id => $"{ValueGrammar.Print(id)},")));
        Preferences.Current.Save();
    }
}
