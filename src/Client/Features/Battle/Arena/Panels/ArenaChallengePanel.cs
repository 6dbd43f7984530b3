namespace Orvane;

/// <summary>A challenge that waits for its answer, on either side. It goes when the time is up.</summary>
public abstract class ArenaChallengePanel : ArenaWaitPanel
{
    readonly Label txtDesc = null!;
    readonly ClockLabel txtTime = null!;
    ArenaType _arenaType;

    protected float SecondsLeft { get; private set; }

    protected abstract bool IsChallenger { get; }

    protected abstract (long Challenger, long Challenged) Players { get; }

    /// <summary>Withdraws the challenge, and goes with the reply.</summary>
    /// <param name="statusCode">Why; 0 when the player wanted it.</param>
    /// <param name="argStr">The name of the member who caused it.</param>
    public void OnCancel(int statusCode, string? argStr)
    {
        if (!Object.ActiveSelf)
            return;
        if (!IsChallenger && Room.Get()?.IsArenaFriendlyMode == true)
        {
            SetActive(false);
            return;
        }
        var request = new RequestArenaFriendlyCancel
        {
            status = statusCode,
            is_requst_player = IsChallenger,
            request_player_id = Players.Challenger,
            target_player_id = Players.Challenged,
        };
        Ask(request, _ =>
        {
            TellCancelled(statusCode, argStr);
            SetActive(false);
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);
    }

    protected void Start(ArenaType type, ArenaSubType size, float seconds)
    {
        _arenaType = type;
        txtDesc.Text = type == ArenaType.FIELD_ARENA
            ? "Panel_RequestInfiniteArena_FieldArena_Desc".L()
            : "Panel_RequestInfiniteArena_Desc".L(NameOf(size));
        SecondsLeft = seconds;
        txtTime.Follow(
            () => TimeSpan.FromSeconds(SecondsLeft),
            static left => "Panel_InviteInfiniteArena_Time".L((int)left.TotalSeconds));
        SetActive(true);
    }

    protected void OnCancelClicked()
    {
        Shell.PlayClick();
        OnCancel(StatusCode.SUCCESS, null);
    }

    protected override void OnFrame()
    {
        SecondsLeft -= Time.Delta;
        if (SecondsLeft <= 0)
            SetActive(false);
    }

    // Only arena matches depend on the party; a duel in the field does not.
    [OnEvent(GameEventType.MY_PARTY_UPDATED)]
    void Handle_MY_PARTY_UPDATED()
    {
        if (!Object.ActiveSelf || _arenaType == ArenaType.FIELD_ARENA || MyPlayer.Get() is not { gs_tparty: { } party } player)
            return;
        foreach (var member in party.players)
        {
            if (member.id != player.gs_id && member.party is { } place && !Constants.IsSafetyArea(place.map_id))
                OnCancel(StatusCode.CANCEL_ARENA_MATCHING_BY_PARTY_OUT_OF_PLAZA, member.@public?.name);
        }
    }
}
