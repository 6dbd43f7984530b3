/*
 * Decides whom the player may attack and holds what a skill is being aimed at.
 * RefreshAttackTargets sorts unitList in one pass into three working lists under the player's
 * settings; the GetAttackTargets methods hand out those same lists, as they stand or refilled by
 * Refill with a looser test. _attackedTargets is separate: it grows with the player's hits and
 * lets the manners rule in IsLeftToOthers spare units already fought. OnNextTarget draws its own
 * candidates from unitList and touches none of these lists. SetSkillTargeting stores the aimed
 * skill before it opens or closes the selectors.
 */
namespace Orvane;

// Whom the player has hit and may attack next, and the aiming of a skill.
public sealed partial class Scene_Game
{
    /// <summary>In the order of their first hits.</summary>
    readonly List<MovableUnit> _attackedTargets = [];

    /// <summary>
    /// After RefreshAttackTargets each list is contained in the one before it, since a chosen
    /// quest's enemy must also pass IsWantedForQuest. Refilling just one of them through its getter
    /// can break that.
    /// </summary>
    readonly List<MovableUnit> _tempAttackTargets = [], _tempAttackTargetsForQeust = [], _tempAttackTargetsForSelectQeust = [];

    /// <summary>What a skill that is being aimed asks for.</summary>
    public enum SkillTargeting { NONE, AREA, ALLY, ENEMY }

    /// <summary>
    /// Setting this directly opens no selector and refreshes nothing; SetSkillTargeting does both.
    /// </summary>
    public SkillTargeting TargetingType { get; set; }

    /// <summary>The skill that is being aimed.</summary>
    public long SkillDataID { get; private set; }

    public void AddAttackedTarget(MovableUnit? unit)
    {
        // A second hit on the same unit changes nothing, so it keeps the place of its first. Null
        // never gets in, which lets the two methods below take null and simply answer false.
        if (unit != null && !_attackedTargets.Contains(unit))
            _attackedTargets.Add(unit);
    }

    public void RemoveAttackedTarget(MovableUnit? unit) => _attackedTargets.Remove(unit!);

    public bool ContainsAttackedTarget(MovableUnit? unit) => _attackedTargets.Contains(unit!);

    /// <summary>
    /// Keeps the best unit so far while walking the list. The comparison is strict, so of two
    /// equally near units the one hit earlier wins. Null if none can be attacked now; such units
    /// stay in the list.
    /// </summary>
    public MovableUnit? GetNearstAttackedTarget()
    {
        MovableUnit? nearest = null;
        foreach (var unit in _attackedTargets)
        {
            if (MyPlayerUnitManager.CanAttackTo(unit) && (nearest == null || MyUnit!.CompareUnitsByDistanceFromMe(unit, nearest) < 0))
                nearest = unit;
        }

        return nearest;
    }

    /// <summary>Lists those whom automatic play may attack, minding the settings for manners and bosses.</summary>
    public void RefreshAttackTargets()
    {
        // Emptied before the player is looked up, so that without a player the lists end up empty
        // instead of keeping old units.
        _tempAttackTargets.Clear();
        _tempAttackTargetsForQeust.Clear();
        _tempAttackTargetsForSelectQeust.Clear();
        if (MyPlayer.Get() is not { } player)
            return;

        // Whoever follows a quest against a boss has asked for that boss.
        bool takesBosses = GameSettingsWithPlayer.Get().useAutoWithBossMonster;
        // In a siege the gate rule takes the place of manners. While the gate stands,
        // hasGateFallen is false and each non-gate is skipped; once it has fallen, the gates are
        // skipped instead.
        bool isSiege = Room.Get()?.mode == Room.Mode.CASTLE_BATTLE;
        bool hasGateFallen = isSiege && HasGateFallen;
        foreach (var unit in unitList)
        {
            // The boss test applies in sieges too: with the setting off, a unit tagged BOSS stays
            // only if both the quest enemies and the chosen quest enemies name it.
            if (UnitRule.IsNPC(unit) || !MyPlayerUnitManager.CanAttackTo(unit)
                || (isSiege ? IsGate(unit) == hasGateFallen : IsLeftToOthers(unit, player))
                || (!takesBosses && unit.gs_resUnit?.ContainsTag(ResourceTag.BOSS) == true && !IsWantedForChosenQuest(unit)))
            {
                continue;
            }

            _tempAttackTargets.Add(unit);
            if (IsWantedForQuest(unit))
                _tempAttackTargetsForQeust.Add(unit);
            if (IsWantedForChosenQuest(unit))
                _tempAttackTargetsForSelectQeust.Add(unit);
        }
    }

    /// <summary>The scene's own list. A refresh from here minds neither manners nor bosses.</summary>
    public List<MovableUnit> GetAttackTargets(bool doRefresh) =>
        doRefresh ? Refill(_tempAttackTargets, static unit => unit.Object.ActiveSelf) : _tempAttackTargets;

    /// <inheritdoc cref="GetAttackTargets"/>
    public List<MovableUnit> GetAttackTargetsForQeust(bool doRefresh) =>
        doRefresh ? Refill(_tempAttackTargetsForQeust, static unit => IsWantedForQuest(unit)) : _tempAttackTargetsForQeust;

