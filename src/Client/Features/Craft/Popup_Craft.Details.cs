/*
 * Works out what the selected recipe takes and yields, and draws it. RefreshInfo is the hub: it
 * settles SelectedMaterials, derives the craftable count, chance, time and price from them, the
 * count and the catalyst, and then fills the labels and the pooled cells of the current info tab.
 * A pick made in a selection popup comes back through SetSelectMaterial or SetSelectEquipItem and
 * ends in another RefreshInfo. Without a recipe or a known result, EmptySlot shows the placeholder
 * instead.
 */
namespace Orvane;

// What the selected recipe takes and may give.
public sealed partial class Popup_Craft
{
    const int MaterialsTab = 0;
    const float MissingGrey = 0.5f;

    public readonly Thumb iconSelectItem = null!;
    public readonly SceneObject craftStats = null!;
    public readonly CostButton btCraft = null!;

    /// <summary>The alternative that is chosen for each of the recipe's slots.</summary>
    public readonly List<TCraftMaterial> SelectedMaterials = [];

    readonly SceneObject details = null!, txtNoDetails = null!, objRecipeItem = null!;
    readonly Label txtSelectName = null!, txtSelectDesc = null!, txtSelectCanCraft = null!, txtPreviewTip = null!;
    readonly Label txtPercent = null!, txtTime = null!, txtRecipeName = null!, txtRecipeCount = null!;
    readonly Thumb thumbRecipeItem = null!;
    readonly UITabManager showInfoTabs = null!;
    readonly ObjectPoolManager matPoolManager = null!;

    /// <summary>
    /// The first is what the chosen materials allow and may be 0; the second is the limit for the
    /// count and stays at 1 or more.
    /// </summary>
    int _availableCount, _maximumCount = 1;

    public long Price { get; private set; }

    /// <summary>Seconds.</summary>
    public int Time { get; private set; }

    /// <summary>The chance of success, of 100.</summary>
    public float Percent { get; private set; }

    public static string GetTime(int totalSeconds) => Utility.BeautyTime2(totalSeconds);

    /// <summary>The tooltip of a kind of item, as all the workshop's screens show it.</summary>
    public static void Describe(long dataID, int count = 0)
    {
        Shell.PlayClick();
        Panel_ToolTip.Get()?.Show(ToNetwork.GetFakeTItem(dataID, 0, count), toolTipType: ToolTipButton.TYPE.ITEM);
    }

    /// <param name="refreshSelectedMaterial">Chooses among the alternatives again.</param>
    public void RefreshInfo(bool refreshSelectedMaterial)
    {
        if (ResCraft is not { } recipe || ResourceItem.Get(recipe.resultID) is not { } result)
        {
            EmptySlot();
            return;
        }
        details.SetActive(true);
        txtNoDetails.SetActive(false);
        // Must come before GetCraftCount, which counts by the alternatives chosen here.
        if (refreshSelectedMaterial)
            ChooseMaterials(recipe);
        _availableCount = recipe.GetCraftCount(SelectedMaterials);
        // With materials for no craft at all, the limit is still 1, so the needs of one craft can
        // be shown; CheckStart refuses the start by _availableCount.
        _maximumCount = Math.Max(1, _availableCount);

        var buffs = MyPlayerUnitManager.GetTUnit()?.buff.Select(static buff => ResourceBuff.Get(buff.id));
        // A recipe of 95 with a catalyst that adds 10 gives 100, not 105.
        Percent = Math.Min(100, recipe.percent + CraftRule.GetAddedPercent(CatalystID));
        Time = CraftRule.GetTime(recipe, CraftCount, CatalystID, buffs ?? []);
        Price = CraftRule.GetPrice(recipe, CraftCount, CatalystID);

        ShowResult(recipe, result);
        txtPercent.Text = $"{Percent:0.##}%";
        txtTime.Text = GetTime(Time);
        btCraft.SetName("UI_Craft".L()).SetPrice(recipe.payment, Price);
        CountSet.SetActive(!ItemRule.IsEquipment(result));
        ShowCatalyst();
        ShowRecipeItem(recipe, result);
        RefreshShowInfo();
    }

