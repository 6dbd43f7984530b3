using System.Globalization;

namespace Orvane;

/// <summary>What the forms of the chat rooms share. Each check says in an alert why it fails.</summary>
static class ChatRoomForm
{
    /// <returns>Null if that screen is open already.</returns>
    public static T? Open<T>() where T : UIPopup => Shell.GetPopup<T>() == null ? Shell.ShowPopup<T>() : null;

    /// <summary>What was typed, without emoji and tags.</summary>
    public static string ReadText(InputField field)
    {
        GameUtility.CheckInputFieldEmojiText(field);
        return field.Text.RemoveTag().Trim();
    }

    /// <summary>0 for what is no number.</summary>
    public static int ReadNumber(InputField field) =>
        int.TryParse(field.Text, CultureInfo.InvariantCulture, out int read) ? read : 0;

    /// <returns>False, so that it can end a chain of checks.</returns>
    public static bool Refuse(string key, params object[] arguments)
    {
        Shell.ShowAlert(Popup_Alert.Type.OK, arguments.Length > 0 ? key.L(arguments) : key.L());
        return false;
    }

    public static bool CheckFilled(string text, string emptyKey) => text != "" || Refuse(emptyKey);

    public static bool CheckWords(string text) =>
        !BadWordFilter.ContainsBadWord(BadWordFilter.Type.ALL, text) || Refuse("AlertContainsBadWord");

    public static bool CheckTitle(string title) => CheckFilled(title, "ChatRoom_PublicMakeErrorTitle") && CheckWords(title);

    public static bool CheckLimit(int limit) => ChatRoomRule.IsMemberLimit(limit) || Refuse("ChatRoom_PublicMakeErrorMaxCount");

    /// <summary>0 means a room without a password, so it is refused.</summary>
    public static bool CheckPassword(Toggle isLocked, InputField field, out int password)
    {
        password = isLocked.On ? ReadNumber(field) : ChatRoomRule.NoPassword;
        return !isLocked.On || ChatRoomRule.IsPassword(password) || Refuse("ChatRoom_PublicMakeErrorPassword");
    }

    /// <summary>Goes on at once where only own names are allowed; else when the player has said how to be shown.</summary>
    public static void AskForName(int policy, Action<string, bool> goOn)
    {
        if (policy == ChatRoomAnonymousType.PUBLIC)
            goOn("", false);
        else
            Open<Popup_ChatRoom_Profile>()?.SetCallback(goOn, allowsOwnName: ChatRoomRule.Allows(policy, isAnonymous: false));
    }

    /// <summary>Ends a form that has led into a room.</summary>
    public static void Enter(UIPopup form, ChatRoom? room)
    {
        if (room == null)
            return;
        form.Hide();
        Popup_Chats.Get()?.LoadChatRoomMessage(room, isSameRoom: false);
        Popup_Chats.Get()?.WriteHere();
    }

    /// <summary>Ends a form that has changed its room.</summary>
    public static void Finish(UIPopup form, bool isDone)
    {
        if (!isDone)
            return;
        form.Hide();
        Popup_Chats.Get()?.SetUpdateRefresh();
    }

    /// <summary>Fills a ChatRoomMemberRow. Job and level would give away who goes by a nickname.</summary>
    public static void ShowMember(TChatRoomUser member, SceneObject row)
    {
        row.Get<Label>("name")!.Text = ChatText.OneLine(member.nickname, ChatMessage.NameLimit);
        row.Get<Label>("level")!.Text = member.anonymous ? "ChatRoom_Nickname".L() : "PlayerLevel_F".L(member.level);
        row.Get<Image>("job")!.Sprite = GlobalData.Get().GetJobIcon(member.anonymous ? 0 : member.job, member.job_level);
    }
}
