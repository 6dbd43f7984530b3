/*
 * Asks for a last confirmation and sends the StartCraft request. Count, catalyst, materials,
 * chance and price are all read from the Popup_Craft that Initialize stores, so it has to be
 * called before Refresh. Once the reply is in, the popup closes and the window goes back to one
 * craft without a catalyst.
 */
namespace Orvane;

/// <summary>Confirms a craft, and warns if it may fail or its result does not suit the player.</summary>
public sealed class Popup_CraftStart : UIPopup
{
    public readonly CostButton btnCraft = null!;

    readonly Thumb thumb = null!;
    readonly Label txtDesc = null!;
    readonly SceneObject objWarning = null!;

    Popup_Craft? _parent;

    public void Initialize(Popup_Craft parent) => _parent = parent;

    public override void Refresh()
    {
        if (_parent?.ResCraft is not { } recipe || ResourceItem.Get(recipe.resultID) is not { } result)
        {
            Hide();
            // No window or recipe is reported as a bad request, a recipe with an unknown result as
            // a missing item.
            Shell.HandleCommonStatus(_parent?.ResCraft == null ? StatusCode.BAD_REQUEST : StatusCode.NOT_FOUND_ITEM);
            return;
        }
        int count = _parent.CraftCount;
        thumb.SetFlag(Thumb.FlagType.REWARD).RefreshItem(result).SetItemCount(count)
            .SetOnClick(_ => Popup_Craft.Describe(result.id, count));
        // Without a player this is false, so the warning is shown.
        bool suits = MyPlayer.Get() is { } player && player.CheckJob(result) && player.CheckGender(result);
        txtDesc.Text = "Popup_CraftStart_Desc_F".L(result.name, count) + (suits ? "" : $"\n{"Craft_Warning_JobGender".L()}");
        objWarning.SetActive(_parent.Percent < 100);
        btnCraft.SetName("Popup_CraftStart_Start".L()).SetPrice(recipe.payment, _parent.Price);
    }

    public override void OnOK()
    {
        PlayClick();
        if (_parent is not { IsOpen: true, ResCraft: { } recipe } window)
            return;
        var request = new StartCraft { craft_id = recipe.id, count = window.CraftCount, catalyst_id = window.CatalystID };
        // Cloned because Choose and ChooseMaterials change the window's entries in place.
        request.materials.AddRange(window.SelectedMaterials.Select(WireCodec.Clone));
        Ask(request, _ => CloseAfter(() =>
        {
            Shell.DispatchEvent(GameEventType.CRAFT_START);
            Shell.PlaySE("sfx_ui_craft_start_1");
            // The window may have been closed while the reply was awaited.
            if (!window.IsOpen)
                return;
            // Reset first, since RefreshAll works out time and price from the count and the
            // catalyst.
            window.InitializeCount();
            window.RefreshAll(resetTab: false);
        }), AskOptions.OneAtATime);
    }
}
