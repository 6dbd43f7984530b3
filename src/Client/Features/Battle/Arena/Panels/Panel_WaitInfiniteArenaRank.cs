namespace Orvane;

/// <summary>The player waits for opponents in a ranked match.</summary>
public sealed class Panel_WaitInfiniteArenaRank : ArenaWaitPanel
{
    readonly Label txtTitle = null!;
    readonly Label? txtTime = null;
    double _startedAt;
    long shownSeconds = -1;

    /// <param name="startedAt">In server seconds.</param>
    public void Initialize(ArenaSubType subType, double startedAt)
    {
        _startedAt = startedAt;
        shownSeconds = -1;
        txtTitle.Text = NameOf(subType);
        OnFrame();
        SetActive(true);
    }

    /// <summary>Leaves the queue, and goes with the reply.</summary>
    /// <param name="statusCode">Why; 0 when the player wanted it.</param>
    public void OnCancel(int statusCode)
    {
        if (!IsActive)
            return;
        if (Room.Get()?.IsArenaRankMode == true)
        {
            SetActive(false);
            return;
        }
        Ask(new RequestArenaRankCancel(), _ =>
        {
            TellCancelled(statusCode, null);
            SetActive(false);
        }, AskOptions.AnyStatus);
    }

    protected override void OnFrame()
    {
        long seconds = Math.Max(0, (long)(GameTime.Get().NowSeconds - _startedAt));
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        txtTime?.Text = TimeSpan.FromSeconds(seconds).ToString3();
    }

    void OnCancelClicked()
    {
        Shell.PlayClick();
        OnCancel(StatusCode.SUCCESS);
    }
}
