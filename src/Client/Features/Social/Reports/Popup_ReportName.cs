/*
 * Builds a report from target and comment alone, and ReportDialog.Send does the rest.
 */
namespace Orvane;

/// <summary>Reports a player's name.</summary>
public sealed class Popup_ReportName : ReportDialog
{
    public override void OnOK() =>
        Send(new ReportName { target_id = _playerID, comment = input.Text }, "System_SuccessReportName");
}
