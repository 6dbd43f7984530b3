namespace Orvane;

/// <summary>The people of the player's region, and the ways to the maps on which they stand.</summary>
public sealed class Popup_NpcInfoList : UIPopup
{
    readonly UITableView npcInfoTable = null!;

    public override void Refresh()
    {
        var region = ResourceMap.Get(MapTrips.Here?.castleID ?? 0);
        npcInfoTable.Show(region?.npcList ?? [], (npc, cell) => Fill(cell.Get<Panel_CastleMap_DetailCell>()!, npc));
    }

    static void Fill(Panel_CastleMap_DetailCell row, NpcInfo npc)
    {
        var person = ResourceUnit.Get(npc.unitID);
        row.SetInfo(person?.name ?? "", person?.desc, npc.icon?.Get());
        row.SetRewardButton(null);
        row.SetWarpButton(() => MapTrips.Teleport(npc.mapID));
        row.SetTravelButton(() => Walk(npc));
    }

    /// <summary>To the person's map, or to the person for a player who is on it already.</summary>
    static void Walk(NpcInfo npc)
    {
        MapTrips.CloseScreens();
        if (npc.mapID == MapTrips.Here?.id)
            MapTrips.WalkToPerson(npc.mapID, npc.unitID);
        else
            MapTrips.Walk(npc.mapID);
    }
}
