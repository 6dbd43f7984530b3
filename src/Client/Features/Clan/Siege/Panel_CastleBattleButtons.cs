namespace Orvane;

/// <summary>What a player can do in a siege besides fighting: take a portal and, as the clan's master, command.</summary>
public sealed class Panel_CastleBattleButtons : SideBase
{
    readonly Button btn_Apply = null!;

    static bool IsMaster => MyPlayer.Get() is { gs_tClan: { } clan } player && clan.master_id == player.gs_id;

    public void Show()
    {
        btn_Apply.SetActive(IsMaster);
        SetActive(true);
    }

    public void Hide() => SetActive(false);

    public void OnClickMove()
    {
        Shell.PlayClick();
        Popup_CastleBattle_Move.Show(Popup_CastleBattle_Move.MoveType.PORTAL);
    }

    /// <summary>A master who has lost the role finds out here.</summary>
    public void OnClickApply()
    {
        Shell.PlayClick();
        if (IsMaster)
            Shell.ShowPopup<Popup_CastleBattleSkill>().Initialized();
        else
            btn_Apply.SetActive(false);
    }

    [OnEvent(GameEventType.MY_ROOM_UPDATED)]
    void Handle_Refresh()
    {
        if (Room.Get()?.mode != Room.Mode.CASTLE_BATTLE)
            SetActive(false);
    }
}
