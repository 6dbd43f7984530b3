/*
 * Gives the page's selectors, pickers and swipe button sample content when it is created. The day
 * picker depends on the month picker, whose callback ShowDays refills it with as many days as the
 * month has.
 */
namespace Orvane;

/// <summary>The gallery's page of tabs, fold-outs, selectors, pages and pickers.</summary>
sealed class GalleryChoices : Component
{
    const int Year = 2024;

    readonly UITabManager tabs = null!;
    readonly UISelectBox channel = null!;
    readonly UISelectImageBox pictures = null!;
    readonly UIPickerView month = null!, day = null!;
    readonly DragButton swipe = null!;

    protected override void OnCreated()
    {
        tabs.BadgeActive(1, true);
        channel.Initialize(5, index => $"Channel {index + 1}");
        UISelectImageBoxSample.Offer(pictures);

        month.Initialize(12, Number, ShowDays);
        month.selected = 5;
        // The days must be there before one is selected. Indexes count from 0, so 5 is June with
        // 30 days, and 20 shows as 21.
        ShowDays(month.selected);
        day.selected = 20;

        swipe.onDragLeft = () => swipe.Text = "Left";
        swipe.onDragRight = () => swipe.Text = "Right";
        swipe.onDragUp = () => swipe.Text = "Up";
        swipe.onDragDown = () => swipe.Text = "Down";
    }

    static void Number(int index, SceneObject cell) => cell.Get<Label>()!.Text = $"{index + 1}";

    void ShowDays(int monthIndex) => day.Initialize(DateTime.DaysInMonth(Year, monthIndex + 1), Number);
}
