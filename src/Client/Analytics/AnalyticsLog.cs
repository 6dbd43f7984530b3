/*
 * Collects game state into an Info_User or a Char_GameOptionChange record and passes it to the
 * platform manager. Both public methods give Send a delegate, so reading the state, filling the
 * record and sending it run inside one try block, and an exception there is logged instead of
 * reaching the caller. Character, room, clan and position data are read only when present;
 * otherwise their fields stay unset. No state is kept between calls.
 */
using Orvane.vka;
using static Orvane.Formats.ValueGrammar;

namespace Orvane;

/// <summary>Builds and sends the two records that the client reports. One that fails is dropped.</summary>
public static class AnalyticsLog
{
    const int HighestLevel = Constants.MAX_LEVEL;

    /// <summary>
    /// Read afresh on each use. If Print gives 3 and 12, the result is 3-12.
    /// </summary>
    static string ChannelID => $"{Print(LoginState.ServerChannelID)}-{Print(LoginState.RoomChannelID)}";

    /// <summary>A snapshot of the playing character.</summary>
    public static void SendUserInfo(MyPlayer player) => Send(() => UserInfo(player));

    /// <summary>Options before and after a change, each as its name and the text of its value.</summary>
    public static void SendOptionChange(
        string optionType, IEnumerable<KeyValuePair<string, string>> before, IEnumerable<KeyValuePair<string, string>> after) =>
        Send(() =>
        {
            var log = OptionChangeHead();
            log._gameoptiontype = optionType;
            // The two lists are not matched by name, so an option found in only one of them is
            // still sent.
            foreach (var (type, value) in before)
                log.insert_gameoptionbef(new(type, value));
            foreach (var (type, value) in after)
                log.insert_gameoptionaft(new(type, value));
            return log;
        });

    /// <summary>
    /// Takes a delegate instead of a finished record so that failures while building are caught
    /// too.
    /// </summary>
    static void Send<T>(Func<T> build) where T : VkLogBase
    {
        try
        {
            PlatformManager.Get().SendVKLog(build());
        }
        catch (Exception error)
        {
            // Only the types: a message could quote the record, which holds names and the device's id.
            Log.Once(LogLevel.Warning, $"An analytics record {typeof(T).Name} was dropped: {error.GetType().Name}");
        }
    }

    static Info_User UserInfo(MyPlayer player)
    {
        var log = new Info_User { _channelid = ChannelID, _automodetype = Print(Scene_Game.AutoEnabled) };
        if (player.gs_tplayer is { @public: { } character } record)
        {
            /// <summary>
            /// A null private part throws here, which makes Send drop the whole record.
            /// </summary>
            log._charexp = record.@private!.exp;
            log._charid = Print(record.id);
            /// <summary>
            /// Keeps the level within 1 to HighestLevel, so a level of 0 is reported as 1.
            /// </summary>
            log._charlevel = Math.Clamp(character.level, 1, HighestLevel);
            if (character.total_zodiac_level > 0)
                log._charlevel2 = character.total_zodiac_level;
            log._class = GameData.JOB.GetJobName(character.job);
            log._combatpower = character.totalAttackPower;
            log._tribe = HometownOf(character);
            log._tribe2 = ZodiacOf(character);
            if (character.clanID > 0)
                log._guildid = Print(character.clanID);
        }
        if (Room.Get() is { } room)
            log._fieldid = Print(room.troom.mapID);

        // Add returns true for the first item of a type and false for later ones, which lets
        // GetVKLogSlot tell two equipped items of one type apart.
        HashSet<ResourceItemType> seen = [];
        foreach (var item in player.GetEquippedItems())
        {
            var type = item.GetData()!.type;
            log.insert_itemequip(new(Print(item.data_id), Print(item.id), 1, MyPlayer.GetVKLogSlot(type, seen.Add(type)),
                Print(ItemRule.GetGrade(item)), item.level, item.durability));
        }
        return log;
    }

    static Char_GameOptionChange OptionChangeHead()
    {
        var log = new Char_GameOptionChange { _actionid = vka.Utility.GetActionId(), _channelid = ChannelID };
        if (MyPlayer.Get() is { gs_tplayer: { @public: { } character } record } player)
        {
            log._charid = Print(record.id);
            log._charlevel = Math.Clamp(character.level, 1, HighestLevel);
            if (character.total_zodiac_level > 0)
                log._charlevel2 = character.total_zodiac_level;
            log._charname = character.name;
            log._class = GameData.JOB.GetJobName(character.job);
            log._tribe = HometownOf(character);
            log._tribe2 = ZodiacOf(character);
            // Only X and Y come from the unit; z is sent as 0.
            if (MyPlayerUnit.Get() is { } unit)
                log._posxyz = new(unit.gs_position.X, unit.gs_position.Y, 0);
            // Unlike UserInfo, which tests clanID, this reads the clan object, which also supplies
            // the level.
            if (player.gs_tClan is { } clan)
            {
                log._guildid = Print(clan.id);
                log._guildlevel = Print(clan.level);
            }
        }
        if (Room.Get() is { } room)
        {
            log._fieldid = Print(room.troom.mapID);
            log._fielduid = Print(room.id);
        }
        return log;
    }

    /// <summary>
    /// A hometownID of 3 gives the text Hometown_3, on which L() is called.
    /// </summary>
    static string HometownOf(TPlayerPublic character) => $"Hometown_{character.hometownID}".L();

    static string ZodiacOf(TPlayerPublic character) => $"Zodiac_{character.zodiacSignID}".L();
}