    public void EmptySlot()
    {
        _maximumCount = 1;
        details.SetActive(false);
        txtNoDetails.SetActive(true);
        OnCancelLevelPanel();
    }

    public void RefreshShowInfo()
    {
        // The material cells or the outcome cells are cloned between Clear and ClearEnd; without a
        // recipe none is cloned.
        bool showsMaterials = showInfoTabs.CurrentIndex == MaterialsTab;
        txtPreviewTip.SetActive(!showsMaterials);
        matPoolManager.Clear();
        if (ResCraft is { } recipe && showsMaterials)
            SelectedMaterials.ForEach(chosen => ListMaterial(recipe, chosen));
        else if (ResCraft != null)
            ListOutcomes(ResCraft);
        matPoolManager.ClearEnd();
    }

    /// <summary>
    /// The piece ID 0 means that no particular piece is named, as stacked materials are only
    /// counted.
    /// </summary>
    public void SetSelectMaterial(PackItem? pack) => Choose(pack, 0);

    public void SetSelectEquipItem(PackItem? pack, TItem? item)
    {
        // No item leaves the choice as it was. An item of another kind than the pack still
        // switches the slot to the pack's alternative, but with piece 0.
        if (item != null)
            Choose(pack, item.data_id == pack?.id ? item.id : 0);
    }

    static string RestrictionsOf(ResourceItem result)
    {
        // Equipment of power 120 and level 30 gets four parts: sex, job, power and level. A
        // material without a minimum level gets only the first two.
        List<string> parts = [ItemRule.GetSexTypeStr(result), ItemRule.GetJobTypeStr(result)];
        if (ItemRule.IsEquipment(result))
            parts.Add("PowerLevel".L(result.itemPower));
        if (result.minLevel > 0)
            parts.Add("LimitLevel".L(result.minLevel));
        else if (ItemRule.IsEquipment(result))
            parts.Add("NoLimitLevel".L());
        return string.Join(" / ", parts);
    }

    /// <summary>
    /// Looked up anew at each call, so a piece that has left the bag gives null although its ID is
    /// still stored.
    /// </summary>
    static TItem? PieceOf(TCraftMaterial chosen) => MyPlayer.Get()?.GetBagItem(ItemIDs.GAME_BAG, chosen.item_id);

    /// <summary>
    /// For each slot the first alternative that the bag covers, or else the last. An earlier choice stays while it is covered.
    /// </summary>
    void ChooseMaterials(ResourceCraft recipe)
    {
        foreach (var (index, alternatives) in recipe.materials)
        {
            // An entry is added only where the slot has none, which keeps one entry per slot
            // index.
            if (SelectedMaterials.Find(entry => entry.index == index) is not { } chosen)
                SelectedMaterials.Add(chosen = new() { index = index });
            // Skipping here also keeps item_id, so a picked piece survives the refresh. An ID that
            // is not among the alternatives gives null and counts as not covered.
            if (IsCovered(alternatives.GetValueOrDefault(chosen.item_data_id)))
                continue;
            // If a slot takes 5 of A or 3 of B, a bag with 4 A and 3 B leads to B. With 4 A and 2
            // B neither is covered, and the last one, B, is shown with its shortage.
            var material = alternatives.Values.FirstOrDefault(IsCovered) ?? alternatives.Values.LastOrDefault();
            chosen.item_data_id = material?.itemID ?? 0;
            // The old piece belonged to the alternative that has just been replaced.
            chosen.item_id = 0;
        }

        // Measures the need of a single craft, whatever CraftCount is. A material with a count of
        // 0 is never covered.
        static bool IsCovered(ResourceCraft.Material? one) =>
            one is { count: > 0 } && MyPlayer.Get().CountHeld(one.itemID) >= one.count;
    }

