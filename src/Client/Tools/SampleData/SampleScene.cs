namespace Orvane;

/// <summary>The game scene without a server: the sample player stands in a map or the first town, under the whole HUD.</summary>
public static class SampleScene
{
    const long UnitID = 1;
    const float Noon = 12 * 3600, SecondsToJoin = 1.5f;

    public static Scene_Game Enter(long mapID = 0)
    {
        var player = MyPlayer.Get() ?? SamplePlayer.LogIn();
        var map = ResourceMap.Get(mapID) ?? ResourceManager.Get().allMaps.First(static one => one.ContainsTag(ResourceTag.TOWN));
        // A sample may go on to a second map.
        MyPlayerUnit.Get()?.Object.DestroyNow();
        Scene_Game.Get()?.Object.DestroyNow();
        var scene = Template.Of<Scene_Game>().Create<Scene_Game>();

        // Its own frame would miss the connection and leave for the login.
        scene.Enabled = false;
        Shell.Room = new Room(new JoinRoom { room = new TRoom { mapID = map.id, state = RoomState.PLAYING } });
        scene.terrain.Load(map);
        var home = scene.terrain.GetObjectPosition(PlaceNames.Home) ?? default;
        scene.JoinField(new TField { map_data_id = (int)map.id }, UnitOf(player, home), [], []);
        Stage.Current.Play(SecondsToJoin);
        Shell.HideAllPopups(forced: true);
        DayNightCycle.Get()?.SetSeconds(Noon);
        return scene;
    }

    static TUnit UnitOf(MyPlayer player, Vector2 position)
    {
        var unit = UnitLineup.RecordOf(Outfit.OfJobs[1]);
        unit.id = UnitID;
        unit.playerID = player.gs_id;
        unit.name = player.gs_name;
        unit.posX = position.X;
        unit.posY = position.Y;
        unit.dirY = -1;
        unit.hp = 1152;
        unit.maxHP = 1600;
        unit.mp = 210;
        unit.maxMP = 380;
        return unit;
    }
}
