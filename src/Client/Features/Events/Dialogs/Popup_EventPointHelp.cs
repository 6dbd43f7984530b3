/*
 * Fills a table with one row per way to earn points, taking the amount as given and looking both
 * texts up by key.
 */
namespace Orvane;

/// <summary>The ways to earn an event's points.</summary>
public sealed class Popup_EventPointHelp : UIPopup
{
    readonly UITableView rows = null!;

    public void Initialize(List<ResourceEventPointShop.EventShopHelp> helps) => rows.Show(helps, static (help, cell) =>
    {
        cell.Get<Label>("txtPoint")!.Text = help.point.ToMoneyNum();
        cell.Get<Label>("txtDesc")!.Text = help.helpKey.L();
        cell.Get<Label>("txtCount")!.Text = help.countKey.L();
    });
}
