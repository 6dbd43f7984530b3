namespace Orvane.Tests;

/// <summary>A journey on which Ann fights, on the meadow unless it says otherwise.</summary>
public abstract class FightJourney(bool hasMonsters = false, bool isSaved = false, bool hasBots = false)
    : WalkJourney(hasMonsters, isSaved, hasBots)
{
    protected const int Bristler = 301, Duskcap = 304, Warden = 305;

    /// <summary>The ids of the skills that the server has been sent, in order.</summary>
    protected List<int> Used => [.. Received.OfType<UseSkill>().Select(use => use.skill_id)];

    /// <summary>With every skill that the job has at that level.</summary>
    protected void EnterAs(int job, int level = 20, int mapID = Meadow)
    {
        Server.Switches.StartingJob = job;
        Server.Switches.StartingLevel = level;
        EnterWorld(mapID: mapID);
        Command("//skills");
        Command("//heal");
        Pass(0.5);
        Received.Clear();
    }

    /// <summary>Puts a monster down where Ann's next step would lead.</summary>
    protected MovableUnit Spawn(int kind = Duskcap)
    {
        var known = Scene.unitList.ConvertAll(unit => unit.gs_id);
        Command($"//spawn {kind}");
        WaitUntil(() => Scene.unitList.Count > known.Count);
        return Scene.unitList.Single(unit => !known.Contains(unit.gs_id));
    }

    protected void FillQuickSlots(params IEnumerable<int> skillIDs)
    {
        foreach (var (index, id) in skillIDs.Index())
            WorldClient.Get().SendPacket(new SetQuickSlot { index = index, quickSlot = new() { skill_data_id = id } });
        Frames(2);
    }
}
