/*
 * Sells a chat line that advertises the buyer's party. Buy settles whether the player may
 * advertise now, takes the gold and then hands over to Announce, which words the line once for
 * each language in use. The time of the last paid line is kept per character and starts the wait
 * for the next.
 */
namespace Orvane.Practice;

/// <summary>A paid line in everybody's chat, with a button that asks to join.</summary>
static class PartyAdvertising
{
    const double CoolDownSeconds = 60;
    const uint ColorBits = 0xFFFFFF;

    public static int Price => GameData.Get().GetScalar("Party_Advertise_Coin", 500);

    [Handles]
    static BuyCashItem.Result Buy(Player player, BuyAdvertiseParty request)
    {
        if (PartyHandlers.CheckMaster(player) is not StatusCode.SUCCESS and var refusal)
            return new() { status = refusal };
        if (player.Party!.IsFull)
            return new() { status = StatusCode.PARTY_FULL };
        if (ChatBan.Silences(player))
            return new() { status = StatusCode.FAILED };

        var last = player.State<LastAdvertisement>();
        // With the last line at 1000 and the clock at 1012.5, 47.5 seconds remain and go out as
        // 48000 milliseconds; rounding up avoids naming too short a wait.
        if (last.At + CoolDownSeconds - player.Server.Now is > 0 and var wait)
            return new() { status = StatusCode.PARTY_ADVERTISE_COOLTIME, param1 = (long)(Math.Ceiling(wait) * 1000) };

        int status = new Exchange(player).Pay(ItemIDs.GOLD, Price).Commit();
        // A failed payment leaves the stored time alone, so it costs no wait.
        if (status == StatusCode.SUCCESS)
        {
            last.At = player.Server.Now;
            Announce(player, player.Party!, request.color);
        }
        return new() { status = status };
    }

    static void Announce(Player master, Party party, uint color)
    {
        var map = ResourceMap.Get(party.Settings.objective_map_id);
        string key = map?.ContainsTag(ResourceTag.PARTY_RAID) == true
            ? "Popup_Party_Advertise_Raid_F"
            : "Popup_Party_Advertise_Dungeon_F";
        foreach (var readers in master.Server.World.Players.GroupBy(reader => reader.Language))
        {
            string text = map == null ? party.Name : readers.First().Translate(key, party.Name, map.NameIn(readers.Key));
            var line = ChatChannelHandlers.LineOf(master, ChatMessageType.PARTY_ADVERTISE, text);
            // Bits above the low 24 are dropped: 0xFF123456 becomes 0x123456, and the cast cannot
            // give a negative number.
            line.color = (int)(color & ColorBits);
            ChatChannelHandlers.Deliver(master, line, readers, reader => reader.Chat);
        }
    }

    sealed class LastAdvertisement() : CharacterState("party-advertisement")
    {
        /// <summary>Unix seconds.</summary>
        public double At { get; set; }
    }
}
