/*
 * Shows one map as a row of the party dungeon window and handles its details, quick join and walk
 * buttons. Initialize must come first, since the handlers use the owner and map that it stores. A
 * walk goes through the owner, which closes itself and the screens behind it once the walk has
 * begun.
 */
namespace Orvane;

/// <summary>A row of the party dungeons.</summary>
public sealed class Popup_Travel_Cell : Component
{
    readonly Image imgIcon = null!;
    readonly Label txtName = null!, txtDesc = null!, txtReward = null!;
    Popup_PartyDungeon owner = null!;
    ResourceMap resMap = null!;

    public void Initialize(Popup_PartyDungeon owner, ResourceMap resMap)
    {
        this.owner = owner;
        this.resMap = resMap;
        imgIcon.Sprite = owner.GetFieldIcon(resMap);
        imgIcon.Enabled = imgIcon.Sprite != null;
        txtName.Text = resMap.name;
        Show(txtDesc, string.Join(", ", Notes().Where(note => !string.IsNullOrEmpty(note))));
        // Takes the second line if there is one, otherwise the whole text: "A\nB\nC" gives "B" and
        // "A" gives "A". Null becomes an empty text, which hides the label.
        Show(txtReward, resMap.helpDesc?.Split('\n') is [_, var second, ..] ? second : resMap.helpDesc ?? "");
    }

    public bool CheckMapID(long mapID) => resMap?.id == mapID;

    static void Show(Label label, string text)
    {
        label.Text = text;
        label.SetActive(text.Length > 0);
    }

    IEnumerable<string?> Notes()
    {
        int level = MyPlayer.Get()?.GetPlayerLevel() ?? 0;
        // A negative maxLevel means no upper limit: at level 50, a range of 10 to -1 fits but 10
        // to 30 does not. The cached drops are looked up only when the level fits.
        bool getsDrops = level >= resMap.minLevel && (resMap.maxLevel < 0 || level <= resMap.maxLevel)
            && owner.GetMapCacheInfo(resMap).canGetItems;
        if (resMap.ContainsTag(ResourceTag.DUNGEON) && !getsDrops && MapLoot.MonstersOf(resMap).Any())
            yield return "Cannot_Get_Item_F".L();
        yield return resMap.desc?.TrimEnd('.');
        if (resMap.ContainsTag(ResourceTag.PVP))
            yield return "PVP_Enabled".L();
    }

    void OnDetails()
    {
        Shell.PlayClick();
        Shell.ShowPopup<Popup_DungeonRewardInfo>().Initialize(resMap.id, checkGroupMap: true);
    }

    void OnQuickJoin()
    {
        Shell.PlayClick();
        NavigationManager.Get().StopAll(verbose: false);
        MapTrips.Teleport(resMap.id, owner.OnAllCancel);
    }

    void OnWalk()
    {
        Shell.PlayClick();
        // The id is copied because the walk may start later, after a question about matching. A
        // row that has since been given another map would otherwise lead there.
        long mapID = resMap.id;
        MapTrips.IfAlive(() => MapTrips.AfterMatching(mapID, () => owner.Walk(mapID)));
    }
}
