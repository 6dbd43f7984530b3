/*
 * Opens each of the two report dialogs for a sample with the same arguments, 100 and "Corwin".
 */
namespace Orvane;

sealed class Popup_ReportChatSample : Sample<Popup_ReportChat>
{
    protected override void Fill(Popup_ReportChat dialog) => dialog.Initialize(100, "Corwin");
}

sealed class Popup_ReportNameSample : Sample<Popup_ReportName>
{
    protected override void Fill(Popup_ReportName dialog) => dialog.Initialize(100, "Corwin");
}
