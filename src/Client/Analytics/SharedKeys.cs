namespace Orvane.vka;

// Keys that many record kinds share. A kind has a group's properties by naming its interface.

/// <summary>The id of the action that the record reports.</summary>
public interface IActionKey : IKeyed;

/// <summary>Who acts.</summary>
public interface ICharacterKeys : IKeyed;

/// <summary>The character's gender and home town.</summary>
public interface IOriginKeys : IKeyed;

/// <summary>The total zodiac level.</summary>
public interface IZodiacKey : IKeyed;

/// <summary>The character's clan.</summary>
public interface IGuildKeys : IKeyed;

/// <summary>Where it happens.</summary>
public interface IPlaceKeys : IKeyed;

/// <summary>The item that it is about.</summary>
public interface IItemKeys : IKeyed;

/// <summary>The device and its connection.</summary>
public interface IDeviceKeys : IKeyed;

/// <summary>The match, and where the character stands in it.</summary>
public interface IMatchKeys : IKeyed;

public static class SharedKeys
{
    extension(IActionKey log)
    {
        public string _actionid { set => log.Set(value); }
    }

    extension(ICharacterKeys log)
    {
        public string _charid { set => log.Set(value); }
        public long _charlevel { set => log.Set(value); }
        public string _charname { set => log.Set(value); }
        public string _class { set => log.Set(value); }
        public string _tribe2 { set => log.Set(value); }
    }

    extension(IOriginKeys log)
    {
        public string _gender { set => log.Set(value); }
        public string _tribe { set => log.Set(value); }
    }

    extension(IZodiacKey log)
    {
        public long _charlevel2 { set => log.Set(value); }
    }

    extension(IGuildKeys log)
    {
        public string _guildid { set => log.Set(value); }
        public string _guildlevel { set => log.Set(value); }
    }

    extension(IPlaceKeys log)
    {
        public string _channelid { set => log.Set(value); }
        public string _fieldid { set => log.Set(value); }
        public string _fielduid { set => log.Set(value); }
        public Posxyz _posxyz { set => log.Set(value); }
    }

    extension(IItemKeys log)
    {
        public string _itemid { set => log.Set(value); }
        public string _itemuid { set => log.Set(value); }
        public string _itemtype { set => log.Set(value); }
        public string _itemgrade { set => log.Set(value); }
    }

    extension(IDeviceKeys log)
    {
        public string _accessip { set => log.Set(value); }
        public string _language { set => log.Set(value); }
        public string _marketid { set => log.Set(value); }
        public string _ostype { set => log.Set(value); }
        public string _osversion { set => log.Set(value); }
    }

    extension(IMatchKeys log)
    {
        public string _channelid { set => log.Set(value); }
        public string _fieldid { set => log.Set(value); }
        public Posxyz _posxyz { set => log.Set(value); }
        public double _combatpower { set => log.Set(value); }
        public long _exp { set => log.Set(value); }
        public string _matchid { set => log.Set(value); }
        public string _matchtype { set => log.Set(value); }
        public string _teamid { set => log.Set(value); }
        public string _rankinggrade { set => log.Set(value); }
        public string _seasontype { set => log.Set(value); }
        public string _seasoncategory { set => log.Set(value); }
    }
}
