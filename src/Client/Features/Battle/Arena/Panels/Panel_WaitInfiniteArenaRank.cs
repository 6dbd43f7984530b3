namespace Orvane;

/// <summary>The player waits for opponents in a ranked match.</summary>
public sealed class Panel_WaitInfiniteArenaRank : ArenaWaitPanel
{
    readonly Label txtTitle = null!;
    readonly ClockLabel txtTime = null!;

    /// <param name="startedAt">In server seconds.</param>
    public void Initialize(ArenaSubType subType, double startedAt)
    {
        txtTitle.Text = NameOf(subType);
        txtTime.CountUp(startedAt, GameTimeUtility.ToString3);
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

    void OnCancelClicked()
    {
        Shell.PlayClick();
        OnCancel(StatusCode.SUCCESS);
    }
}
