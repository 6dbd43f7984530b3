namespace Orvane.Practice;

/// <summary>The switches of an account and its characters, and those of the world.</summary>
static class OptionHandlers
{
    [Handles]
    static void Toggle(Player player, ToggleOption request)
    {
        var options = player.Character.Account.Options;
        _ = request.key switch
        {
            "inviteFriend" => options.friend_invite = request.value,
            "inviteParty" => options.noti_invite_party = request.value,
            "chatRoomInvite" => options.chat_room_invite = request.value,
            "whisper" => options.whisper = request.value,
            "notiFriendshipPoint" => options.noti_friendship_point = request.value,
            "notiInviteFriend" => options.noti_invite_friend = request.value,
            "notiKivoInquiry" => options.noti_kivo_inquiry = request.value,
            "cutSceneSkip" => options.cut_scene_skip = request.value,
            _ => false,
        };
    }

    [Handles]
    static void HideHat(Player player, ChangeHideHat request)
    {
        player.Character.Record.@private!.hide_hat = request.hide_hat;
        player.Announce();
    }

    [Handles]
    static void HidePetShape(Player player, ChangeHideTransformPet request)
    {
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
