using static Orvane.GameEventType;

namespace Orvane;

/// <summary>Explains the icons of a buff panel.</summary>
public sealed class Popup_Buffs : UIPopup
{
    readonly UITableView table = null!;
    Panel_Buffs? MyPanelBuff;

    public void Initialize(Panel_Buffs panelbuffs) => MyPanelBuff = panelbuffs;

    [OnEvent(MY_UNIT_JOINED, BUFF_ADDED, BUFF_UPDATED, BUFF_REMOVED)]
    public override void Refresh() =>
        table.Show(MyPanelBuff.OrNull()?.buffList.Where(static entry => entry.resBuff is { visible: true }) ?? []);

    // Only the player's own panel announces its changes.
    [OnEvent(TUNIT_UPDATED)]
    void FollowOtherUnit()
    {
        if (MyPanelBuff != Panel_Buffs.Get())
            Refresh();
    }
}
