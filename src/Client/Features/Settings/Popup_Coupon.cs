namespace Orvane;

/// <summary>Redeems a coupon. What it holds comes through the server's own messages; only a refusal is reported here.</summary>
public sealed class Popup_Coupon : UIPopup
{
    readonly InputField inputName = null!;

    public void OnSearch()
    {
        string code = inputName.Text.Trim();
        if (code != "")
            Shell.ShowQuestionOnTop("Popup_Coupon_Search".L(RichText.Escape(code)), () => Redeem(code))
                .SetDeed("Popup_Coupon_Redeem");
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        inputName.Submitted = _ => OnSearch();
        inputName.TakeFocus();
    }

    // Without an answer the window stays, so that the code need not be typed again.
    void Redeem(string code) => Ask(new UseCoupon { code = code }, reply =>
    {
        if (!StatusCode.IsSuccess(reply.status))
            Shell.HandleCommonStatus(reply.status);
        Hide();
    }, AskOptions.AnyStatus);
}
