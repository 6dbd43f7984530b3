/*
 * Draws a player with job, clan, power and friendship state, and sends follow, invite, removal and
 * friendship requests for that player. Initialize keeps the player in shown, which the handlers
 * and Name read later, so it has to run before a button is used. The flag showInvite is read both
 * when the button is labelled and when it is clicked, so it should be set before Initialize.
 */
namespace Orvane;

/// <summary>A friend's row that fills itself and does its own sending, for lists outside the friends window.</summary>
[Unused]
public sealed class Popup_Friends_Row : Widget
{
    public Popup_Friends? parent;

    /// <summary>Its button calls the friend here, instead of going there.</summary>
    public bool showInvite;

    readonly Image imgJob = null!;
    readonly Label txtPlayerName = null!, txtStatus = null!, txtClanName = null!;
    readonly Label txtFriendshipState = null!, txtAttackPower = null!;
    readonly Button btFollowInvite = null!, btMessage = null!, btSendFriendship = null!;
    TPlayer shown = null!;

    /// <summary>
    /// Escaped, so that markup characters in a player's name appear as plain text in the question
    /// and the title.
    /// </summary>
    string Name => RichText.Escape(shown.@public!.name);

    public void Initialize(TPlayer tplayer)
    {
        shown = tplayer;
        var known = tplayer.@public!;
        // A player without a friend record is drawn from a blank one, which spares the reads below
        // a null check.
        var friend = tplayer.friend ?? new();
        imgJob.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel);
        txtPlayerName.Text = tplayer.GetPlayerLvAndName();
        txtStatus.Text = friend.status_text;
        txtClanName.Text = string.IsNullOrEmpty(known.clanName) ? "(ClanNone)".L() : tplayer.GetColorClanName();
        txtAttackPower.Text = $"{known.totalAttackPower}";
        txtFriendshipState.Text = $"Popup_Friends_SendFriendship_State_{StateOf(friend)}".L();
        btFollowInvite.Text = (showInvite ? "Popup_Friends_Invite" : "UI_Follow").L();
        btSendFriendship.Interactable = !friend.already_send_friendship_point_today;
        Array.ForEach<Component>(
            [txtFriendshipState, btFollowInvite, btMessage, btSendFriendship], part => part.SetActive(friend.both_friend));
    }

    /// <summary>
    /// The number ends a text key, and the first matching arm wins. Points sent today with
    /// have_to_send_back set give 11, not 1, and 101 has to be tested before the wider 11.
    /// </summary>
    static int StateOf(TPlayerFriend friend) => friend switch
    {
        { already_send_friendship_point_today: true, is_friend_point_exchanging_completed: true } => 101,
        { already_send_friendship_point_today: true } => 11,
        { have_to_send_back: true } => 1,
        _ => 0,
    };

    void OnFollowInvite()
    {
        const AskOptions Told = AskOptions.Alert | AskOptions.ShowSuccess;
        if (showInvite)
            this.Ask(new InviteFriend { playerID = shown.id }, options: Told);
        else
            this.Ask(new FollowFriend { playerID = shown.id }, options: Told);
    }

    void OnDelete()
    {
        // Copied now, so that the answer removes the friend named in the question even if the row
        // has been given another player since.
        long id = shown.id;
        Shell.ShowQuestionOnTop("Alert_DeleteFriend".L(Name), () => parent?.SendRemoveFriend(id)).SetDeed("UI_Remove");
    }

    void OnSendFriendship() => this.Ask(
        new SendFriendship { targetIDs = { shown.id } }, static _ => Shell.ShowCenterLabel("UI_SendComplete".L(), Color.Green));

    void OnMessage() =>
        Shell.ShowPopup<Popup_Input>().Initialize("Alert_MessageTo_Title".L(Name), static (_, text) => text.Trim() != "");
}
