namespace Orvane;

/// <summary>The quest book's tab with the missions of the season pass.</summary>
public sealed partial class Popup_Quests_Page_SeasonPass : Component
{
    // Not built yet: the page. The book shows its tab while there is a pass, and calls all of these.
    public void SetEventData(TEvent? pass) { }

    public void RefreshPage() { }

    public void RefreshMissionData() { }

    public void RefreshTable(bool reload) { }
}
