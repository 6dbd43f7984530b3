namespace Orvane.Practice;

/// <summary>Where a character stood before it entered an instance. It returns there, also at a login after a crash.</summary>
sealed class WayBack() : CharacterState("way-back")
{
    /// <summary>0 while the character is in the open world.</summary>
    public int MapID { get; set; }

    public int Channel { get; set; }

    public Vector2 Position { get; set; }

    /// <summary>From the instance it goes to its home town instead.</summary>
    public void LeadHome(Character character)
    {
        MapID = character.Server.Data.Start.Homes[character.Public.hometownID];
        Position = character.Server.Data.LandOf(MapID)!.Home;
    }

    public void Remember(Player player)
    {
        MapID = player.Field.Land.ID;
        Channel = player.Field.Channel;
        Position = player.Position;
    }
}
