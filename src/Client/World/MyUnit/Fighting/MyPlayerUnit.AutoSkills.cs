/*
 * Picks and casts skills for the player on a timer, and falls back to the plain attack.
 * UpdateAutoUseSkill keeps the time and calls DoAutoSkill, which sorts the ready skills of the
 * quick slots into two recovery pools and one list for each priority. Whatever is picked goes
 * through UseAutoSkill, which settles the target and hands over to CastSkill. The lists are fields
 * shared by these steps, so they hold good only within one choice.
 */
using static Orvane.ResourceSkill;

namespace Orvane;

// Using the skills in the quick slots unasked: recovery first, then one of a priority that is drawn by its weight.
public sealed partial class MyPlayerUnit
{
    /// <summary>
    /// The shortest time between two choices; the player's penalty can only lengthen it.
    /// </summary>
    const float AutoSkillSeconds = 0.5f;

    /// <summary>By priority. Like the other lists here they are refilled for each choice.</summary>
    readonly List<AutoSkillData>[] _tempAutoSkillListsByGrade =
        [.. GameData.PLAYER.AUTO_SKILL_PRIORITIES.Select(static _ => new List<AutoSkillData>())];

    readonly List<AutoSkillData> _hpSkillPool = [], _mpSkillPool = [];
    readonly List<MovableUnit> autoSkillTargets = new(50);
    readonly int _totalPriorityValue = GameData.PLAYER.AUTO_SKILL_PRIORITIES.Sum();

    float _autoSkillTimer;

    public bool CanUseAutoSkill_HP =>
        IsRecoveryDue(GameSettingsWithPlayer.Get().hpAutoSkill, static unit => (unit.hp, unit.maxHP));

    public bool CanUseAutoSkill_MP =>
        IsRecoveryDue(GameSettingsWithPlayer.Get().mpAutoSkill, static unit => (unit.mp, unit.maxMP));

    /// <summary>
    /// Counts slots from the first page on. The search for somebody to raise goes through the same
    /// slots.
    /// </summary>
    static int AutoSlotCount => QuickSlot.PerPage * (GameData.PLAYER.AUTO_USE_ALL_SLOTS ? QuickSlot.Pages : 1);

    public void UpdateAutoUseSkill()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        _autoSkillTimer += Time.UnscaledDelta;
        // While the player has selected their own unit the timer is not reset, so a choice follows
        // at once when the selection changes.
        if (_autoSkillTimer < Math.Max(AutoSkillSeconds, player.autoSkillPenalty) || _selectTargetUnit == this)
            return;

