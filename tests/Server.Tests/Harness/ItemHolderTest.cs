using static Orvane.ItemIDs;

namespace Orvane.Tests;

/// <summary>Ada is in the world. A test puts things into her bags, sends her requests, and compares what she holds.</summary>
public abstract class ItemHolderTest : ServerTest
{
    protected readonly ScriptedClient ada;

    protected ItemHolderTest(int mapID = Town) => ada = Enter("Ada", mapID);

    protected int StatusOf(IExtensible request) => StatusOf(ada, request);

    /// <summary>The server says why not, and Ada has afterwards what she had before.</summary>
    protected void AssertRefused(int status, IExtensible request)
    {
        byte[] before = Holdings();

        Assert.Equal(status, StatusOf(request));
        Assert.Equal(before, Holdings());
    }

    protected byte[] Holdings() => Server.With("Ada", player => (byte[])
    [
        .. WireCodec.Encode(player.Character.Record),
        .. WireCodec.Encode(player.Character.Bag(STORAGE)!),
        .. player.State<Mailbox>().Mails.SelectMany(WireCodec.Encode),
    ]);

    protected List<TItem> Items(int bagID) => Server.With("Ada", player => player.Character.Bag(bagID)!.items);

    protected long CountOf(int dataID) => Server.With("Ada", player => player.CountOf(dataID));

    /// <summary>Empties the purse, and hands the request on.</summary>
    protected IExtensible Penniless(IExtensible request)
    {
        Server.With("Ada", player => player.Character.Record.currency = new());
        return request;
    }

    protected long IdOf(int dataID) => Items(GAME_BAG).First(item => item.data_id == dataID).id;

    protected long Give(int dataID, Action<TItem>? edit = null, int? bagID = null) => Server.With("Ada", player =>
    {
        var item = ItemMaker.Make(Server, dataID);
        item.id = Server.NextID();
        edit?.Invoke(item);
        player.Character.Bag(bagID ?? ItemRule.GetBagID(item.GetData()!))!.items.Add(item);
        return item.id;
    });
}
