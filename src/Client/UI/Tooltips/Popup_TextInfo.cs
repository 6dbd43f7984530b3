/*
 * Initialize fills the texts, then SetPos starts the placing, which asks KeepInside for the
 * corner.
 */
namespace Orvane;

/// <summary>A heading and a body. In landscape it always stands on the middle line of the screen.</summary>
public sealed class Popup_TextInfo : PlacedTip
{
    readonly Label txtHeader = null!;
    readonly Label txtBody = null!;

    protected override float Lift => 0;

    public static void HideAll() => Shell.HideAllPopupByType<Popup_TextInfo>();

    public Popup_TextInfo Initialize(string txtHeader, string txtBody)
    {
        this.txtHeader.Text = txtHeader;
        this.txtBody.Text = txtBody;
        this.txtHeader.SetActive(txtHeader != "");
        return this;
    }

    public Popup_TextInfo SetPos(Vector2? mousePt, Vector2? canvasPt = null)
    {
        Relayout(mousePt, canvasPt);
        return this;
    }

    public override void OnCancel() => Hide();

    protected override Vector2 KeepInside(Vector2 corner, Vector2 size, Rect bounds)
    {
        // With a top of 360 and a height of 100 this is 260: in portrait, a corner at 240 or above
        // goes to 260, flush with the edge. In landscape the lower edge sits at 0, or below it
        // when the tip is taller than the upper half.
        float highest = bounds.Top - size.Y;
        return new Vector2(
            corner.X + size.X >= bounds.Right ? bounds.Right - EdgeGap - size.X : corner.X,
            SuperLayoutElement.landscape ? Math.Min(0, highest) : corner.Y >= highest - TopGap ? highest : corner.Y);
    }
}
