namespace Orvane;

/// <summary>Shows while the player waits for matching: for which map, how long, and how many have been found.</summary>
public sealed class Panel_PartyMatching : SideBase
{
    const long NoMap = -1;

    readonly Label txtMap = null!, txtTime = null!, txtMember = null!;
    readonly Button button = null!;

    double _startedAt;
    long _mapIdBefore = NoMap;
    (long Seconds, int Members) shown;

    /// <param name="startedAt">In server seconds.</param>
    public void Initialize(double startedAt, int mode, long mapID)
    {
        Object.SetActive(true);
        _startedAt = startedAt;
        Redraw();
        if (mapID == _mapIdBefore)
            return;

        _mapIdBefore = mapID;
        txtMap.Text = ResourceMap.GetName(mapID);
        button.Click = mode == Room.Mode.PARTY_RAID ? () => ShowRaid(mapID) : null;
    }

    /// <summary>Cancels a running search, and hides the panel with the server's reply.</summary>
    /// <param name="centerMessage">The key of what the player is told then.</param>
    public void OnCancel(string? centerMessage)
    {
        if (MyPlayer.Get()?.IsWaitMatching() == true)
        {
            Ask(new CancelPartyMatching(), _ =>
            {
                Shell.DispatchEvent(GameEventType.PARTY_MATCHING_UPDATED);
                End(centerMessage);
            }, AskOptions.Silent);
        }
        else if (Object.ActiveSelf)
        {
            End(centerMessage);
        }
    }

    public void Stop()
    {
        SetActive(false);
        _mapIdBefore = NoMap;
    }

    protected override void OnFrame()
    {
        if (shown != Read())
            Redraw();
    }

    /// <summary>The easy map of a raid has an id that ends in 1.</summary>
    static void ShowRaid(long mapID)
    {
        MyPlayer.Get()?.ShowRaidPopup(isClanRaid: false, mapID, initDiff: mapID % 10 != 1, null);
        Popup_PartyMatching.Show(Room.Mode.PARTY_RAID, mapID);
    }

    (long Seconds, int Members) Read() =>
        ((long)(GameTime.Get().NowSeconds - _startedAt), MyPlayer.Get()?.gs_tparty?.players.Count ?? 1);

    void Redraw()
    {
        shown = Read();
        txtTime.Text = TimeSpan.FromSeconds(shown.Seconds).ToString3();
        txtMember.Text = $"[{shown.Members}/{MyPlayer.Get()?.gs_tparty?.max_player_count ?? Constants.MAX_PARTY_PLAYER_COUNT}]";
    }

    void End(string? centerMessage)
    {
        if (!string.IsNullOrEmpty(centerMessage))
            Shell.ShowCenterLabel(centerMessage.L(), Color.Red);
        Stop();
    }
}
