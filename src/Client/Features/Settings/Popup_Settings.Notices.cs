/*
 * Fills the notice switches from the player's login options and passes changes on. Handlers of the
 * server's switches go through Allow, which sends a packet and updates the local options. The
 * platform's two switches are filled later, when the answer to RefreshKivoPushPolicy arrives, and
 * OnKivoNotiChanged sends both back in the policy object kept in _pushPolicies.
 */
using static Orvane.Popup_Settings.OptionKey;

namespace Orvane;

// The page for who may reach the player. The server keeps these switches, and the platform the last two.
public sealed partial class Popup_Settings
{
    readonly Toggle tabInviteFriend = null!, tabChatRoomInvite = null!, tabInviteParty = null!, tabWhisper = null!;
    readonly Toggle tabNotiFriendshipPoints = null!, tabNotiInviteFriend = null!, tabNotiKivoInquiry = null!;
    readonly Toggle tabKivoNotiNotice = null!, tabKivoNotiNight = null!;
    /// <summary>
    /// Null until the platform has answered, and also if its answer holds no policies;
    /// OnKivoNotiChanged then does nothing.
    /// </summary>
    VKPPushPolicies? _pushPolicies;

    /// <summary>
    /// Null without a player. Handlers write into this same object, so the next FillNotices shows
    /// what they stored.
    /// </summary>
    static TLoginOptions? LoginOptions => MyPlayer.Get()?.gs_loginResult.options;

    public static void SendToggleOption(string key, bool value) =>
        WorldClient.Get().SendPacket(new ToggleOption { key = key, value = value });

    /// <summary>The two switches are locked until the platform has answered.</summary>
    public void RefreshKivoPushPolicy() => Kivo.Instance.GetPushPolicy(answer =>
    {
        // The answer may come after the window has closed, and is then dropped.
        if (!IsOpen)
            return;
        _pushPolicies = answer.policies;
        Fill(ALLOW_NOTICE, tabKivoNotiNotice, _pushPolicies?.GetAdPolicy()?.Enable == true);
        Fill(ALLOW_NOTICE_NIGHT_NOTICE, tabKivoNotiNight, _pushPolicies?.GetNightPolicy()?.Enable == true);
        tabKivoNotiNotice.Interactable = _pushPolicies != null;
        tabKivoNotiNight.Interactable = _pushPolicies != null;
    });

    void FillNotices()
    {
        // Without login options the switches stay as they are, and the platform is not asked
        // either.
        if (LoginOptions is not { } allowed)
            return;
        Fill(INVITE_FRIEND, tabInviteFriend, allowed.friend_invite);
        Fill(INVITE_CHAT, tabChatRoomInvite, allowed.chat_room_invite);
        Fill(INVITE_GROUP, tabInviteParty, allowed.noti_invite_party);
        Fill(WHISPER, tabWhisper, allowed.whisper);
        Fill(ALLOW_NOTICE_GET_FRIENDLY_POINT, tabNotiFriendshipPoints, allowed.noti_friendship_point);
        Fill(ALLOW_NOTICE_INVITE_FRIEND, tabNotiInviteFriend, allowed.noti_invite_friend);
        Fill(ALLOW_NOTICE_KIVO_INQUIRY, tabNotiKivoInquiry, allowed.noti_kivo_inquiry);
        RefreshKivoPushPolicy();
    }

    void OnInviteFriendChanged(bool isOn) => Allow(INVITE_FRIEND, "inviteFriend", isOn, all => all.friend_invite = isOn);

    void OnChatRoomInviteChanged(bool isOn) => Allow(INVITE_CHAT, "chatRoomInvite", isOn, all => all.chat_room_invite = isOn);

    void OnInvitePartyChanged(bool isOn) => Allow(INVITE_GROUP, "inviteParty", isOn, all => all.noti_invite_party = isOn);

    void OnWhisperChanged(bool isOn) => Allow(WHISPER, "whisper", isOn, all => all.whisper = isOn);

    void OnNotiFriendshipPointsChanged(bool isOn) =>
        Allow(ALLOW_NOTICE_GET_FRIENDLY_POINT, "notiFriendshipPoint", isOn, all => all.noti_friendship_point = isOn);

    void OnNotiInviteFriendChanged(bool isOn) =>
        Allow(ALLOW_NOTICE_INVITE_FRIEND, "notiInviteFriend", isOn, all => all.noti_invite_friend = isOn);

    void OnNotiKivoInquiryChanged(bool isOn) =>
        Allow(ALLOW_NOTICE_KIVO_INQUIRY, "notiKivoInquiry", isOn, all => all.noti_kivo_inquiry = isOn);

    /// <summary>
    /// The argument is ignored and both switches are read, so it does not matter which of them was
    /// changed.
    /// </summary>
    void OnKivoNotiChanged(bool _)
    {
        if (_pushPolicies == null)
            return;
        PlayClick();
        _pushPolicies.SetEnableAdPolicy(tabKivoNotiNotice.On);
        _pushPolicies.SetEnableNightPolicy(tabKivoNotiNight.On);
        Kivo.Instance.SetPushPolicy(_pushPolicies, null);
        SetVKLog(ALLOW_NOTICE, IndexOf(tabKivoNotiNotice.On));
        SetVKLog(ALLOW_NOTICE_NIGHT_NOTICE, IndexOf(tabKivoNotiNight.On));
    }

    void Allow(string key, string serverKey, bool isOn, Action<TLoginOptions> store)
    {
        // Checked before anything else, so that without options no packet goes out and no change
        // is recorded.
        if (LoginOptions is not { } allowed)
            return;
        // The server has its own names: INVITE_GROUP in the record is inviteParty in the packet.
        SendToggleOption(serverKey, isOn);
        // The local options change without waiting for a reply. The value that Change passes is
        // ignored, as store has already captured it.
        Change(key, isOn, _ => store(allowed));
    }
}
