namespace Orvane;

/// <summary>One of a raid party's four places: a member, or room for another.</summary>
public sealed class RaidPartySlot : Button
{
    readonly Thumb Thumb = null!;
    readonly SceneObject Master = null!, Plus = null!, PowerLine = null!;
    readonly Label Name = null!, Power = null!;

    /// <param name="member">Null for a free place.</param>
    /// <param name="invite">Null if the player may not invite anybody.</param>
    public void Show(TPlayer? member, bool leads, Action? invite, Action open)
    {
        var known = member?.@public;
        Master.SetActive(leads);
        Thumb.SetActive(known != null);
        Name.SetActive(known != null);
        PowerLine.SetActive(known != null);
        Plus.SetActive(known == null && invite != null);
        Interactable = known != null || invite != null;
        Click = known != null ? open : invite;
        if (known == null)
            return;

        Thumb.ShowJobAndLevel(known.job, known.jobLevel, known.level).SetGrade(leads ? 1 : 0);
        Name.Text = known.name;
        Power.Text = known.totalAttackPower.ToMoneyNum();
    }
}
