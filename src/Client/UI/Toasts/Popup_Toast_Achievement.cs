/*
 * Puts the caller's title and description into the two labels, then passes the usual duration to
 * SetTime.
 */
namespace Orvane;

/// <summary>Tells of an achievement.</summary>
public sealed class Popup_Toast_Achievement : Popup_Toast
{
    readonly Label textTitle = null!;
    readonly Label textDesc = null!;

    public void Initialize(string txtTitle, string txtDesc)
    {
        textTitle.Text = txtTitle;
        textDesc.Text = txtDesc;
        SetTime(UsualSeconds);
    }
}
