/*
 * Initialize writes the texts, hides an empty part and starts the placing, which ends in Reveal's
 * fade.
 */
namespace Orvane;

/// <summary>A heading over a description that scrolls when it is long.</summary>
public sealed class Popup_MiniToolTip : PlacedTip
{
    const float FadeSeconds = 0.5f;

    readonly Label txtHeader = null!;
    readonly Label txtDesc = null!;
    readonly ScrollView panelBody = null!;

    public void Initialize(string? header, string? desc, Vector2? mousePt = null, Vector2? canvasPt = null)
    {
        txtHeader.Text = header ?? "";
        txtDesc.Text = desc ?? "";
        // Hides a tip that is refilled while open, so that new texts do not show at the old place.
        canvasGroup.Opacity = 0;
        txtHeader.SetActive(txtHeader.Text != "");
        panelBody.SetActive(txtDesc.Text != "");
        Relayout(mousePt, canvasPt);
    }

    protected override void Reveal() => canvasGroup.FadeIn(FadeSeconds);
}
