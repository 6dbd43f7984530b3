namespace Orvane.Practice;

// The clan's common goods.
sealed partial class Clan
{
    public ClanStorage Storage { get; } = new();

    /// <summary>Puts items into the storage. What finds no room waits beside it until the master takes it in.</summary>
    /// <param name="giver">Whom the storage's lists name.</param>
    public void Store(Character giver, params IEnumerable<TItem> items)
    {
        foreach (var item in items)
        {
            int left = Storage.Put(Server, item, giver.Name);
            if (left == 0)
                continue;
            Storage.LastArrival = Server.NextID();
            Storage.Waiting.Add(new()
            {
                uid = Server.NextID(),
                item = ItemMaker.Copy(item, left),
                player_name = giver.Name,
                created_at = Server.NowMilliseconds,
            });
        }
        Publish();
    }

    public void Store(Character giver, IEnumerable<PackItem> items) =>
        Store(giver, items.Select(item => ItemMaker.Make(Server, item)));

    [OnClanLevel]
    static void Celebrate(Clan clan)
    {
        var packs = GameData.Get().GetDict("Clan_LevelUp_Storage");
        if (packs.GetValueOrDefault(ValueGrammar.Print(clan.Level)) is { } pack && clan.Master is { } master)
            clan.Store(master, GameData.Get().GetPackItems(ValueGrammar.ParseOr(pack, 0L)));
    }
}
