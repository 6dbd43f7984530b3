/*
 * Builds made-up parties and fills the party screens with them. Join gives the sample player a
 * party, Listed makes the finder's reply, and both build on Of and Placed. Samples derived from
 * PartySample join a party as its master in Prepare, before Fill reads it through Party; the
 * others set up what they need themselves. Index 0 of a joined party is the player, and index 1 is
 * another member.
 */
namespace Orvane;

/// <summary>Parties for samples and screen tests.</summary>
public static class SampleParties
{
    /// <summary>Gives the sample player a private party, with one member on another map and one offline.</summary>
    public static TParty Join(bool isMaster = true)
    {
        var me = MyPlayer.Get() ?? SamplePlayer.LogIn();
        // With the player added, a master's party has three members and the other has four.
        var party = Of("Merry Otters", first: 0, count: isMaster ? 2 : 3, minLevel: 20, mapID: 1104);
        // A separate TPlayer, so that Placed writes the location and party data here and not on
        // the logged-in player.
        var own = new TPlayer { id = me.gs_id, @public = me.gs_tplayer!.@public, clothes = me.gs_tplayer.clothes };
        party.players.Insert(0, Placed(own, 1001));
        // Replaces the last member's data with an empty one, which reads as offline. The player
        // stands on map 1001 and the others on 1102.
        party.players[^1].party = new TPlayerParty();
        // Must follow the insertion, because Of chose its master before the player took index 0.
        party.master_player_id = party.players[isMaster ? 0 : 1].id;
        party.secret = "4821";
        return me.gs_tparty = party;
    }

    /// <summary>
    /// The values of first give the parties the ids 9, 1, 4, 5 and 11, so no two in the list share
    /// one.
    /// </summary>
    public static PartySearch.Result Listed()
    {
        // No map but a level range of 31 to 40, so its objective is worded by level. Quiet Owls
        // has neither.
        var hunters = Of("Early Larks", first: 3, count: 1, minLevel: 25);
        hunters.objective_min_level = 31;
        hunters.objective_max_level = 40;
        hunters.is_request_join = true;
        return new()
        {
            party =
            {
                Of("Silver Herons", first: 8, count: 2, minLevel: 45, mapID: 1104),
                Of("Muddy Boots", first: 0, count: 3, minLevel: 14, mapID: 1103),
                hunters,
                Of("Hungry Badgers", first: 4, count: 4, minLevel: 5, mapID: 1301),
                Of("Quiet Owls", first: 10, count: 1, minLevel: 1),
            },
        };
    }

    /// <summary>
    /// Needs a count of at least 1, since the first member becomes master. The id is first + 1, so
    /// that it starts at 1.
    /// </summary>
    static TParty Of(string name, int first, int count, int minLevel, long mapID = -1)
    {
        var party = new TParty { id = first + 1, name = name, min_level = minLevel, objective_map_id = mapID };
        party.max_player_count = Constants.MAX_PARTY_PLAYER_COUNT;
        foreach (var member in SamplePeople.Some(count, first))
        {
            // The remainder keeps the index inside the table, so a job number equal to its length
            // takes the first outfit.
            var outfit = Outfit.OfJobs[member.@public!.job % Outfit.OfJobs.Length];
            member.@public.avatarUnitID = outfit.Body;
            member.clothes = outfit.Clothes();
            party.players.Add(Placed(member, 1102));
        }
        party.master_player_id = party.players[0].id;
        return party;
    }

    /// <summary>
    /// Changes the given member and returns the same object. The map goes into both the location
    /// and the party data.
    /// </summary>
    static TPlayer Placed(TPlayer member, long mapID)
    {
        member.location = new() { map_id = mapID };
        member.party = new()
        {
            isOnline = true,
            map_id = mapID,
            server_channel_id = 1,
            room_channel_id = 1,
            unit = new() { hp = 70, maxHP = 100, mp = 45, maxMP = 100 },
        };
        return member;
    }
}

