namespace Orvane.Practice;

/// <summary>Casting, hitting and picking up.</summary>
static class CombatHandlers
{
    /// <summary>Its answer is no reply: the same record goes to all, and the caster of a plain attack gets none.</summary>
    [Handles]
    static void Use(Player player, UseSkill request) => player.Spells.Use(request);

    [Handles]
    static void Charge(Player player, RequestCastSkill request)
    {
        if (request.enable)
            player.Spells.Charge(request.skill_id);
        else
            player.Spells.Interrupt();
    }

    [Handles]
    static void Hit(Player player, UnitAttacked report) => player.Spells.ReportHit(report);

    [Handles]
    static void Select(Player player, SetSelectTarget request)
    {
        var target = player.Field.UnitOf(request.unit_id);
        player.SelectedUnitID = target?.UnitID ?? 0;
        if (target == null || !player.CanStrike(target))
            player.StopAttacking();
        PartyHandlers.ShareTarget(player);
    }

    [Handles]
    static void SwitchAutomaticPlay(Player player, SetPlayerAutoEnabled request) =>
        player.IsPlayingAutomatically = request.enabled;

    /// <summary>Clients ask for it before a round or a floor begins. At any other time it would be a free skill.</summary>
    [Handles]
    static void ResetCoolDowns(Player player, ResetAllSkillCoolTime _)
    {
        if (player.Field.State == RoomState.FINAL_READY)
            player.Spells.ResetCoolDowns();
    }

    /// <summary>Always answered, or the client's drop would never ask again.</summary>
    [Handles]
    static void PickUp(Player player, RequestGetDropItem request) => player.Field.Drops.PickUp(player, request.dropItemID);
}
