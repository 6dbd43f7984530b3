using static Orvane.Constants.ClanHistoryType;

namespace Orvane.Practice;

// Who is in the clan, and in which role.
sealed partial class Clan
{
    public IEnumerable<Character> Applicants => Applications.Where(application => application.IsOpen)
        .Select(application => Server.Characters.Find(application.CharacterID)).OfType<Character>();

    /// <summary>A member's record for a list.</summary>
    public static TPlayer DescribeMember(Character member)
    {
        var record = member.ToListRecord();
        record.clan = (TPlayerClan)WireCodec.Clone(member.Record.clan!);
        record.clan.last_connected_at =
            member.Player == null ? member.Public.lastConnectedAt * TimeSpan.MillisecondsPerSecond : -1;
        return record;
    }

    public ClanApplication? ApplicationOf(Character character) =>
        Applications.Find(one => one.CharacterID == character.ID && (one.IsOpen || one.RefusedUntil > Server.Now));

    /// <summary>Takes in a character who has no clan. Its applications, here and elsewhere, lapse.</summary>
    public void Add(Character character)
    {
        Server.Clans.DropApplications(character);
        MemberIDs.Add(character.ID);
        bool isFounder = Record.master_id == character.ID;
        character.Record.clan = new() { role = isFounder ? ClanRole.MASTER : ClanRole.NORMAL, joined_at = (long)Server.Now };
        Note(isFounder ? CLAN_CREATED : MEMBER_JOINED, character);
        ShowName(character, this);
        Publish();
        character.Send(new ApproveClanChatMember { clanID = ID });
        Server.RunHooks<OnClanJoinedAttribute>(this, character);
        character.Player?.Report(new JoinedClan(this));
    }

    /// <summary>A master hands on to the highest in rank; the last member takes the clan along.</summary>
    public void Remove(Character member)
    {
        if (MemberIDs.Count == 1)
        {
            Server.Clans.Destroy(this);
            return;
        }

        if (member == Master)
            Appoint(Members.Where(other => other != member).MaxBy(other => other.ClanRank)!, ClanRole.MASTER);
        Note(MEMBER_LEAVED, member);
        Release(member);
        Publish();
    }

    /// <summary>There is one master and one sub-master: whoever held that office becomes an ordinary member.</summary>
    /// <returns>Everybody whose role has changed.</returns>
    public List<Character> Appoint(Character member, int role)
    {
        var displaced = role >= ClanRole.SUB_MASTER ? Members.Where(other => other != member && other.ClanRank == role) : [];
        List<Character> changed = [member, .. displaced];
        changed.ForEach(one => SetRole(one, one == member ? role : ClanRole.NORMAL));
        Record.master_id = HolderOf(ClanRole.MASTER);
        Record.sub_master_id = HolderOf(ClanRole.SUB_MASTER);
        Publish();
        if (role >= ClanRole.SUB_MASTER && Applicants.Any())
            member.Send(new GotRequestJoinClan());
        return changed;

        long HolderOf(int office) => Members.FirstOrDefault(one => one.ClanRank == office)?.ID ?? 0;
    }

    public void Rename(string name, uint color)
    {
        Record.name = name;
        Record.name_color = color;
        foreach (var member in Members)
            ShowName(member, this);
        Publish();
    }

    /// <summary>Takes from a member all that the clan gave it.</summary>
    public void Release(Character member)
    {
        MemberIDs.Remove(member.ID);
        if (Record.sub_master_id == member.ID)
            Record.sub_master_id = 0;
        member.Send(new ClanUpdated());
        Strip(member);
        member.Send(new BanClanChatMember { clanID = ID });
        Server.RunHooks<OnClanLeftAttribute>(this, member);
    }

    /// <summary>Leaves nothing of any clan in a character's record.</summary>
    public static void Strip(Character character)
    {
        character.Record.clan = null;
        ShowName(character, null);
    }

    static void ShowName(Character character, Clan? clan)
    {
        character.Public.clanID = clan?.ID ?? 0;
        character.Public.clanName = clan?.Name ?? "";
        character.Public.clanNameColor = clan?.Record.name_color ?? 0;
        character.Player?.SendRecord(RecordParts.Public | RecordParts.Clan);
        character.Player?.Announce();
    }

    void SetRole(Character member, int role)
    {
        member.Record.clan!.role = role;
        Note(MEMBER_ROLE_CHANGED, member, role);
        member.Player?.SendRecord(RecordParts.Clan);
        member.Player?.Announce();
    }
}
