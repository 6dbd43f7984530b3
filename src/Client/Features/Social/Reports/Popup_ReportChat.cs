/*
 * Adds the index of the chosen tab to the report as its type, and leaves sending and closing to
 * ReportDialog.
 */
namespace Orvane;

/// <summary>Reports what a player said.</summary>
public sealed class Popup_ReportChat : ReportDialog
{
    readonly UITabManager type = null!;

    public override void OnOK() => Send(
        new ReportChat { target_id = _playerID, type = type.CurrentIndex, comment = input.Text }, "System_SuccessReportChat");
}
