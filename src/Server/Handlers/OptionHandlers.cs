/*
 * Changes the display and notification settings of a player and lists the features that the world
 * has closed. The changes are written straight into the account's options or the character's
 * record and get no reply.
 */
namespace Orvane.Practice;

/// <summary>The switches of an account and its characters, and those of the world.</summary>
static class OptionHandlers
{
    /// <summary>
    /// The keys are the client's own names and must match exactly, including case. A new switch
    /// needs only an entry here.
    /// </summary>
    static readonly Dictionary<string, Action<TLoginOptions, bool>> toggles = new()
    {
        ["inviteFriend"] = (options, isOn) => options.friend_invite = isOn,
        ["inviteParty"] = (options, isOn) => options.noti_invite_party = isOn,
        ["chatRoomInvite"] = (options, isOn) => options.chat_room_invite = isOn,
        ["whisper"] = (options, isOn) => options.whisper = isOn,
        ["notiFriendshipPoint"] = (options, isOn) => options.noti_friendship_point = isOn,
        ["notiInviteFriend"] = (options, isOn) => options.noti_invite_friend = isOn,
        ["notiKivoInquiry"] = (options, isOn) => options.noti_kivo_inquiry = isOn,
        ["cutSceneSkip"] = (options, isOn) => options.cut_scene_skip = isOn,
    };

    /// <summary>
    /// An unknown key finds no action and is dropped without a word.
    /// </summary>
    [Handles]
    static void Toggle(Player player, ToggleOption request) =>
        toggles.GetValueOrDefault(request.key)?.Invoke(player.Character.Account.Options, request.value);

    [Handles]
    static void HideHat(Player player, ChangeHideHat request)
    {
        // Kept in the character's record, so it applies to this character alone.
        player.Character.Record.@private!.hide_hat = request.hide_hat;
        player.Announce();
    }

    [Handles]
    static void HidePetShape(Player player, ChangeHideTransformPet request)
    {
        // Kept in the account's options, unlike the hat, so it is shared by the account's
        // characters.
        player.Character.Account.Options.hide_transform_pet = request.hide_transform_pet;
        player.Announce();
    }

    [Handles]
    static RequestRestrictionList.Result ListClosed(Player player, RequestRestrictionList _)
    {
        var list = new RequestRestrictionList.Result();
        list.restrictions.AddRange(player.Server.Switches.ClosedFeatures.Select(feature => (int)feature));
        return list;
    }
}
