/*
 * Shows, for each summoning tab, the materials it takes and how many the player holds. Init must
 * run first: it looks up one gacha item per tab into _resGachas, which Refresh and
 * InitialSummonItemID then read by tab index. Refresh marks the tabs whose materials are all held
 * and draws the current one. No summon request is sent from here.
 */
namespace Orvane;

/// <summary>The three kinds of summoning and what each takes. The summoning itself is done from the bag.</summary>
public sealed class Popup_Pet_Summon : PetPage
{
    public readonly UITabManager tabSummon = null!;
    public readonly Button btnSummon = null!;

    readonly List<MultiPurposeCell> matSummons = [];
    readonly Label txtTipSummon = null!;
    readonly Image imgKind = null!;

    /// <summary>By <see cref="PetSummonType"/>.</summary>
    ResourceItem?[] _resGachas = [];

    /// <summary>Setting a material shows the last kind that takes it, or else the first kind.</summary>
    public long InitialSummonItemID
    {
        get;
        set
        {
            field = value;
            // Values below 1 are stored without moving the tab. Before Init the array is empty, so
            // the search could find nothing and would give -1.
            if (value >= 1)
                tabSummon.SetCurrentIndex(Array.FindLastIndex(_resGachas, Takes));

            bool Takes(ResourceItem? draw) => draw?.Materials.Any(material => material.itemID == value) == true;
        }
    }

    public static int GetGachaTypeByTabIndex(int tabIndex) =>
        tabIndex is PetSummonType.RARE or PetSummonType.EPIC ? tabIndex : PetSummonType.NORMAL;

    public override void Init(Popup_Pet parent)
    {
        base.Init(parent);
        // Sized by the tab buttons, so that an array index is also a tab index.
        _resGachas = new ResourceItem?[tabSummon.ButtonCount];
        for (int kind = 0; kind < _resGachas.Length; kind++)
            _resGachas[kind] = ResourceItem.Get(GameData.PET?.Get_SUMMON_GACHA_IDS(kind) ?? -1);
    }

    public override void Refresh()
    {
        foreach (var (index, draw) in _resGachas.Index())
            tabSummon.BadgeActive(index, draw is { Materials.Count: > 0 } && draw.Materials.All(IsHeld));

        int kind = GetGachaTypeByTabIndex(tabSummon.CurrentIndex);
        var shown = _resGachas.GetSafe(tabSummon.CurrentIndex);
        txtTipSummon.Text = $"Popup_Pet_Tip_Summon_{kind}".L();
        imgKind.Sprite = shown?.lazyShopIcon.Get();
        foreach (var (index, cell) in matSummons.Index())
        {
            // Cells beyond the number of materials get null and are hidden, as they all are when
            // the tab has no item.
            var material = shown?.Materials.ElementAtOrDefault(index);
            if (cell.SetActiveReturn(material != null))
                ShowMaterial(cell, material!);
        }
        // Sent on each redraw, not just when the kind changes, so listeners must bear repeats.
        Shell.DispatchEvent(GameEventType.TOUCH_PET_SUMMONTYPE, kind);
    }

    /// <summary>The button stays hidden, since pets are summoned from the bag.</summary>
    public void OnSummon()
    {
        Shell.PlayClick();
        Shell.HandleCommonStatus(StatusCode.FAILED);
    }

    static bool IsHeld(ItemMaterial material) => MyPlayer.Get().CountHeld(material.itemID) >= material.count;

    void ShowMaterial(MultiPurposeCell cell, ItemMaterial material)
    {
        // Holding 3 of 5 gives 3/5 with the 3 marked "bad"; from 5 on it is "good".
        string held = $"{MyPlayer.Get().CountHeld(material.itemID)}".InNight(IsHeld(material) ? "good" : "bad");
        cell.Get<Thumb>("thumb")!.SetFlag(Thumb.FlagType.ITEM_COUNT).RefreshItem(material.itemID)
            .SetText(true, $"{held}/{material.count}").SetOnClick(_ => Describe(material.itemID));
        var name = cell.Get<Label>("name")!;
        name.Text = ItemRule.GetName(material.itemID);
        name.Ink = IsHeld(material) ? "text" : "quiet";
    }

    void OnKindChanged()
    {
        // The tab can be moved while the window is not open, as by InitialSummonItemID, and
        // nothing is drawn then.
        if (_parent.IsOpened)
            Refresh();
    }
}
