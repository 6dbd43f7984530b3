/*
 * Sums up a finished slot: the title, the totals, the effect and the sound follow from how many
 * results there are of each type, and each result gets a cell. Initialize stores the list that
 * CountOf goes through for HasSuccess, Refresh and Celebrate. Fill draws a single cell and uses
 * nothing but its result.
 */
using static Orvane.ResourceCraft;

namespace Orvane;

/// <summary>How each of a slot's crafts has turned out.</summary>
public sealed class Popup_CraftResult : WorkshopResult
{
    readonly UIHeaderComponent header = null!;
    readonly Label txtGreat = null!, txtGood = null!, txtFail = null!;
    readonly ObjectPoolManager pooler_Craft = null!;

    List<TCraftResult> _results = [];

    /// <summary>
    /// One good result among nine failures already makes the whole a success.
    /// </summary>
    bool HasSuccess => CountOf(ResultType.GREAT) + CountOf(ResultType.GOOD) > 0;

    public void Initialize(TCraftSlot? slot, List<TCraftResult>? results)
    {
        // The slot serves only for this check; what is shown comes from the results.
        if (slot == null || results == null)
        {
            Hide();
            return;
        }
        _results = results;
        var platform = PlatformManager.Get();
        if (HasSuccess)
            platform.ShowPlacement("CraftingSuccess", end: () => platform.ShowPlacement("craftingsuccess", "_1", "_2"));
        else
            platform.ShowPlacement("CraftingFail");
    }

    public override void Refresh()
    {
        header.SetHeaderText((HasSuccess ? "Popup_Craft_Confirm_Title" : "Popup_Craft_Confirm_Title_Fail").L());
        txtGreat.Text = "CraftResult_Great_F".L(CountOf(ResultType.GREAT));
        txtGood.Text = "CraftResult_Good_F".L(CountOf(ResultType.GOOD));
        txtFail.Text = "CraftResult_Fail_F".L(CountOf(ResultType.FAIL));
        pooler_Craft.Show(_results, Fill);
    }

    protected override void Celebrate()
    {
        // A single great result decides the effect and the sound for the whole batch.
        bool isGreat = CountOf(ResultType.GREAT) > 0;
        if (HasSuccess)
        {
            PlayEffect(isGreat ? "Craft_Great_Success" : "Craft_Success");
            Shell.PlaySE(isGreat ? "sfx_ui_craft_great" : "sfx_ui_craft_result");
        }
        Shell.DispatchEvent(GameEventType.SUCCESS_CRAFT);
    }

    static void Fill(TCraftResult result, SceneObject cell)
    {
        var verdict = cell.Get<Label>("Result")!;
        // The text keys start one lower than the types, so type 1 reads Craft_Result_Grade_0. A
        // key without a text leaves the label empty.
        verdict.Text = $"Craft_Result_Grade_{result.type - 1}".LRaw() ?? "";
        verdict.Ink = Popup_Craft_Part.InkOf((ResultType)result.type);
        var thumb = cell.Get<Thumb>("Thumb")!.InitClear().SetFlag(Thumb.FlagType.BASIC).RefreshItem(result.item);
        // A result may carry no item; the label then says so, and the thumb gets no click handler.
        cell.Get<Label>("Value")!.Text = result.item is { } made
            ? NotationRule.ItemNotation(made.data_id, made.count)
            : "Craft_Result_Nothing".L();

        // The copy has no id, so the tooltip offers no actions for it.
        thumb.SetOnClick(result.item is { } item
            ? _ => Panel_ToolTip.Get()?.Show(ToNetwork.Clone(item), toolTipType: ToolTipButton.TYPE.ITEM)
            : null);
    }

    int CountOf(ResultType type) => _results.Count(result => result.type == (int)type);
}
