/*
 * Matches the players of the room with their units in the scene, filters them by the job of the
 * chosen tab and sorts them by distance. Refresh rebuilds the list from the current room, on a
 * change of tab or when a cell asks for it.
 */
namespace Orvane;

/// <summary>The players on this map, nearest first.</summary>
public sealed class Popup_NearPlayers : UIPopup
{
    /// <summary>
    /// Example: 80 units are 2.5 metres, cut to 2, and CheckDistance adds 1 to make 3.
    /// </summary>
    const float UnitsPerMetre = 32;

    readonly UITabManager tab = null!;
    readonly UITableView table = null!;
    bool _exceptMe;

    /// <summary>In metres begun: somebody on the same spot is one away.</summary>
    public static int CheckDistance(MovableUnit unit) =>
        (int)(Vector2.Distance(MyPlayerUnit.Get()!.gs_position, unit.gs_position) / UnitsPerMetre) + 1;

    public Popup_NearPlayers SetExceptMe(bool exceptMe)
    {
        _exceptMe = exceptMe;
        return this;
    }

    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } me)
        {
            Hide();
            return;
        }

        // Distances are measured from one's own unit, so without it the list is empty.
        var present = MyPlayerUnit.Get().Exists() ? Room.Get()?.troom.players : null;
        // A player without a unit is dropped before CheckDistance, which needs a position. Equal
        // distances keep the order of the room.
        var sortedPlayers =
            from player in present ?? []
            where !(_exceptMe && player.id == me.gs_id)
            where player.@public != null && Job.IsMatchingJob(player.@public.job, Job.GetValidatedJob(tab.CurrentIndex))
            let unit = Scene_Game.Get()?.GetUnitByPlayerID(player.id)
            where unit != null
            let distance = CheckDistance(unit)
            orderby distance
            select (distance, player);
        table.Show(sortedPlayers, (pair, cell) => cell.Get<Popup_NearPlayers_Cell>()!.Initialize(this, pair));
    }

    void OnTabChanged() => Refresh();
}
