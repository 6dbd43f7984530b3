using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>Ada is in a world whose events run.</summary>
public abstract class EventTest : ServerTest
{
    protected ScriptedClient ada;

    protected EventTest()
    {
        Replace(Options with { HasEvents = true });
        ada = Enter("Ada");
    }

    protected static GetEventReward Claim(long eventID, int key) => new() { eventID = eventID, key = key };

    protected List<TEvent> Events() => ada.Request<GetEvents.Result>(new GetEvents()).events;

    protected TEvent Event(long id) => Events().Single(e => e.id == id);

    /// <summary>The server says why not, and Ada has afterwards what she had before.</summary>
    protected void AssertRefused(int status, IExtensible request)
    {
        byte[] before = Holdings();

        Assert.Equal(status, StatusOf(ada, request));
        Assert.Equal(before, Holdings());
    }

    /// <summary>Sends a request that is granted, and hands it on to be sent again.</summary>
    protected IExtensible Once(IExtensible request, int status = SUCCESS)
    {
        Assert.Equal(status, StatusOf(ada, request));
        return request;
    }

    protected IExtensible After(IExtensible request, params string[] commands)
    {
        Commands(commands);
        return request;
    }

    protected void Commands(params string[] commands)
    {
        Array.ForEach(commands, command => Server.Command("Ada", command));
        Pass(0.2);
    }

    byte[] Holdings() => Server.With("Ada", player => (byte[])
    [
        .. WireCodec.Encode(player.Character.Record),
        .. player.Events().SelectMany(live => WireCodec.Encode(live.ToRecord())),
        .. player.State<OwnedPackages>().Packages.SelectMany(WireCodec.Encode),
        .. player.State<AchievementProgress>().Records.SelectMany(WireCodec.Encode),
        .. player.State<Mailbox>().Mails.SelectMany(WireCodec.Encode),
    ]);
}
