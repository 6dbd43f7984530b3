namespace Orvane;

/// <summary>An arrow up or down with the size of a difference. No difference leaves it blank.</summary>
public sealed class ChangeMark : Component
{
    readonly Image arrow = null!;
    readonly Label amount = null!;

    public void Show(float difference)
    {
        SetActive(true);
        Ink ink = difference > 0 ? "good" : "bad";
        arrow.Icon = Symbol.Parse(difference > 0 ? "gain" : "loss");
        arrow.Ink = ink;
        arrow.SetActive(difference != 0);
        amount.Text = Math.Abs(difference).ToMoneyNum();
        amount.Ink = ink;
        amount.SetActive(MathF.Round(difference) != 0);
    }
}
