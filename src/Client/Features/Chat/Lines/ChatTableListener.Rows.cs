/*
 * Turns the lines in filteredMessages into rows of the table. The table asks for the number of
 * rows, then for a template and a height for each, and has RefreshCellForRow fill the row;
 * RowMeasured stores the true height on the line itself. The listener's type, its filter and the
 * selected room decide a line's kind, name and colour. Clicks lead to the player menu or, for an
 * advertised party, through AskToJoin to JoinParty.
 */
using static Orvane.Wire.ChatMessageType;
using ChatType = Orvane.GlobalData.ChatType;

namespace Orvane;

// How a line becomes a row. A row's parts are found by name, and any of them may be missing.
public sealed partial class ChatTableListener
{
    /// <summary>The kinds of rows, in the order of a list's templates. The strip has only the first two.</summary>
    enum RowKind { Notice, Player, Own, Date, Advertisement }

    public int NumberOfRowsInSection(int section) => filteredMessages.Count;

    /// <summary>
    /// The number of the kind is the index of the template, so the enum and the templates must
    /// change together.
    /// </summary>
    public int TemplateIndexForRow(int section, int row) => (int)KindOf(filteredMessages[row]);

    /// <summary>Only the first guess: the list measures the rows that come into view.</summary>
    public int GetHeightForRow(int section, int row) => HeightOf(filteredMessages[row]);

    public void RowMeasured(int section, int row, int height) => HeightOf(filteredMessages[row]) = height;

    /// <summary>
    /// Sets each part that exists on each call, also to null or hidden, so that nothing of a line
    /// shown earlier in the same object stays behind.
    /// </summary>
    public void RefreshCellForRow(int section, int row, SceneObject obj)
    {
        var line = filteredMessages[row];
        var cell = obj.GetOrAdd<MultiPurposeCell>();
        string name = type == Type.POPUP && line.type is SYSTEM or DATE_DIVIDE ? "" : GetNickNameByMessageType(line);
        var picture = EmoticonOf(line);
        var nameLabel = cell.Get<Label>("Name");
        nameLabel?.Text = name;

        if (cell.Get<Label>("Text") is { } text)
        {
            // Markup works only in lines that are not from a player; tags that a player types
            // appear as plain characters.
            text.Rich = !line.IsFromPlayer;
            // Without a label of its own the name goes before the text, as in "Petra : hello".
            text.Text = nameLabel != null || name == "" ? line.text : $"{name} : {line.text}";
            text.Ink = GetColorByMessageType(line, isPopup: type == Type.POPUP);
            text.SetActive(picture == null);
        }

        var attachment = cell.Get<Image>("Attachment");
        attachment?.SetActive(picture != null);
        attachment?.Sprite = picture;
        cell.Get<Image>("Job")?.Sprite = GlobalData.Get().GetJobIcon(line.job, line.jobLevel);
        cell.Get<Label>("CreatedAt")?.Text = GameTime.FromMilliseconds(line.createdAt).Format_TTHHMM();
        OfferParty(cell.Get<Button>("Join"), line);
        OfferPlayerMenu(obj.Get<Button>() ?? cell.Get<Button>("Sender"), line);
    }

    /// <summary>
    /// The channel is named only where channels are mixed, under ALL. In a room the member's
    /// nickname there counts; a sender who is no longer among its users falls back to the name
    /// stored in the line.
    /// </summary>
    public string GetNickNameByMessageType(ChatMessage line) => line.type switch
    {
        LOCAL when chatMessageFilter == ALL => "Chat_Local_F".L(line.senderName),
        PARTY when chatMessageFilter == ALL => "Chat_Party_F".L(line.senderName),
        CLAN when chatMessageFilter == ALL => "Chat_Clan_F".L(line.senderName),
        WHISPER when chatMessageFilter == ALL => "Chat_Whisper_F".L(line.senderName),
        CHATROOM when selectedChat?.users.Find(user => user.player_id == line.senderID) is { } member =>
            member.anonymous ? $"({"Anonymous".L()}) {member.nickname}" : member.nickname ?? "",
        _ => line.senderName,
    };

