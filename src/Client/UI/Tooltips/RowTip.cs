namespace Orvane;

/// <summary>A tip that its opener builds row by row in a chain of calls. One of each kind is open at a time.</summary>
public abstract class RowTip<TSelf> : PlacedTip where TSelf : RowTip<TSelf>
{
    protected readonly ObjectPoolManager pool = null!;

    Action? _onCancel;

    public static void HideAll() => Shell.HideAllPopupByType<TSelf>();

    public TSelf SetPanel(Color color)
    {
        Get<Panel>()!.Color = color;
        return (TSelf)this;
    }

    public TSelf SetOnCancel(Action? onCancel)
    {
        _onCancel = onCancel;
        return (TSelf)this;
    }

    public TSelf SetPos(Vector2? mousePt, Vector2? canvasPt = null)
    {
        Relayout(mousePt, canvasPt);
        return (TSelf)this;
    }

    public override void OnCancel()
    {
        var action = _onCancel;
        _onCancel = null;
        action?.Invoke();
        Hide();
    }

    protected static TSelf ShowAlone(ORDER order)
    {
        HideAll();
        return Shell.ShowPopup<TSelf>(order: order);
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void PlaceAgain() => Relayout();
}
