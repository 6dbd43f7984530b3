/*
 * Keeps the list of duels on the map in step with the server. AddFieldArena makes the two units
 * each other's targets and marks the place of the player's own duel; End undoes both. The list is
 * the only record of the marks taken from the pool, so a duel has to pass through End before it
 * leaves the list. SetFieldArenas replaces the whole list, while the start and stop packets change
 * one entry.
 */
namespace Orvane;

// Duels on this map. Two units that fight one are each other's enemies, and a mark shows where it takes place.
public sealed partial class Scene_Game
{
    readonly List<FieldArenaInfo> _fieldArenas = [];

    public void AddFieldArena(TFieldArena fieldArena)
    {
        var info = new FieldArenaInfo(fieldArena);
        // A unit that is not found is skipped, but the duel is still listed, so that it can be
        // ended later.
        GetUnitByID(fieldArena.unit_id_1)?.SetFieldPVPTarget(fieldArena.unit_id_2);
        GetUnitByID(fieldArena.unit_id_2)?.SetFieldPVPTarget(fieldArena.unit_id_1);
        // The player's own unit has to be known by now, since IsOwn is false without it and no
        // mark is placed.
        if (IsOwn(fieldArena) && GlobalData.Get().fxDualLine is { } line)
        {
            info.Mark = TemplatePool.Shared.Take(line, terrain.Object);
            info.Mark.Position = new Vector2(fieldArena.pos_x, fieldArena.pos_y).WithZ();
        }
        _fieldArenas.Add(info);
    }

    /// <summary>The order of the two units counts.</summary>
    public void RemoveFieldArena(TFieldArena fieldArena)
    {
        // A duel listed as units 7 and 9 is not found by 9 and 7. An unknown duel changes nothing
        // and brings no chat message.
        var info = _fieldArenas.Find(known => known.Record.unit_id_1 == fieldArena.unit_id_1
            && known.Record.unit_id_2 == fieldArena.unit_id_2);
        if (info == null)
            return;
        End(info);
        _fieldArenas.Remove(info);
        if (IsOwn(fieldArena))
            ChatClient.Get().showChatRoomInviteMessage();
    }

    public void ClearFieldArena()
    {
        // End leaves the list alone, so it can run while the list is being walked; the list is
        // emptied afterwards.
        _fieldArenas.ForEach(End);
        _fieldArenas.Clear();
    }

    static bool IsOwn(TFieldArena fieldArena) =>
        MyUnit?.gs_tunit?.id is { } id && (fieldArena.unit_id_1 == id || fieldArena.unit_id_2 == id);

    void SetFieldArenas(List<TFieldArena> duels)
    {
        // Clearing first returns the old marks and keeps duels from being listed twice.
        ClearFieldArena();
        duels.ForEach(AddFieldArena);
    }

    void End(FieldArenaInfo info)
    {
        GetUnitByID(info.Record.unit_id_1)?.ClearFieldPVPTarget();
        GetUnitByID(info.Record.unit_id_2)?.ClearFieldPVPTarget();
        // Duels of others have no mark, so there is nothing to return for them.
        if (info.Mark.Exists())
            TemplatePool.Shared.Return(info.Mark);
    }

    [OnPacket]
    void StartDuel(StartFieldArena start)
    {
        if (start.fieldArena is not { } fieldArena)
            return;
        AddFieldArena(fieldArena);
        if (IsOwn(fieldArena))
            Panel_SideMenu.SetActive<Panel_RequestInfiniteArena>(false);
    }

    [OnPacket]
    void StopDuel(StopFieldArena stop)
    {
        if (stop.fieldArena is { } fieldArena)
            RemoveFieldArena(fieldArena);
    }

    [OnPacket]
    static void ShowDuelWarning(ShowFieldArenaWarning warning) =>
        Panel_SideMenu.GetStagePanel<Panel_FieldArenaWarning>()?.Initialize(warning.count);

    sealed class FieldArenaInfo(TFieldArena fieldArena)
    {
        public TFieldArena Record => fieldArena;

        /// <summary>Only the player's own duel has one.</summary>
        public SceneObject? Mark { get; set; }
    }
}
