namespace Orvane;

// What the shell asks of the model at login, on joining a room and at logout.
public sealed partial class MyPlayer
{
    public PlayerPetManager pet { get; } = new();

    public PlayerFriendManager friend { get; } = new();

    // Not built yet: the model's listening to the connection and the shell.
    public static void RemoveEventListener() { }

    // Not built yet: the model's own timers.
    public void Dispose() { }

    // Not built yet: the clan's members, so the player has no role.
    public int gs_clanRole => 0;

    // Not built yet: costumes and their bonuses.
    public List<int> gs_avatarOptionIDs { get; set; } = [];

    // Not built yet: equipment.
    public TItem? GetEquipedAvatarItem(int slotIndex) => null;

    // Not built yet: the arena record.
    public void RequestTPlayerArenaInfoTotal(Action? onCompleted, bool withLoading) { }

    // Not built yet: the mailbox.
    public void SetBadge(bool hasMail) { }

    // Not built yet: the player's death.
    public void SetShowUnitDead(ShowUnitDead death) { }

    // Not built yet: replies to inquiries.
    public void ReadAllKivoReplyToInquiry() { }

    // Not built yet: parties.
    public void ClearPartyRequests() { }

    // Not built yet: analytics.
    public void StartSendVKLog() { }

    // Not built yet: analytics.
    public void StopSendVKLog() { }
}
