/*
 * Opens with the window's present size in two fields, checks both against the smallest size and
 * the display, and resizes only if both fit.
 */
namespace Orvane;

/// <summary>Asks for the window's size in pixels. A size that cannot be had is refused, with the reason.</summary>
[Unused]
public sealed class Popup_ChangeResolution : UIPopup
{
    readonly InputField xField = null!;
    readonly InputField yField = null!;
    readonly Label txtRange = null!;

    IWindow Window => Object.Stage.Window;

    public void OnChange()
    {
        var largest = Window.DisplaySize;
        // Both limits are themselves allowed. Both fields are judged before anything returns, so
        // two wrong entries are marked at once; the width then gets the keyboard first.
        xField.Wrong = xField.Number < IWindow.MinWidth || xField.Number > largest.X;
        yField.Wrong = yField.Number < IWindow.MinHeight || yField.Number > largest.Y;
        if (xField.Wrong || yField.Wrong)
        {
            txtRange.Ink = "bad";
            (xField.Wrong ? xField : yField).TakeFocus();
            return;
        }
        Window.Resize(new Vector2(xField.Number, yField.Number));
        OnOK();
    }

    protected override void OnOpening()
    {
        xField.Text = $"{(int)Window.Size.X}";
        yField.Text = $"{(int)Window.Size.Y}";
        txtRange.Text = "ChangeResolution_Range_F".L(
            IWindow.MinWidth, IWindow.MinHeight, (int)Window.DisplaySize.X, (int)Window.DisplaySize.Y);
    }
}