    void Choose(PackItem? pack, long pieceID)
    {
        // The pack's step holds the slot index. A pack that matches no entry of the current recipe
        // changes nothing.
        if (pack == null || SelectedMaterials.Find(entry => entry.index == pack.step) is not { } chosen)
            return;
        chosen.item_data_id = pack.id;
        chosen.item_id = pieceID;
        // Choosing again here could replace the player's pick with another alternative that the
        // bag covers.
        RefreshInfo(refreshSelectedMaterial: false);
    }

    void ShowResult(ResourceCraft recipe, ResourceItem result)
    {
        iconSelectItem.InitClear().SetFlag(Thumb.FlagType.BASIC).RefreshItem(result)
            .SetOnClick(_ => Describe(result.id, result.count));
        txtSelectName.Text = recipe.name;
        txtSelectDesc.ShowUnlessEmpty(recipe.desc);
        txtSelectCanCraft.Text = RestrictionsOf(result);
    }

    void ShowRecipeItem(ResourceCraft recipe, ResourceItem result)
    {
        // Only equipment whose recipe names a recipe item has this row. The need stays at 1
        // however many are crafted.
        if (!objRecipeItem.SetActiveReturn(recipe.recipeID > 0 && ItemRule.IsEquipment(result)))
            return;
        int have = MyPlayer.Get().CountHeld(recipe.recipeID);

        // Describes the recipe item instead of the result, since its tooltip says where to find it.
        thumbRecipeItem.InitClear().SetFlag(Thumb.FlagType.BASIC).RefreshItem(recipe.recipeID).SetGray(have < 1 ? MissingGrey : 0)
            .SetOnClick(_ => Describe(recipe.recipeID, have));
        txtRecipeName.Text = ItemRule.GetName(recipe.recipeID);
        txtRecipeCount.Text = MaterialCell.HaveAndNeed(have, 1);
    }

    void ListMaterial(ResourceCraft recipe, TCraftMaterial chosen)
    {
        // A choice that the recipe does not know, or whose item has no data, gets no cell.
        if (recipe.GetMaterial(chosen.index, chosen.item_data_id) is not { Data: { } kind } material)
            return;
        // The cast comes before the multiplication: 50,000 times 50,000 is 2,500,000,000, more
        // than an int holds.
        long need = (long)material.count * CraftCount;
        var packs = recipe.materials[chosen.index].Values.Select(static one => one.GetPackItem()).ToList();
        var cell = NextPartCell();
        // Equipment is picked piece by piece, and the predicate turns down a piece that any slot
        // already uses. For other materials a choice is offered only if the slot has at least two
        // alternatives.
        if (ItemRule.IsEquipment(kind))
            cell.ShowPiece(kind, PieceOf(chosen), need, () => Shell.ShowPopup<Popup_SelectEquipItem>().Initialize(
                packs, SetSelectEquipItem, item => !SelectedMaterials.Exists(entry => entry.item_id == item.id)));
        else
            cell.ShowMaterial(kind, MyPlayer.Get().CountHeld(kind.id), need,
                packs.Count < 2 ? null : () => Shell.ShowPopup<Popup_SelectMaterial>().Initialize(packs, SetSelectMaterial));
    }

    void ListOutcomes(ResourceCraft recipe)
    {
        if (MyPlayer.Get()?.gs_tplayer?.@public is not { } me)
            return;
        // Each suitable item gets a cell of its own, so an outcome with three of them fills three
        // cells. Items without data or not suited to the player are left out.
        foreach (var outcome in recipe.results.Values.Where(static result => result.type != ResourceCraft.ResultType.NONE))
        {
            foreach (var item in outcome.items.Where(item => item.Data != null && item.Suits(me)))
                NextPartCell().ShowOutcome(outcome, item);
        }
    }

    Popup_Craft_Part NextPartCell() => matPoolManager.CloneCell().Get<Popup_Craft_Part>()!;
}
