/*
 * Keeps the raid's gates shut until OpenGate is called for their place. CloseGates must run first,
 * since it fills the list of gates, and the ids sent to clients are positions in that list.
 * Describe and OnLoaded show a newcomer the present state, while OpenGate broadcasts the change to
 * the field.
 */
using System.Drawing;

namespace Orvane.Practice;

// A gate is an object "GATE_PLACE" of the map. Until the wave of that place is due, its cells are closed to everybody.
sealed partial class Raid
{
    const string GatePrefix = "GATE_", GateTemplate = "RaidGate", OpenKey = "Open", OpenSound = "fx_gate_open";

    List<string> gates = [];
    readonly HashSet<string> openGates = [];

    public override void Describe(TField field)
    {
        foreach (string gate in gates)
        {
            field.objects.Add(Field.Land.Describe(gate, WallOf(gate)));
            field.map_object_collide_to.Add(new() { name = WallOf(gate), collideTo = SidesStoppedBy(gate) });
        }
    }

    public override void OnLoaded(Player player)
    {
        base.OnLoaded(player);
        var update = new InstantDungeonInfoUpdate();
        foreach (var (index, gate) in gates.Index())
        {
            // The vertical axis is flipped and the height taken off: on a map 2000 high, y 300 and
            // height 200 give 1500.
            var place = Field.Land.Describe(gate, gate);
            update.objects.Add(new()
            {
                id = index + 1,
                templatePath = GateTemplate,
                pos_x = place.x + place.width / 2f,
                pos_y = Field.Land.Height * Land.Tile - place.y - place.height,
                animations = { new TSpawnMapObjectAnimation { type = 2, key = OpenKey, value = $"{openGates.Contains(gate)}" } },
            });
        }
        player.Send(update);
    }

    static string WallOf(string gate) => PlaceNames.WallPrefix + gate;

    int SidesStoppedBy(string gate) => openGates.Contains(gate) ? CollisionBits.NONE : CollisionBits.PLAYER;

    void CloseGates()
    {
        // Ordinal order gives each gate a fixed index, on which its id rests.
        gates = [.. Field.Land.ObjectNames.Where(name => name.StartsWith(GatePrefix, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal)];
        Field.Land.Block(gates.SelectMany(Field.Land.CellsOf));
    }

    void OpenGate(string place)
    {
        string gate = GatePrefix + place;
        // Add also records the opening, which the lines below rely on; a second call for the same
        // place does nothing.
        if (!gates.Contains(gate) || !openGates.Add(gate))
            return;

        // Passes the gates still shut, not the one that opens.
        Field.Land.Block(gates.Except(openGates).SelectMany(Field.Land.CellsOf));
        Field.Broadcast(new MapObjectCollisionUpdated { name = WallOf(gate), collideTo = SidesStoppedBy(gate) });
        Field.Broadcast(new SetSpawnedObjectAnimationKey { id = gates.IndexOf(gate) + 1, key = OpenKey, value = true });
        Field.PlaySound(OpenSound);
    }
}