        // Kept before the reset, because the check for a counterattack needs the time that has
        // passed.
        float elapsed = _autoSkillTimer;
        _autoSkillTimer = 0;
        int mode = Scene_Game.AutoEnabled;
        bool strikes = mode is AutoMode.FULL_AUTO or AutoMode.SEMI_AUTO || IsCounterAttackDue(elapsed);
        // Semi-automatic play only strikes plainly. Full automatic play and a counterattack try a
        // skill first and strike only if none was used.
        if (strikes && (mode == AutoMode.SEMI_AUTO || !DoAutoSkill()))
            AttackNearUnit(GetAttackTarget());
    }

    /// <returns>Whether a skill was used.</returns>
    public bool DoAutoSkill()
    {
        if (_scene == null || MyPlayer.Get() is not { } player
            || _cutSceneMove || IsAutoMoving || IsPadTouched || IsSkillCasting())
            return false;

        foreach (var grade in _tempAutoSkillListsByGrade)
            grade.Clear();
        _hpSkillPool.Clear();
        _mpSkillPool.Clear();
        // A unit that is after loot counts as having no enemy, which rules out attack skills
        // below.
        bool hasEnemy = GetAttackTarget() != null && lootID == 0;
        for (int position = 0; position < AutoSlotCount; position++)
        {
            if (ReadyAutoSkillAt(player, position) is not { Data.skillType: var type } skill || type == SkillType.UTILITY
                || (type == SkillType.ATTACK && !hasEnemy))
                continue;
            // The reservation is given up even if the cast then fails; the skill is in that case
            // ranked like the others.
            if (TakeResurrection(skill) && UseAutoSkill(skill, preUseByChance: false))
                return true;
            Rank(new(player.GetQuickSlotIndex(position), skill, GameData.PLAYER.GetAutoSkillPriorityValue(skill.Priority)));
        }

        // A pool holds skills of equal priority, so shuffling lets them take turns instead of
        // favouring the first slot.
        _hpSkillPool.Shuffle();
        _mpSkillPool.Shuffle();
        return (CanUseAutoSkill_HP && UseFirstOf(_hpSkillPool)) || (CanUseAutoSkill_MP && UseFirstOf(_mpSkillPool))
            || UseSkillOfDrawnGrade();
    }

    /// <param name="preUseByChance">A heal is used only by chance, the likelier the more it is needed.</param>
    public bool UseAutoSkill(PlayerSkillData? skill, bool preUseByChance)
    {
        if (skill?.Data is not { } data || !CheckSkillAvailable(data.id, withCoolCheck: true, verbose: false) || IsSteered)
            return false;

        var target = GetSelectTarget();
        int chancePercent = 0;
        // The selected target is preferred, and a friend is looked for only if the skill does not
        // suit it.
        if (!SuitsAutoSkill(data, target) && !CheckAndGetAutoSkillTarget(data, preUseByChance, out target, out chancePercent))
            return false;
        if (preUseByChance && (chancePercent < 1 || chancePercent < Object.Stage.Random.Next(99)))
            return false;

        if (data.aimType != AimType.POSITION)
            return CastSkill(skill, target, null, null, 0, verbose: false);
        // A skill aimed at the ground goes to a point at shot height above the target's feet, and
        // is cast without a target unit.
        var point = target!.gs_position + new Vector2(0, ShotHeight);
        return CanAimAt(data, point) && CastSkill(skill, null, point, null, 0, verbose: false);
    }

    /// <summary>Finds a friend who needs the skill: for a heal the weakest, else the first.</summary>
    public bool CheckAndGetAutoSkillTarget(
        ResourceSkill? resSkill, bool preUseByChance, out MovableUnit? target, out int chancePercent)
    {
        target = null;
        chancePercent = 0;
        if (resSkill == null || _scene == null || MyPlayer.Get() is not { } player)
            return false;

        ListAutoSkillTargets(resSkill, _scene, player.gs_tparty);
        // Other skills than heals take the head of the list: the player's own unit or a party
        // member in list order, or the nearest if the skill is for all friends.
        if (resSkill.skillType != SkillType.HEAL)
        {
            target = autoSkillTargets.GetSafe(0);
            return target != null;
        }

        if (resSkill.GetHealType() is not (var kind and not HealType.NONE))
            return false;

        // Compares points and not shares: 300 of 300 is taken before 400 of 4000. On a tie the
        // earlier one stays.
        foreach (var friend in autoSkillTargets)
        {
            if (target == null || Reserve(friend) < Reserve(target))
                target = friend;
        }
        // The chance is the share of health that is missing: 25 of 100 gives 75. It stays 0 for a
        // target above the potion limit and for heals of other kinds.
        if (preUseByChance && kind == HealType.HP && target?.gs_tunit is { maxHP: > 0 } hurt
            && hurt.hp < (long)(GameSettingsWithPlayer.Get().hpAutoPotion * PerCent * hurt.maxHP))
            chancePercent = (int)((1 - Math.Clamp((float)hurt.hp / hurt.maxHP, 0, 1)) * 100);
        return target != null;

        long Reserve(MovableUnit unit) => kind == HealType.HP ? unit.gs_tunit!.hp : unit.gs_tunit!.mp;
    }

    static long PercentOf(long part, long whole) => whole > 0 ? part * 100 / whole : 0;

    /// <summary>A healer in a party goes by the average of the members in sight.</summary>
    bool IsRecoveryDue(float threshold, Func<TUnit, (long Now, long Most)> gauge)
    {
        // Anybody but a shaman in a party of two or more goes by their own gauge alone.
        if (MyPlayer.Get() is not { gs_tparty.players: { Count: > 1 } members } player || player.GetJob() != Job.SHAMAN)
            return gs_tunit is { } me && IsAtMost(gauge(me).Now, gauge(me).Most, threshold);

        long sum = 0;
        int count = 0;
        foreach (var member in members)
        {
            // Members without a unit in the scene are left out of both sum and count. With 100 and
            // 40 per cent in sight the average is 70, so a threshold of 70 or more makes recovery
            // due.
            if (_scene?.GetUnitByPlayerID(member.id)?.gs_tunit is not { } unit)
                continue;
            sum += PercentOf(gauge(unit).Now, gauge(unit).Most);
            count++;
        }
        return count > 0 && threshold >= (float)sum / count;
    }

    /// <summary>The skill in that slot, if it has a priority and a charge and the player can spare its cost.</summary>
    PlayerSkillData? ReadyAutoSkillAt(MyPlayer player, int position)
    {
        var slot = Panel_Items_QuickSlots.GetByIndex(player.GetQuickSlotIndex(position));
        // An empty slot looks up skill 0. Priorities start at 1 here, which Rank relies on when it
        // takes 0 as the top of an empty pool.
        if (player.GetSkillByDataID(slot?.skill_data_id ?? 0) is not { Data: { } data, Priority: > 0, Level: var level } skill
            || skill.Count(refresh: true) < 1 || gs_tunit is not { } me)
            return null;

        var rules = GameData.PLAYER;
        return me.hp >= data.consumeHP.Get(level) && me.mp >= data.consumeMP.Get(level)
            && Leaves(data.consumeHPPercentMax, rules.AUTOUSE_SKILL_PERCENT_USE_HP, PercentOf(me.hp, me.maxHP))
            && Leaves(data.consumeMPPercentMax, rules.AUTOUSE_SKILL_PERCENT_USE_MP, PercentOf(me.mp, me.maxMP))
            ? skill
            : null;

        // The margin must remain after the cost: a cost of 20 per cent with a margin of 30 needs
        // at least 50. A skill without such a cost passes.
        bool Leaves(ConditionValue<float> cost, int margin, long percent) => !cost.Has() || cost.Get(level) + margin <= percent;
    }

    void Rank(AutoSkillData entry)
    {
        // Works out the points before the struct is copied into a list. Sorting compares copies,
        // so points found there would not be kept.
        entry.GetSkillTypePoint();
        // A skill in a pool is in no priority list, so it is not drawn while recovery is not due.
        // One below the pool's priority can still land in a list.
        if (!JoinsPool(_hpSkillPool, ResourceTag.RECOVERY_HP) && !JoinsPool(_mpSkillPool, ResourceTag.RECOVERY_MP))
            _tempAutoSkillListsByGrade.GetSafe(entry.skill.Priority)?.Add(entry);

        // A pool holds only the skills of the highest priority.
        bool JoinsPool(List<AutoSkillData> pool, ResourceTag tag)
        {
            int top = pool is [var first, ..] ? first.skill.Priority : 0;
            if (!entry.skill.Data!.ContainsTag(tag) || entry.skill.Priority < top)
                return false;
            if (entry.skill.Priority > top)
                pool.Clear();
            pool.Add(entry);
            return true;
        }
    }

    bool UseSkillOfDrawnGrade()
    {
        if (_totalPriorityValue < 2)
            return false;
        int first = 0;
        // Walks the weights until the lot falls inside one. With weights 0, 50, 30 and 20, a lot
        // of 60 passes the first two, leaves 10, and stops at priority 2.
        int lot = Object.Stage.Random.Next(_totalPriorityValue - 1);
        while (lot >= GameData.PLAYER.GetAutoSkillPriorityValue(first))
        {
            lot -= GameData.PLAYER.GetAutoSkillPriorityValue(first);
            first++;
        }

        // If nothing in the drawn list can be used, the next ones get their turn, wrapping round:
        // from 2 of 4 lists the order is 2, 3, 0, 1.
        for (int turn = 0; turn < _tempAutoSkillListsByGrade.Length; turn++)
        {
            var grade = _tempAutoSkillListsByGrade[(first + turn) % _tempAutoSkillListsByGrade.Length];
            grade.Sort();
            if (UseFirstOf(grade))
                return true;
        }
        return false;
    }

    bool UseFirstOf(List<AutoSkillData> entries)
    {
        foreach (var entry in entries)
        {
            if (UseAutoSkill(entry.skill, preUseByChance: false))
                return true;
        }
        return false;
    }

    bool SuitsAutoSkill(ResourceSkill skill, MovableUnit? unit) =>
        CheckSkillTargetAvailable(skill.id, unit, usingByAuto: true, verbose: false);

    void ListAutoSkillTargets(ResourceSkill skill, Scene_Game scene, TParty? party)
    {
        autoSkillTargets.Clear();
        if (skill.IsTargetable(ResourceTargetType.SELF))
            Offer(this);
        if (skill.IsTargetable(ResourceTargetType.PARTY) && party != null)
        {
            foreach (var member in party.players)
                Offer(scene.GetUnitByPlayerID(member.id));
        }
        if (skill.IsTargetable(ResourceTargetType.FRIENDLY))
        {
            foreach (var unit in scene.unitList)
                Offer(unit);
            // Sorts the whole list, including the own unit and the party added above. A unit may
            // be in it twice, which changes neither the nearest nor the weakest.
            autoSkillTargets.Sort(NearestFirst);
        }

        void Offer(MovableUnit? unit)
        {
            if (SuitsAutoSkill(skill, unit))
                autoSkillTargets.Add(unit!);
        }
    }
}
