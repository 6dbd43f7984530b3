namespace Orvane;

/// <summary>The paid tickets that the player holds, and the way to more once the free ones are gone.</summary>
public sealed class TicketBar : Widget
{
    public Action? buy;

    readonly Image imgHeaderTicket = null!;
    readonly Label txtHeaderTicketCount = null!;
    readonly SceneObject objBtnBuyTicket = null!;

    public void Show(EntryTicket ticket)
    {
        imgHeaderTicket.Sprite = GlobalData.Get().GetCurrencySprite(ticket.Currency);
        txtHeaderTicketCount.Text = ticket.PaidCount.ToMoneyNum();
        objBtnBuyTicket.SetActive(ticket.FreeCount < 1);
    }

    void OnBuy() => buy?.Invoke();
}
