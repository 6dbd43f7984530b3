namespace Orvane.Practice;

// What it makes for its owner. Once a day, and before it changes hands, that goes into the clan's storage.
sealed partial class Castle
{
    /// <summary>By the item's id, the Unix seconds since which it is made.</summary>
    public Dictionary<long, double> Production { get; } = [];

    public void DeliverProducts()
    {
        if (Owner is not { Master: { } master } owner)
            return;
        foreach (var product in Record.GetProducts())
        {
            if (product.GetProductivity(Week) is not { } rate || !Production.TryGetValue(product.id, out double since))
                continue;
            int batches = (int)((Server.Now - since) / rate.seconds);
            Production[product.id] = since + (double)batches * rate.seconds;
            if (batches > 0 && rate.count > 0)
                owner.Store(master, ItemMaker.Make(Server, product.id, int.CreateSaturating((long)batches * rate.count)));
        }
        Publish();
    }

    /// <summary>Of what is not being made yet, such as what a newer build has added.</summary>
    public void StartProduction()
    {
        foreach (var product in Owner == null ? [] : Record.GetProducts())
            Production.TryAdd(product.id, Server.Now);
    }

    [OnNew(Period.Day)]
    static void Deliver(PracticeServer server) => server.Castles.All.ForEach(castle => castle.DeliverProducts());
}
