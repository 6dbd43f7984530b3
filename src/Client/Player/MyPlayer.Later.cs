namespace Orvane;

// What the shell and the model already call of topics that will each get a file of their own.
public sealed partial class MyPlayer
{
    // Not built yet: the mailbox and the replies to inquiries.
    public void SetBadge(bool hasMail) { }

    public void ReadAllKivoReplyToInquiry() { }

    // Not built yet: parties and matching.
    public void ClearPartyRequests() { }

    public void CheckCancelMatching(long mapID) { }

    public void CancelArenaMatching(int status) { }

    // Not built yet: summoning pets.
    public void SpawnPetOnLogin() { }

    // Not built yet: achievements.
    public void IncreaseAchievement(long id, int amount, int param1, int param2, int param3) { }

    // Not built yet: analytics.
    public void StartSendVKLog() { }

    public void StopSendVKLog() { }
}
