/*
 * Collects the settings of a public room and pays for it in a fixed order. Confirming checks the
 * fields, asks whether to spend the gold, and asks for the name the player will use. AllConfirm
 * then checks the gold and buys a ticket, whose checksum and time are copied into the same
 * ChatRoomCreate before it is sent. That object is filled in stages, so its nickname and ticket
 * values are missing until those steps have run.
 */
using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>Opens a room that anybody can find. It costs gold, paid for a ticket that the chat server takes.</summary>
public sealed class Popup_ChatRoom_MakePublic : UIPopup
{
    readonly Toggle toggleOwnNames = null!, toggleNicknames = null!, toggleSetPass = null!;
    readonly InputField input_Title = null!, input_Desc = null!, input_Count = null!, input_Password = null!;
    /// <summary>
    /// Needs at least three inputs, since confirming reads tags[0] to tags[2].
    /// </summary>
    readonly List<InputField> input_Tags = [];
    readonly Label txtPrice = null!;

    static int Price => GameData.PLAYER.PUBLIC_CHAT_ROOM_MAKE_PRICE;

    public void OnChangedPassToggle(bool isOn)
    {
        input_Password.Interactable = isOn;
        // Cleared on each change, so a password typed before the switch went off does not linger.
        input_Password.Text = "";
        if (isOn)
            input_Password.TakeFocus();
    }

    public void OnClickBtnConfirm()
    {
        string title = ReadText(input_Title);
        string description = ReadText(input_Desc);
        var tags = input_Tags.ConvertAll(ReadText);
        int limit = ReadNumber(input_Count);
        // The checks run from left to right and stop at the first failure. The code after the
        // block is reached only when all have passed, so password has been assigned by then.
        if (!CheckFilled(title, "ChatRoom_PublicMakeErrorTitle")
            || !CheckFilled(description, "ChatRoomMakePublic_Error_NonInputDesc")
            || !CheckWords(title) || !CheckWords(description) || !tags.TrueForAll(CheckTag) || !CheckNames() || !CheckLimit(limit)
            || !CheckPassword(toggleSetPass, input_Password, out int password))
        {
            return;
        }

        // Two toggles give three naming policies: nicknames off is PUBLIC, both on is
        // PUBLIC_ANONYMOUS, and nicknames alone is ANONYMOUS. Both off cannot get here, because
        // CheckNames refuses it.
        var create = new ChatRoomCreate
        {
            type = ChatRoomRule.Public,
            title = title,
            introduction = description,
            tag1 = tags[0],
            tag2 = tags[1],
            tag3 = tags[2],
            max_member_count = limit,
            password = password,
            anonymous_type = !toggleNicknames.On ? ChatRoomAnonymousType.PUBLIC
                : toggleOwnNames.On ? ChatRoomAnonymousType.PUBLIC_ANONYMOUS
                : ChatRoomAnonymousType.ANONYMOUS,
        };
        // The title is the player's own text, so it is escaped to keep it from acting as markup in
        // the question.
        string question = "ChatRoom_PublicMakeAskGold".L(RichText.Escape(title), Price.ToMoneyNum());
        Shell.ShowQuestionOnTop(question, () => AskForName(create.anonymous_type, (name, isAnonymous) =>
        {
            create.nickname = name;
            create.anonymous = isAnonymous;
            AllConfirm(create);
        })).SetDeed("ChatRoom_Make");
    }

    public void AllConfirm(ChatRoomCreate crc)
    {
        // Without a player the gold counts as 0. Checking before the purchase means that no ticket
        // is requested when the gold falls short.
        if ((MyPlayer.Get()?.GetCurrency(Currency.GOLD) ?? 0) < Price)
        {
            Refuse("Learn_REQUIRE_GOLD");
            return;
        }

        // Owned by the shell: a ticket that is paid for is used even if the form was closed meanwhile.
        Shell.Ask(new BuyChatTicket { ticket_type = ChatRoomRule.Public }, ticket =>
        {
            crc.checksum = ticket.checksum;
            crc.checksum_time = ticket.checksum_time;
            ChatClient.Get().RequestChatRoomCreate(crc, (_, room) => Enter(this, room));
        }, AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        txtPrice.Text = Price.ToMoneyNum();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        input_Title.TakeFocus();
    }

    /// <summary>
    /// Refuse runs only for a tag that holds a space, and its result is then the result of the
    /// check. An empty tag has no space and passes that part.
    /// </summary>
    static bool CheckTag(string tag) => CheckWords(tag) && (!tag.Contains(' ') || Refuse("ChatRoomMakePublic_Error_InputSpace"));

    bool CheckNames() => toggleOwnNames.On || toggleNicknames.On || Refuse("ChatRoom_MakeError_SelectNickname");
}
