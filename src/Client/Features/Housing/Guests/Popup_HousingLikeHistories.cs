/*
 * Initialize writes the scores and asks for the first page of likes. Each loaded page redraws the
 * table from the pager's rows, and reaching the table's end requests the next older page, so the
 * list grows as it is scrolled.
 */
namespace Orvane;

/// <summary>Who liked the own house, newest first.</summary>
public sealed class Popup_HousingLikeHistories : HousingPopup
{
    readonly Label txtWeeklyScore = null!, txtTotalScore = null!;
    readonly UITableView historyTable = null!;
    readonly Pager<THousingLike> _likeHistories = new(pageSize: 0);

    public void Initialize(THousingInfo? info)
    {
        // Without info both scores read "-", which keeps them apart from a real 0.
        txtWeeklyScore.Text = "Popup_HousingLikeHistories_Weekly_F".L(info?.week_score.ToMoneyNum() ?? "-");
        txtTotalScore.Text = "Popup_HousingLikeHistories_Total_F".L(info?.total_score.ToMoneyNum() ?? "-");
        // The manager continues from the oldest row in the pager, so old rows must go before the
        // first request.
        _likeHistories.Reset();
        RequestPage();
    }

    void RequestPage() => Housing.GetLikeHistories(this, _likeHistories, RefreshLikeHistories);

    void RefreshLikeHistories() => historyTable.Show(_likeHistories.Rows, static (like, cell) =>
    {
        cell.Get<Label>("txtName")!.Text = like.write_player?.@public?.name ?? "";
        cell.Get<Label>("txtDate")!.Text = NotationRule.DateTimeNotation(GameTime.FromSeconds(like.created_at));
        cell.Get<Button>("btShowInfo")!.Click = () => Popup_PlayerInfo.Show(like.write_player?.id ?? 0);
    }, onEnd: RequestPage);
}