    /// <summary>
    /// Megaphone and party advertisements have no key and keep the line's own colour in both views.
    /// Other lines without a key, such as dates, are quiet in the window. Room lines use the
    /// window's palette even in the strip.
    /// </summary>
    public static Ink GetColorByMessageType(ChatMessage line, bool isPopup)
    {
        string? key = line.type switch
        {
            LOCAL => ChatType.LOCAL,
            PARTY => ChatType.GROUP,
            CLAN => ChatType.CLAN,
            WHISPER => ChatType.WHISPER,
            SYSTEM => ChatType.SYSTEM,
            CHATROOM when line.friend_Type == ChatMessage.FRIEND_TYPE.FRIEND => ChatType.FRIEND,
            CHATROOM when line.friend_Type == ChatMessage.FRIEND_TYPE.BLOCKED => ChatType.BLOCK,
            CHATROOM => ChatType.CHATROOM,
            _ => null,
        };
        if (key == null)
            return isPopup && line.type is not (MEGAPHONE or PARTY_ADVERTISE) ? Ink.Parse("quiet") : line.color;
        return isPopup || line.type == CHATROOM ? GlobalData.Get().GetChatColor(key) : GlobalData.Get().GetSimpleChatColor(key);
    }

    /// <summary>
    /// Tried first without a secret. If the server wants one, ShowJoinSecretParty asks for it and
    /// calls this method again, so the question returns as long as the reply is PASSWORD_NEEDED.
    /// </summary>
    public void JoinParty(long id, string? secret)
    {
        if (!PartyRule.CheckJob())
            return;
        Ask(new PartyJoin { partyID = id, secret = secret ?? "" }, reply =>
        {
            Shell.HandleCommonStatus(reply.status);
            if (reply.status == StatusCode.PASSWORD_NEEDED)
                ShowJoinSecretParty(id);
        }, AskOptions.AnyStatus);
    }

    public void ShowJoinSecretParty(long id)
    {
        const int SecretLength = 4;
        Shell.ShowPopup<Popup_Input>().Initialize("Popup_JoinParty_Secret".L(), (_, secret) =>
        {
            JoinParty(id, secret);
            return true;
        }).SetLimit(SecretLength);
    }

    /// <summary>
    /// The order of the cases counts. The strip's case stands before the look at the sender,
    /// because the strip has no template for Own; there the player's own lines are Player rows. In
    /// the window an id below 1 means no sender, and so a Notice.
    /// </summary>
    RowKind KindOf(ChatMessage line) => line.type switch
    {
        SYSTEM => RowKind.Notice,
        DATE_DIVIDE => type == Type.POPUP ? RowKind.Date : RowKind.Notice,
        PARTY_ADVERTISE => type == Type.POPUP ? RowKind.Advertisement : RowKind.Notice,
        _ when type == Type.SIMPLE => RowKind.Player,
        _ => line.senderID < 1 ? RowKind.Notice : line.senderID == ChatRoom.MyID ? RowKind.Own : RowKind.Player,
    };

    /// <summary>
    /// The same line can be shown in the strip and in the window, where its height differs, so it
    /// keeps one for each. The result is a reference, which lets RowMeasured assign through it.
    /// </summary>
    ref int HeightOf(ChatMessage line) =>
        ref type == Type.SIMPLE ? ref line.cachedTextPreferredHeight : ref line.cachedTextPreferredHeight2;

    /// <summary>
    /// A row shows a still picture, the last shot of the action. If the sheet or the action is
    /// missing the result is null, and the row shows its text instead.
    /// </summary>
    Sprite? EmoticonOf(ChatMessage line) => type == Type.POPUP && showEmoticons && line.emoticonAction is { } action
        ? UnitEmoticon.Sheet?.GetAction(action)?.shots.LastOrDefault()
        : null;

    void OfferParty(Button? button, ChatMessage line)
    {
        button?.SetActive(line is { type: PARTY_ADVERTISE, partyID: > 0 });
        button?.Click = () => AskToJoin(line.partyID);
    }

    void AskToJoin(long partyID)
    {
        // Without a party the left side is null, which equals no id, so the player is asked.
        if (MyPlayer.Get()?.gs_tparty?.id == partyID)
            Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_AlreadyJoinedParty".L());
        else
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_JoinParty".L(), () => JoinParty(partyID, null))
                .SetDeed("System_Advertise_Party_Button");
    }

    /// <summary>
    /// In the strip only system lines that name another player open a menu. Otherwise the click is
    /// set to null, which also removes the action of an earlier line.
    /// </summary>
    void OfferPlayerMenu(Button? button, ChatMessage line)
    {
        bool hasMenu = line.senderID > 0 && line.senderID != ChatRoom.MyID && (type == Type.POPUP || line.type == SYSTEM);
        button?.Click = hasMenu ? () => Popup_PlayerMenu.ShowForChat(line.senderID, line.senderName, line.clanID) : null;
    }
}
