namespace Orvane;

/// <summary>Shows while the player waits for matching: for which map, how long, and how many have been found.</summary>
public sealed class Panel_PartyMatching : SideBase
{
    const long NoMap = -1;

    readonly Label txtMap = null!, txtMember = null!;
    readonly ClockLabel txtTime = null!;
    readonly Button button = null!;

    long _mapIdBefore = NoMap;

    /// <param name="startedAt">In server seconds.</param>
    public void Initialize(double startedAt, int mode, long mapID)
    {
        Object.SetActive(true);
        txtTime.CountUp(startedAt, GameTimeUtility.ToString3);
        ShowMembers();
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

    /// <summary>The easy map of a raid has an id that ends in 1.</summary>
    static void ShowRaid(long mapID)
    {
        MyPlayer.Get()?.ShowRaidPopup(isClanRaid: false, mapID, initDiff: mapID % 10 != 1, null);
        Popup_PartyMatching.Show(Room.Mode.PARTY_RAID, mapID);
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void ShowMembers()
    {
        var party = MyPlayer.Get()?.gs_tparty;
        txtMember.Text = $"[{party?.players.Count ?? 1}/{party?.max_player_count ?? Constants.MAX_PARTY_PLAYER_COUNT}]";
    }

    void OnGiveUp() => Shell.Click(() => OnCancel(null));

    void End(string? centerMessage)
    {
        if (!string.IsNullOrEmpty(centerMessage))
            Shell.ShowRefusal(centerMessage.L());
        Stop();
    }
}