/// <summary>A screen of a player who leads a party.</summary>
abstract class PartySample<TScreen> : Sample<TScreen> where TScreen : Component
{
    /// <summary>
    /// Read anew at each use, so it follows a later Join.
    /// </summary>
    protected static TParty Party => MyPlayer.Get()!.gs_tparty!;

    public override void Prepare() => SampleParties.Join();
}

sealed class PartySettingsFormSample : PartySample<PartySettingsForm>
{
    protected override void Fill(PartySettingsForm form)
    {
        form.ShowName(Party.name);
        form.ShowLevel(Party.min_level);
        // The map id -1 stands for no map, which leaves the levels 11 to 20 as the objective.
        form.ShowObjective(-1, 11, 20);
        form.ShowSecret(Party.secret);
    }
}

sealed class Popup_CreatePartySample : PartySample<Popup_CreateParty>;

sealed class Popup_PartyObjectiveSample : PartySample<Popup_PartyObjective>;

sealed class Popup_PartyObjectiveMapSample : PartySample<Popup_PartyObjective>
{
    protected override void Fill(Popup_PartyObjective screen)
    {
        screen.Object.Get<UITabManager>("tab_objective")!.SetCurrentIndex((int)Popup_PartyObjective.Tab.BRACKMOOR);
        foreach (int row in (int[])[1, 2])
        {
            // Stepping before each lookup means the row is taken from the table as it stands after
            // the tab change or the last press.
            Stage.Current.Step(2);
            screen.Object.Get<UITableView>("vBoxMap")!.GetObject(row)!.Get<Button>()!.Press();
        }
    }
}

sealed class Popup_PartyInfoSample : PartySample<Popup_PartyInfo>
{
    protected override void Fill(Popup_PartyInfo screen) => screen.Initialize(Party);
}

sealed class Popup_PartyInfoKickSample : PartySample<Popup_PartyInfo>
{
    protected override void Fill(Popup_PartyInfo screen)
    {
        screen.Initialize(Party);
        screen.OnShowKick();
        // Picks index 1, since index 0 is the player himself.
        screen.OnChangedSelectedPlayer(Party.players[1]);
    }
}

sealed class Popup_PartyInfoMemberSample : PartySample<Popup_PartyInfo>
{
    /// <summary>
    /// Joins again as a plain member, which replaces the party that Prepare made.
    /// </summary>
    protected override void Fill(Popup_PartyInfo screen) => screen.Initialize(SampleParties.Join(isMaster: false));
}

sealed class MemberChoiceSample : Sample<MemberChoice>
{
    protected override void Fill(MemberChoice choice) => choice.AskWhoIsToLead();
}

sealed class Popup_PartyInfo_PlayerCellSample : PartySample<Popup_PartyInfo_PlayerCell>
{
    protected override void Fill(Popup_PartyInfo_PlayerCell cell) => cell.Show(Party.players[0], Party);
}

sealed class Popup_PartyBonusSample : Sample<Popup_PartyBonus>
{
    protected override void Fill(Popup_PartyBonus screen) => screen.Initialize(3);
}

sealed class Popup_KickPartySample : Sample<Popup_KickParty>
{
    protected override void Fill(Popup_KickParty screen) => screen.Initialize("Party_KickQuestion_F".L("Yara", "Corwin"), 2);
}

sealed class Popup_PartyInvitedSample : PartySample<Popup_PartyInvited>
{
    protected override void Fill(Popup_PartyInvited screen) =>
        screen.Initialize(1, "Party_Invitation_F".L("Yara", Party.name), 10);
}

sealed class Popup_PartyInviteSample : SceneSample<Popup_PartyInvite>
{
    protected override void Fill(Popup_PartyInvite screen)
    {
        var found = new SearchPlayersForParty.Result();
        found.players.AddRange(SamplePeople.Some(8).Select(player => new TPlayerStub
        {
            id = player.id,
            name = player.@public!.name,
            level = player.@public.level,
            job = player.@public.job,
            attackPower = player.@public.totalAttackPower,
        }));
        // Registered before Initialize, so that a search begun there already has its answer.
        Answer((SearchPlayersForParty _) => found);
        screen.Initialize();
    }
}