    /// <inheritdoc cref="GetAttackTargets"/>
    public List<MovableUnit> GetAttackTargetsForSelectQeust(bool doRefresh) => doRefresh
        ? Refill(_tempAttackTargetsForSelectQeust, static unit => IsWantedForChosenQuest(unit))
        : _tempAttackTargetsForSelectQeust;

    /// <summary>Goes from the nearest unit to the farthest, and round again.</summary>
    public void OnNextTarget()
    {
        Shell.PlayClick();
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(GameEventType.TOUCH_CHANGE_TARGET);
        if (MyUnit is not { } me)
            return;

        // The range setting is held against a squared distance, so it is in squared units: 100
        // reaches units nearer than 10. The player's own unit is a candidate only while automatic
        // play is off.
        var candidates = unitList
            .Where(unit => UnitRule.IsTargetable(unit, isSkillTarget: false) && (!IsAutoOn || unit != me))
            .Where(unit => SquaredDistanceOf(unit) < GameSettingsWithPlayer.Get().targetRangeValue)
            .OrderBy(SquaredDistanceOf)
            .ToList();
        // IndexOf gives -1 when the present target is none of the candidates, so next becomes 0,
        // the nearest. With three candidates and the last one selected, 3 % 3 is 0 again. The
        // count is tested first because % 0 would throw.
        int next = candidates.IndexOf(MyPlayerUnitManager.GetSelectTarget()!) + 1;
        if (candidates.Count > 0)
            me.SetManualTargetUnit(candidates[next % candidates.Count]);

        float SquaredDistanceOf(MovableUnit unit) => Vector2.DistanceSquared(unit.gs_position, me.gs_position);
    }

    /// <summary>Asking for the area of the skill that is being aimed already gives the aiming up.</summary>
    public void SetSkillTargeting(SkillTargeting type, long skillDataID)
    {
        // Must be worked out before the two properties are overwritten, or it would be true each
        // time.
        bool isRepeated = type == TargetingType && skillDataID == SkillDataID;
        TargetingType = type;
        SkillDataID = skillDataID;
        if (type == SkillTargeting.AREA && isRepeated)
        {
            Panel_AreaSelector.Get()?.Close(endTargeting: true);
            return;
        }

        if (type == SkillTargeting.ENEMY)
            Popup_EnemySelector.GetInstance(skillDataID);
        else if (type == SkillTargeting.ALLY)
            Popup_AllySelector.GetInstance(skillDataID);

        // Any other type, NONE included, closes the area selector with endTargeting false, unlike
        // the repeated request above, which also returns before Refresh.
        if (type == SkillTargeting.AREA)
            Panel_AreaSelector.Get()?.Show(skillDataID);
        else
            Panel_AreaSelector.Get()?.Close(endTargeting: false);
        Refresh();
    }

    /// <summary>
    /// False without a player. With one, the unit must have its gs_tunit.
    /// </summary>
    static bool IsWantedForQuest(MovableUnit unit) => MyPlayer.Get()?.quest.questEnemies.Contains(unit.gs_tunit!.dataID) == true;

    /// <summary>
    /// The first test passes only if there is a player, which is what makes the second Get()! hold.
    /// </summary>
    static bool IsWantedForChosenQuest(MovableUnit unit) =>
        IsWantedForQuest(unit) && MyPlayer.Get()!.quest.selectQuestEnemies.Contains(unit.gs_tunit!.dataID);

    /// <summary>Good manners leave a unit alone that somebody else has hurt.</summary>
    bool IsLeftToOthers(MovableUnit unit, MyPlayer player)
    {
        // A unit at full health, or one the player has already hit, is never left to others. With
        // 80 of 100 health and no hit by the player, the mode decides; ON_ALL then leaves it
        // without looking at the party.
        int manners = GameSettingsWithPlayer.Get().useMannerMode;
        if (manners <= SettingMannerMode.OFF || unit.gs_tunit!.hp >= unit.gs_tunit.maxHP || ContainsAttackedTarget(unit))
            return false;
        return manners == SettingMannerMode.ON_ALL || (player.gs_tparty is { } party && !IsTargetOf(party, unit.gs_id));

        // A member without party data yields null here, which equals no unit's id.
        static bool IsTargetOf(TParty party, long unitID) =>
            party.players.Exists(member => member.party?.target_unit_id == unitID);
    }

    /// <summary>
    /// Works in place and returns the list it was given, so whoever holds that list sees the new
    /// content. Asking for a refresh while looping over the same list would make the loop throw.
    /// </summary>
    List<MovableUnit> Refill(List<MovableUnit> list, Func<MovableUnit, bool> isWanted)
    {
        list.Clear();
        foreach (var unit in unitList)
        {
            if (MyPlayerUnitManager.CanAttackTo(unit) && isWanted(unit))
                list.Add(unit);
        }

        return list;
    }

    void ClearAttackedTargets() => _attackedTargets.Clear();
}
