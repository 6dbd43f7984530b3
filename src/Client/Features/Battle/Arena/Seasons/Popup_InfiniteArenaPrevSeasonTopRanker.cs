namespace Orvane;

/// <summary>Names the best three of last season, at one of their statues.</summary>
public sealed class Popup_InfiniteArenaPrevSeasonTopRanker : UIPopup
{
    readonly Label titleText = null!, descText = null!;
    readonly Label ranker01NameText = null!, ranker02NameText = null!, ranker03NameText = null!;

    /// <param name="buffDesc">Empty if the statues give no buff.</param>
    public void Initialize(string title, string buffDesc, List<string> toprankerNameList)
    {
        titleText.Text = title;
        descText.ShowUnlessEmpty(buffDesc);
        ranker01NameText.Text = toprankerNameList.GetSafe(0) ?? "";
        ranker02NameText.Text = toprankerNameList.GetSafe(1) ?? "";
        ranker03NameText.Text = toprankerNameList.GetSafe(2) ?? "";
    }
}
