/*
 * Fills two samples: a picker of 31 numbered rows and a pager of three pages. The picker's
 * selection comes after Initialize, because the setter clamps it to the number of rows.
 */
namespace Orvane;

sealed class UIPickerViewSample : Sample<UIPickerView>
{
    protected override void Fill(UIPickerView picker)
    {
        picker.cellTemplate = Template.Of("""<Label look="heading" align="center" />""");
        picker.Initialize(31, (index, cell) => cell.Get<Label>()!.Text = $"{index + 1}");
        // Indices count from zero, so this row reads 12.
        picker.selected = 11;
    }
}

sealed class UIPageViewSample : Sample<UIPageView>
{
    protected override void Fill(UIPageView pager)
    {
        foreach (string words in (string[])["Walk with the arrows.", "Talk with Space.", "Rest at any inn."])
        {
            var page = Template.Of("""<Label look="tray" align="center" height="96" />""").Create<Label>(pager.Object);
            page.Text = words;
            pager.AddGraphic(page.Object);
        }
    }
}
