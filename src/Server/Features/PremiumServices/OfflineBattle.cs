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
        if (!player.HasService(GameData.PREMIUM.OFFLINE_BATTLE_SERVICE_ID)
            || player.Field.Mode is DungeonRun or QuestField or CutScene)
        {
            return;
        }

        // Whoever has lost the connection on the way out goes on with the same hunt.
        if (player.Transient<Homecoming>().Report is { IsPending: true } report)
        {
            report.Cancel();
            return;
        }
        var hunt = player.State<Hunt>();
        hunt.MapID = player.Field.Land.ID;
        hunt.StartedAt = player.Server.Now;
        hunt.EndsAt = (player.Field.Mode as PremiumArea)?.UntilAt;
    }

    [OnLogin]
    static void EndHunt(Player player)
    {
        if (player.State<Hunt>().StartedAt != null)
            player.Transient<Homecoming>().Report = player.After(SecondsUntilReport, () => Pay(player));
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
            result.gotCoin = prey.dropItems.Where(static drop => drop.itemID == ItemIDs.GOLD).Sum(drop => Found(drop));
            var find = prey.dropItems.Where(static drop => drop.itemID != ItemIDs.GOLD).MaxBy(drop => Found(drop));
            if (find != null && Found(find) is > 0 and var count)
                result.gotItem.Add(ItemMaker.Make(player.Server, find.itemID, count));
        }
        var spoils = new Exchange(player).Give(ItemIDs.EXP, result.gotExp).Give(ItemIDs.GOLD, result.gotCoin).MailOverflow();
        result.gotItem.ForEach(item => spoils.Give(item));
        result.status = spoils.Commit();
        player.Send(result);

        int Found(ResourceUnit.UnitDropItem drop) => (int)(result.killCount * (drop.minCount + drop.maxCount) / 2f * drop.chance / 100);
    }

    sealed class Homecoming
    {
        public ServerTimer? Report { get; set; }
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
