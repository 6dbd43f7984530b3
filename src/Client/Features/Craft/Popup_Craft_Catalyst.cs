/*
 * Lets the player choose a catalyst by tab and hands the choice back to the craft window.
 * Initialized stores that window and selects the tab of its current catalyst; the chosen ID is
 * then always read from the tab index. OK is enabled only while the bag holds as many as the craft
 * count, and is checked again when pressed.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>Asks which catalyst goes into a craft. It takes one for each thing that is made.</summary>
public sealed class Popup_Craft_Catalyst : UIPopup
{
    public readonly UITabManager tabs = null!;
    public readonly Button btnOk = null!;

    Popup_Craft? _parent;

    int Chosen => CraftRule.Catalysts[tabs.CurrentIndex];

    int Needed => _parent?.CraftCount ?? 0;

    bool HasEnough => MyPlayer.Get().CountHeld(Chosen) >= Needed;

    public void Initialized(Popup_Craft parent)
    {
        _parent = parent;
        tabs.SetCurrentIndex(CraftRule.Catalysts.ToList().IndexOf((int)parent.CatalystID));
        Shell.DispatchEvent(SHOW_CATALYST_LIST);
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    public override void Refresh()
    {
        btnOk.Interactable = HasEnough;
        // Pairs tabs and catalysts by position, so the buttons must stand in the order of
        // CraftRule.Catalysts.
        foreach (var (button, id) in tabs.buttons.Zip(CraftRule.Catalysts))
        {
            var row = button.Object;
            row.Get<Thumb>("Thumb")!.ShowReward(ToNetwork.GetFakeTItem(id, 0, 0));
            row.Get<Label>("Name")!.Text = ItemRule.GetName(id);
            row.Get<Label>("Desc")!.Text = ResourceItem.Get(id)?.desc ?? "";
            row.Get<Label>("Count")!.Text = MaterialCell.HaveAndNeed(MyPlayer.Get().CountHeld(id), Needed);
        }
    }

    public void OnTabChanged()
    {
        btnOk.Interactable = HasEnough;
        Shell.DispatchEvent(CATALYST_SELECTED);
    }

    public override void OnOK()
    {
        PlayClick();
        // A recipe already at 100 percent gains nothing from this catalyst, so the choice is
        // refused and the popup stays open.
        if (Chosen == ItemIDs.CRAFT_CATALYIST_INCREASE_PERCENT && _parent?.ResCraft?.percent >= 100)
            Shell.ShowRefusal("CenterLabel_Craft_Success_IsGuarantee".L());
        else if (HasEnough)
            CloseAfter(() => _parent?.SetCatalystID(Chosen));
    }
}
