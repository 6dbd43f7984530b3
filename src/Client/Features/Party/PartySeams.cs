namespace Orvane;

// Not built yet: parties. The player menu and the lists of players call these.
public sealed partial class MyPlayer
{
    public void PartyInvite(long playerID, int job) => NotYet.Say();
}

public static partial class PartyRule
{
    public static void HandOverPlayer(TParty? party, long playerID) => NotYet.Say();

    public static void KickPlayer(TParty? party, long playerID, string playerName, Action<object>? callback) => NotYet.Say();
}
