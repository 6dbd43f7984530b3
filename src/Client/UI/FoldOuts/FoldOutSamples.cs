/*
 * Fills a sample fold-out with two row buttons, then opens it through Init, which skips the
 * unfolding animation.
 */
namespace Orvane;

sealed class UIDropdownToggleSample : Sample<UIDropdownToggle>
{
    protected override void Fill(UIDropdownToggle fold)
    {
        fold.Text = "Weapons";
        foreach (string kind in (string[])["Swords", "Bows"])
            Template.Of("""<Button look="row" />""").Create<Button>(fold.Object.Find("objDropdown")).Text = kind;
        fold.Init(isOn: true);
    }
}
