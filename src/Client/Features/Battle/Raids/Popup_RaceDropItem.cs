namespace Orvane;

/// <summary>Offers a dropped item that several players may race for.</summary>
[Unused]
public sealed class Popup_RaceDropItem : UIPopup
{
    const float Seconds = 3;

    readonly Panel_Items_Cell cellItem = null!;
    readonly Label txtName = null!, txtStatus = null!;
    readonly Gauge imgTimer = null!;
    readonly Button btOK = null!;
    TItem? _titem;

    public void Initialize(ShowRaceDropItem l)
    {
        _titem = l.item;
        cellItem.Refresh(_titem);
        txtName.Text = _titem?.GetName() ?? "";
        txtStatus.Text = $"{l.joinPlayers}/{l.maxPlayers}";
        Tween.To(1f, 0f, Seconds, left => imgTimer.Value = left).Eased(Ease.Linear).OnComplete(Hide).On(this);
    }

    /// <summary>Joining has no request in the protocol, so this only disables the button.</summary>
    public void OnJoin()
    {
        PlayClick();
        btOK.Interactable = false;
    }
}
