namespace Orvane.Practice;

/// <summary>The hunt of a character whose player is away. The next login works it out from the time and the map.</summary>
static class OfflineBattle
{
    const int SecondsPerKill = 60;

    /// <summary>Long enough after the login for the report to find the game scene.</summary>
    const double SecondsUntilReport = 0.5;

    [Handles]
    static void Reserve(Player player, ReserveNextOfflineBattle _)
    {
        if (!player.HasService(GameData.PREMIUM.OFFLINE_BATTLE_SERVICE_ID) || player.Field.Mode is DungeonRun or CutScene)
            return;
        var hunt = player.State<Hunt>();
        hunt.MapID = player.Field.Land.ID;
        hunt.StartedAt = player.Server.Now;
        hunt.EndsAt = (player.Field.Mode as PremiumArea)?.UntilAt;
    }

    [OnLogin]
    static void EndHunt(Player player)
    {
        if (player.State<Hunt>().StartedAt != null)
            player.After(SecondsUntilReport, () => Pay(player));
    }

    static void Pay(Player player)
    {
        var hunt = player.State<Hunt>();
        double longest = GameData.PREMIUM.OFFLINE_BATTLE_MAX_HOUR * TimeSpan.SecondsPerHour;
        double away = Math.Min(player.Server.Now, hunt.EndsAt ?? double.PositiveInfinity) - hunt.StartedAt!.Value;
        var result = new ShowResultOfflineBattle { duration = (int)Math.Clamp(away, 0, longest) };
        hunt.StartedAt = null;

        // It hunts the weakest kind there, as a careful player would.
        var prey = ResourceMap.Get(hunt.MapID)?.spawnMobList.Select(ResourceUnit.Get).MinBy(kind => kind?.level);
        if (prey != null)
        {
            result.killCount = result.duration / SecondsPerKill;
            result.gotExp = result.killCount * prey.exp;
            result.gotCoin = (int)(result.killCount * prey.dropItems.Where(drop => drop.itemID == ItemIDs.GOLD)
                .Sum(drop => (drop.minCount + drop.maxCount) / 2f * drop.chance / 100));
        }
        result.status = new Exchange(player).Give(ItemIDs.EXP, result.gotExp).Give(ItemIDs.GOLD, result.gotCoin).Commit();
        player.Send(result);
    }

    sealed class Hunt() : CharacterState("offlineBattle")
    {
        public int MapID { get; set; }

        /// <summary>Null while none is reserved.</summary>
        public double? StartedAt { get; set; }

        /// <summary>When the ground closes that it hunts in.</summary>
        public double? EndsAt { get; set; }
    }
}
