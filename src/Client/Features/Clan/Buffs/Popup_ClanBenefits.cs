/*
 * Puts the benefits of a given clan level beside those of the level after it, and closes at once
 * when the given level has no record.
 */
namespace Orvane;

/// <summary>What the clan's level gives its members, and what the next one would.</summary>
public sealed class Popup_ClanBenefits : ClanPopup
{
    readonly SceneObject panelNext = null!;
    readonly Label txtTitleCurrent = null!, txtDescCurrent = null!, txtTitleNext = null!, txtDescNext = null!;

    public void Initialize(long clanLevel)
    {
        if (ResourceManager.Get().GetClanBenefit(clanLevel) is not { } current)
        {
            Hide();
            return;
        }
        txtTitleCurrent.Text = "Clan_Benefit_Title_Current".L(clanLevel);
        txtDescCurrent.Text = current.GetLetterClanBenefit().TrimEnd();
        // Null at the highest level: for level 4 the record of 5 is looked up, and if there is
        // none the second panel is hidden and its text emptied.
        var next = ResourceManager.Get().GetClanBenefit(clanLevel + 1);
        panelNext.SetActive(next != null);
        txtTitleNext.Text = "Clan_Benefit_Title_Next".L(clanLevel + 1);
        txtDescNext.Text = next?.GetLetterClanBenefit().TrimEnd() ?? "";
    }
}
