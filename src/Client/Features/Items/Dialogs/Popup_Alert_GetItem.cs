namespace Orvane;

/// <summary>A toast that announces the items that the player was given, each in its turn.</summary>
public sealed class Popup_Alert_GetItem : UIPopup
{
    const float HoldSeconds = 1, FadeSeconds = 0.2f;

    readonly Thumb itemThumb = null!;
    readonly Label txtName = null!;
    readonly Queue<(Alert Alert, ORDER Order)> _alertQueue = [];
    bool isShowing;

    /// <summary>One that is open takes the alert.</summary>
    public static void Show(Alert alert, ORDER order) =>
        (Shell.GetPopup<Popup_Alert_GetItem>() ?? Shell.ShowPopup<Popup_Alert_GetItem>(order: order)).Add(alert, order);

    public void Add(Alert? alt, ORDER order)
    {
        if (alt?.type == Constants.Alert.GET_ITEM)
            _alertQueue.Enqueue((alt, order));
    }

    /// <summary>A turn of the window leaves the alert that shows alone.</summary>
    public override void Refresh()
    {
        if (!isShowing)
            ShowNext();
    }

    void ShowNext()
    {
        isShowing = _alertQueue.TryDequeue(out var next);
        if (!isShowing)
        {
            Hide();
            return;
        }

        var alert = next.Alert;
        string name = ItemRule.GetName(alert.itemDataID).FormatColor(GlobalData.Get().GetGradeColor(alert.itemGrade));
        SetOrder(next.Order);
        itemThumb.RefreshItem(alert.itemDataID);
        txtName.Text = "Alert_Popup_Get_Item".L(name, alert.itemCount);
        canvasGroup.Opacity = 1;
        canvasGroup.FadeTo(0, FadeSeconds).Delay(HoldSeconds).OnComplete(ShowNext);
    }
}
