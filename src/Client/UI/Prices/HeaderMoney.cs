namespace Orvane;

/// <summary>
/// A plain strip with a title and the player's gold and rubies. Screens with buttons take <see cref="UIHeaderComponent"/>.
/// </summary>
[Unused]
public sealed class HeaderMoney : EventBehaviour
{
    public enum Type { NOTHING, ONE, TWO, FOUR }

    readonly UITranslator title = null!;
    readonly SceneObject backButton = null!;
    readonly SceneObject gold = null!;
    readonly SceneObject ruby = null!;
    readonly Label txtGameMoney = null!;
    readonly Label txtCashMoney = null!;

    public string titleText { get; private set; } = "";

    /// <param name="name">What follows "UI_Title_" in the key of the text.</param>
    public void SetTitle(string name)
    {
        title.key = "UI_Title_" + name;
        title.Translate();
    }

    /// <param name="type">Gold alone for one amount; gold and rubies for more, as no others are kept here.</param>
    public void Initialized(string title, Type type, bool back)
    {
        titleText = title;
        backButton.SetActive(back);
        gold.SetActive(type != Type.NOTHING);
        ruby.SetActive(type is Type.TWO or Type.FOUR);
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        txtGameMoney.Text = player.GetCurrency(Currency.GOLD).ToMoneyNum();
        txtCashMoney.Text = player.GetCurrency(Currency.RUBY).ToMoneyNum();
    }

    void OnBack() => Object.GetInParents<UIPopup>()?.OnCancel();
}
