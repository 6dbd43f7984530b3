namespace Orvane;

/// <summary>Two durations with their prices. It answers with 0 or 1; cancelling gives no answer.</summary>
[Unused]
public sealed class Popup_SelectDays : ChoiceDialog
{
    public const int InGold = 0, InRubies = 1;

    readonly Label txtDays_1 = null!;
    readonly Label txtDays_2 = null!;
    readonly Image[] priceIcons = [];

    /// <param name="priceKind">Any other than <see cref="InGold"/> and <see cref="InRubies"/> shows no coin.</param>
    public void Initialize(string title, string days1, string days2, int priceKind, Callback<int>? callback)
    {
        SetQuestion(title, null, callback);
        txtDays_1.Text = days1;
        txtDays_2.Text = days2;
        foreach (var icon in priceIcons)
        {
            icon.SetActive(priceKind is InGold or InRubies);
            icon.Sprite = GlobalData.Get().GetCurrencySprite(priceKind == InGold ? Currency.GOLD : Currency.RUBY);
        }
    }

    public void OnSelect(int index)
    {
        PlayClick();
        Answer(index);
    }

    void OnFirst() => OnSelect(0);

    void OnSecond() => OnSelect(1);
}
