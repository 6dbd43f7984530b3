/*
 * Initialize looks up the option for icon and name, both left out for an unknown ID, picks gain or
 * loss looks by the amount's sign, and tweens the total from previous to total.
 */
namespace Orvane;

/// <summary>Shows by how much a stat has changed, while its total counts to the new value.</summary>
public sealed class Popup_Toast_Stats : Popup_Toast
{
    const float CountingSeconds = 1;

    readonly Image imgStatIcon = null!;
    readonly Label txtStatName = null!;
    readonly Image imgAmountIcon = null!;
    readonly Label txtTotal = null!;
    readonly Label txtAmount = null!;

    public void Initialize(int optionID, int total, int amount, int previous)
    {
        var option = ResourceOption.Get(optionID);
        imgStatIcon.Sprite = option?.icon.Get();
        imgStatIcon.SetActive(imgStatIcon.Sprite != null);
        txtStatName.Text = option == null ? "" : ResourceOption.GetName(optionID);

        imgAmountIcon.Icon = Theme.Current.Symbols[amount < 0 ? "loss" : "gain"];
        imgAmountIcon.Ink = txtAmount.Ink = amount < 0 ? "bad" : "good";
        // Colour and symbol carry the sign. Widening to long keeps Math.Abs from throwing on
        // int.MinValue.
        txtAmount.Text = Math.Abs((long)amount).ToMoneyNum();

        txtTotal.Text = previous.ToMoneyNum();
        // A count still running from an earlier call would go on writing to the same label.
        Tween.StopAll(txtTotal);
        Tween.Over(CountingSeconds, share => txtTotal.Text = ((int)Math.Round(double.Lerp(previous, total, share))).ToMoneyNum())
            .On(txtTotal);
        SetTime(UsualSeconds);
    }

    public override void Initialize(string text, Sprite? spriteIcon = null, List<TItem>? items = null) { }
}
