namespace Orvane;

/// <summary>A small window for one service: a list of items with their prices, of which the player taps one.</summary>
public abstract class ServiceCounter : Popup_NPCBase
{
    protected readonly UITableView table = null!;

    /// <summary>Fetches or builds the list.</summary>
    public abstract void RequestUpdate();

    protected static void FillRow(SceneObject row, TItem item, Sprite? icon, string price, Currency currency = Currency.GOLD)
    {
        row.Get<Image>("Icon")!.Sprite = icon;
        row.Get<Label>("Name")!.Text = item.GetName();
        row.Get<Label>("Price")!.Text = price;
        row.Get<Image>("PriceIcon")!.Sprite = GlobalData.Get().GetCurrencySprite(currency);
    }

    /// <summary>Shows the contents once the server has answered, even with a refusal, which leaves the list as it was.</summary>
    protected void Fetch<TReply>(IRequest<TReply> request, Action<TReply> show, AskOptions options = AskOptions.None)
        where TReply : class, ProtoBuf.IExtensible, IHasStatus => Ask(request, reply =>
        {
            contents?.SetActive(true);
            if (Shell.HandleCommonStatus(reply.status))
                show(reply);
        }, options | AskOptions.AnyStatus);
}
