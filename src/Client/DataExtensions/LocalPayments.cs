namespace Orvane;

/// <summary>Prices, held against what the local player has.</summary>
public static class LocalPayments
{
    extension(PaymentInfo payment)
    {
        public long GetMyCount() => payment.GetHeldCount(MyPlayer.State);

        public int CheckPayable() => payment.CheckPayable(MyPlayer.State);

        public int CheckPayable(int step) => payment.CheckPayable(MyPlayer.State, step);
    }

    extension(ResourceShopProduct product)
    {
        /// <summary>The web page that tells the odds of its draws; empty where there is none.</summary>
        public string GetOddsAddress() => product.webLink != "" ? product.webLink : "Url_Probability_Live".LRaw() ?? "";
    }
}