class Popup_JoinPartySample : Sample<Popup_JoinParty>
{
    /// <summary>
    /// Logs in without joining a party, and sets the finder's answer before the screen is filled.
    /// </summary>
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        Answer((PartySearch _) => SampleParties.Listed());
    }
}

sealed class Popup_JoinPartyEmptySample : Popup_JoinPartySample
{
    /// <summary>
    /// Keeps the inherited answer and only moves to the raid tab.
    /// </summary>
    protected override void Fill(Popup_JoinParty screen) =>
        screen.tabManager_Main.SetCurrentIndex((int)Popup_JoinParty.MainTab.RAID);
}

sealed class Popup_JoinPartyConfirmSample : PartySample<Popup_JoinPartyConfirm>
{
    protected override void Fill(Popup_JoinPartyConfirm screen) => screen.Initialize(Party, null);
}

sealed class PartyRowSample : PartySample<PartyRow>
{
    protected override void Fill(PartyRow row) => row.Show(Party);
}

sealed class PartyMemberIconsSample : PartySample<PartyMemberIcons>
{
    protected override void Fill(PartyMemberIcons icons) => icons.Show(Party);
}

sealed class Panel_PartySample : SceneSample<Panel_Party>, IHudSample
{
    protected override void Fill(Panel_Party panel)
    {
        // SceneSample brings no party, so it is joined here, and the panel refreshed afterwards to
        // show it.
        SampleParties.Join(isMaster: false);
        panel.Refresh();
    }
}

sealed class Panel_PartyAloneSample : SceneSample<Panel_Party>
{
    protected override void Fill(Panel_Party panel) => panel.toggle_quickJoin.On = true;
}

sealed class Panel_PartyPlayerSample : PartySample<Panel_PartyPlayer>
{
    protected override void Fill(Panel_PartyPlayer frame)
    {
        frame.HandleTPlayer(Party.players[1]);
        Stage.Current.Step();
        frame.ShowKickButton();
    }
}

sealed class Panel_Party_CellSample : PartySample<Panel_Party_Cell>
{
    protected override void Fill(Panel_Party_Cell cell)
    {
        cell.tmember = Party.players[1];
        cell.txtName.Text = cell.tmember.@public!.name;
        // The same shares that Placed gives a member: 70 of 100 and 45 of 100.
        cell.imgHP.Value = 0.7f;
        cell.imgMP.Value = 0.45f;
    }
}

/// <summary>There is no pointer, so the menu hangs from near the middle.</summary>
abstract class PartyMenuSample<TMenu> : PartySample<TMenu> where TMenu : PointerMenu
{
    /// <summary>
    /// One Fill serves three menus. The cast yields null for all but the member menu, which alone
    /// needs a member.
    /// </summary>
    protected override void Fill(TMenu menu)
    {
        (menu as Popup_PartyMenu)?.Initialize(Party.players[1]);
        Stage.Current.Step();
        // Comes last, because the menus otherwise lay themselves out at the pointer when
        // initialized or first activated.
        menu.Relayout(null, new Vector2(-100, 160));
    }
}

sealed class Popup_PartyMenuSample : PartyMenuSample<Popup_PartyMenu>;

sealed class Popup_PartyMenuMainSample : PartyMenuSample<Popup_PartyMenuMain>;

sealed class Popup_SocialMenuSample : PartyMenuSample<Popup_SocialMenu>;

sealed class Popup_AdvertisePartySample : PartySample<Popup_AdvertiseParty>
{
    /// <summary>
    /// Without a callback, pressing the price button buys nothing.
    /// </summary>
    protected override void Fill(Popup_AdvertiseParty screen) => screen.Initialize(Party, null);
}
