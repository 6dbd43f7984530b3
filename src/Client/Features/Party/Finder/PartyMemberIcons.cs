namespace Orvane;

/// <summary>A party's four places as icons: each member's job and level, and the master's crown.</summary>
public sealed class PartyMemberIcons : Widget
{
    const int NoJob = -1;

    readonly Thumb[] thumbs = [];

    public void Show(TParty party)
    {
        foreach (var (index, thumb) in thumbs.Index())
        {
            var member = party.players.GetSafe(index);
            var known = member?.@public;
            thumb.SetFlag(Thumb.FlagType.USER_INFO)
                .RefreshJob(known?.job ?? NoJob, known?.jobLevel ?? 0, isPartyMaster: member?.id == party.master_player_id)
                .SetUserLevel(known != null, ValueGrammar.Print(known?.level ?? 0));
        }
    }
}
