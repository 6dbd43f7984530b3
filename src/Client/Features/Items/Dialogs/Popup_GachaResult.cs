/*
 * Lists the results of a shop draw under a given title and text, and closes at once if there are
 * none.
 */
namespace Orvane;

/// <summary>Shows all that a draw in the premium shop gave.</summary>
public sealed class Popup_GachaResult : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly RewardStrip thumbs = null!;
    readonly Label txtInfo = null!;

    public void Initialize(IReadOnlyList<TBuyShopResultItem> resultItems, string title, string text)
    {
        if (resultItems.Count == 0)
        {
            Hide();
            return;
        }

        header.SetHeaderText(title);
        txtInfo.Text = text;
        thumbs.Show(resultItems.Select(static result => ToNetwork.GetFakeTItem(result.data_id, 0, result.count)));
    }
}
