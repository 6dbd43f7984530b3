namespace Orvane;

/// <summary>Whether a server group takes new characters, and the words for when it does not.</summary>
public static class ServerRule
{
    extension(ServerGroupInfo group)
    {
        public bool IsCreationClosed => IsLimitCreateCharacter(group.limit_creation_players, group.created_players);
    }

    /// <param name="limit">0 for none.</param>
    public static bool IsLimitCreateCharacter(int limit, int created) => limit > 0 && created >= limit;

    public static void ShowCreationClosed(string groupName) => Shell
        .ShowAlert(
            Popup_Alert.Type.OK, "Alert_OverSignUpLimitCount_Title".L(),
            StatusCode.L(StatusCode.OVER_SIGN_UP_LIMIT_COUNT, groupName))
        .SetEnabledCancelEventTrigger(false);
}
