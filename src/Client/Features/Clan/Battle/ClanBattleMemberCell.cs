/*
 * Draws one party place, with or without a member, setting each part anew on every call so that a
 * cell can pass from a member to a free place.
 */
namespace Orvane;

/// <summary>One of the four places of a party that waits for its clan battle.</summary>
public sealed class ClanBattleMemberCell : Button
{
    readonly PlayerBust Preview = null!;
    readonly Label txtName = null!, txtLevel = null!, txtStatus = null!;
    readonly Image status = null!;
    readonly SceneObject imgLeader = null!, standing = null!;

    /// <param name="member">Null for a free place.</param>
    public void Show(TPlayer? member, bool isLeader)
    {
        // A free place or missing party data makes the chain null, and null == true is false, so
        // both count as not ready.
        bool isReady = member?.party?.ready == true;
        Interactable = member != null;
        Preview.Show(member);
        // Grey unless the member is known to be online, which leaves a free place grey too.
        Preview.Grey = member?.party?.isOnline != true;
        imgLeader.SetActive(member != null && isLeader);
        status.Ink = isReady ? "good" : "faint";
        standing.SetActive(member != null);
        txtStatus.Text = (isReady ? "Popup_ClanBattle_Waiting_Ready_Completed" : "Popup_ClanBattle_Waiting_Ready").L();
        txtName.Text = member?.@public?.name ?? "Popup_PartyInfo_Member_Empty".L();
        txtLevel.ShowUnlessEmpty(member?.@public is { } known ? $"Lv.{known.level} {GameData.JOB.GetJobName(known.job)}" : "");
    }
}
