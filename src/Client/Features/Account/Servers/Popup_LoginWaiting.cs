/*
 * Runs the wait as two routines, one after the other. RequestGet asks for a ticket until the lobby
 * gives a final answer, and TakeTicket then connects, fails or starts RequestTicketStatus, which
 * polls the place in the line. KeepsWaiting decides after each readable poll whether to go on.
 * Connect and Fail both withdraw the contents first; the popup itself closes on the
 * SOCKET_CONNECTED event.
 */
using System.Collections;
using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The queue in front of a server group: it takes a ticket from the lobby, waits for its turn, and connects.</summary>
public sealed partial class Popup_LoginWaiting : UIPopup
{
    const float RetrySeconds = 10, FirstPollSeconds = 0.2f, PollSeconds = 5;
    /// <summary>
    /// Lobby statuses. Above 0 the turn has come, 0 is a place in the line, and NotYet means that
    /// no ticket was issued and the request has to be repeated.
    /// </summary>
    const int InLine = 0, NotYet = -1, Closed = -3, Full = -4, TicketLost = -7;

    readonly SceneObject waiting = null!;
    readonly Label txtName = null!;
    readonly Label txtWaitingPlayers = null!;

    /// <summary>How many wait ahead; null while no ticket is issued.</summary>
    int? _ticketNumber;

    /// <summary>The ticket issued last, until a login has carried it.</summary>
    public static string? ticketID { get => Stage.Local<Ticket>().Serial; set => Stage.Local<Ticket>().Serial = value; }

    public void Initialize(int serverGroupID, string serverGroupName)
    {
        // The settings are written before the routine starts, because Refresh reads the group's
        // name from them.
        GameSettings.SetServerGroupID(serverGroupID);
        GameSettings.SetServerGroupName(serverGroupName);
        StartRoutine(RequestGet(serverGroupID));
    }

    public override void Refresh()
    {
        txtName.Text = GameSettings.GetServerGroupName() ?? "";
        txtWaitingPlayers.Text =
            _ticketNumber is { } ahead ? "Popup_LoginWaiting_Players_F".L(ahead) : "Popup_LoginWaiting_Trying".L();
    }

    public override void OnCancel()
    {
        PlayClick();
        // The routines stop first, so that no later answer can connect or show a message after the
        // player has left.
        StopAllRoutines();
        Scene_Base.DisconnectSilently();
        GoScene(Scene_Base.LoginScene, forced: true);
    }

    public IEnumerator RequestGet(int serverGroupID)
    {
        contents!.SetActive(false);
        waiting.SetActive(true);
        // Tested before the first request, since its body carries the player's token.
        if (!Config.IsConfidential(Config.webURL))
        {
            Fail("ConnectError_1".L() + "ConnectError_Unencrypted".L());
            yield break;
        }

        // One body serves all retries; Post sets groupId by key, so repeating it overwrites the
        // value and adds no second one.
        var body = new JsonObject { ["snsId"] = Shell.GetSNSID(), ["vpToken"] = Shell.GetVPToken() };
        while (true)
        {
            var request = Post(Config.IssueLoginTicketPath, serverGroupID, body);
            yield return request.Wait();
            // Without a ticket there is no place to lose, so an unreadable answer ends the attempt
            // here, unlike in RequestTicketStatus.
            if (LobbyReply.Of(request) is not { } reply)
            {
                Fail("ConnectError_1".L() + request.Error);
                yield break;
            }
            if (reply.Number<int>("status") != NotYet)
            {
                TakeTicket(serverGroupID, reply);
                yield break;
            }
            // Null shows the "trying" text in place of a number until the next attempt.
            ShowPlace(null);
            yield return Wait.Seconds(RetrySeconds);
        }
    }

    public IEnumerator RequestTicketStatus(int serverGroupID)
    {
        yield return Wait.Seconds(FirstPollSeconds);
        while (true)
        {
            var request = Post(Config.WaitLoginTicketPath, serverGroupID, new JsonObject { ["ticketSerial"] = ticketID });
            yield return request.Wait();
            // A failed request ends the wait, whereas an answer that arrived but cannot be read
            // only delays it to the next poll.
            if (request.Error != null)
            {
                Fail("ConnectError_1".L() + request.Error);
                yield break;
            }

            // An answer that cannot be read does not cost the place in the line.
            if (LobbyReply.Of(request) is { } reply && !KeepsWaiting(serverGroupID, reply))
                yield break;
            yield return Wait.Seconds(PollSeconds);
        }
    }

    internal void ShowPlace(int? ahead)
    {
        _ticketNumber = ahead;
        waiting.SetActive(false);
        contents!.SetActive(true);
        Refresh();
    }

    static HttpExchange Post(string path, int serverGroupID, JsonObject body)
    {
        body["groupId"] = ValueGrammar.Print(serverGroupID);
        return HttpExchange.PostJson(Config.webURL + path, body.ToJsonString());
    }

    void TakeTicket(int serverGroupID, LobbyReply reply)
    {
        // NotYet never gets here, because RequestGet keeps looping on it.
        if (reply.Number<int>("status") is (Closed or Full) and var status)
        {
            Fail((status == Closed ? "ConnectError_2" : "ConnectError_4").L());
            return;
        }

        // Stored before either way on: the polls send this serial, and the login carries it.
        ticketID = reply.Text("ticket_id");
        // A host in the very first reply means that there is no line to wait in.
        if (reply.Has("host"))
        {
            Connect(reply);
            return;
        }
        ShowPlace(reply.Number<int>("number"));
        StartRoutine(RequestTicketStatus(serverGroupID));
    }

    /// <summary>
    /// True only for InLine, and then the caller polls again. TicketLost shows its message and then
    /// requests a new ticket. Other negative statuses end in a message: -3 has its own text, while
    /// -9, for example, would be printed as a number in the general one.
    /// </summary>
    bool KeepsWaiting(int serverGroupID, LobbyReply reply)
    {
        switch (reply.Number<int>("status"))
        {
            case InLine:
                ShowPlace(reply.Number<int>("number"));
                return true;
            case > InLine when reply.Has("host"):
                Connect(reply);
                break;
            case > InLine:
                ShowPlace(0);
                break;
            case TicketLost:
                Fail("ConnectError_5".L(), () => StartRoutine(RequestGet(serverGroupID)));
                break;
            case var status:
                Fail(status == Closed ? "ConnectError_2".L() : "ConnectError_3".L(status));
                break;
        }
        return false;
    }

    /// <summary>
    /// Hides the contents but does not close the popup, which has to stay open to hear the
    /// connection event.
    /// </summary>
    void Connect(LobbyReply reply)
    {
        Withdraw();
        Shell.ConnectNow(reply.Text("host"));
    }

    /// <summary>
    /// Without a way on, the message leads to OnCancel and so to the login scene. A null error
    /// joined to the text adds nothing, and TrimEnd cuts blank space left at the end.
    /// </summary>
    void Fail(string text, Action? wayOn = null)
    {
        Withdraw();
        Shell.ShowLastWord(text.TrimEnd(), wayOn ?? OnCancel);
    }

    void Withdraw()
    {
        waiting.SetActive(false);
        contents!.SetActive(false);
    }

    [OnEvent(GameEventType.SOCKET_CONNECTED)]
    void CloseOnceConnected() => Hide();

    /// <summary>
    /// Both accessors of ticketID go through Stage.Local, so the serial that TakeTicket writes is
    /// the one the polls read.
    /// </summary>
    sealed class Ticket
    {
        public string? Serial { get; set; }
    }
}
