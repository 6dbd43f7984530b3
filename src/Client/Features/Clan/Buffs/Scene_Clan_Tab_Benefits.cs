namespace Orvane;

/// <summary>The clan window's page about what a clan is good for: each level's benefits, the shop, raids and the base.</summary>
public sealed class Scene_Clan_Tab_Benefits : EventBehaviour
{
    readonly UITabManager benefitsTabManager = null!;
    readonly UITableView MainTable = null!;

    /// <summary>Back to the first page.</summary>
    public void OnCloseSubTab() => benefitsTabManager.SetCurrentIndex(0, callBack: false);

    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        if (IsActive)
            MainTable.Show(ListLevels(), Fill);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        OnCloseSubTab();
    }

    static IEnumerable<ResourceClanBenefit> ListLevels()
    {
        for (long level = 1; ResourceManager.Get().GetClanBenefit(level) is { } benefit; level++)
            yield return benefit;
    }

    static void Fill(ResourceClanBenefit benefit, SceneObject cell)
    {
        cell.Get<Label>("txtLevel")!.Text = "Clan_Benefits_Level_F".L(benefit.level);
        cell.Get<Label>("txtHere")!.SetActive(MyPlayer.Get()?.gs_tClan?.level == benefit.level);
        cell.Get<Label>("txtDesc")!.Text = benefit.GetLetterClanBenefit().TrimEnd();
    }
}
