/*
 * Teaches, sells and takes back skills, and keeps their priorities, the quick slots and the potion
 * slots in the player's record. Upgrade checks a client's request, takes the price and the points,
 * and then calls Teach, which TeachAll and the guardians use as well. Teach itself checks and
 * charges nothing, so its callers must do that first.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Learning skills, and how a player arranges them.</summary>
static class SkillLearning
{
    /// <summary>How eagerly automatic play uses a skill, until the player says otherwise.</summary>
    public const int UsualPriority = 1;

    /// <summary>Gives a skill at that level for nothing, as a quest or a guardian does.</summary>
    public static void Teach(Player player, ResourceSkill skill, int level = 1)
    {
        if (player.FindSkill(skill.id) is not { } learned)
        {
            learned = new TSkill { data_id = skill.id, priority = UsualPriority };
            player.Record.skills!.skills.Add(learned);
        }
        // The level is set, not added to, so a smaller number would lower a known skill. TeachAll
        // compares the levels before it calls.
        learned.level = level;
        // A skill takes over its parent's place in automatic play: a parent at priority 3 hands
        // the 3 on and falls back to 1. A parent at the usual priority changes nothing.
        if (player.FindSkill(skill.parentSkillID) is { priority: not UsualPriority } parent)
        {
            learned.priority = parent.priority;
            parent.priority = UsualPriority;
            player.Send(new SkillUpdated { skill = parent });
        }
        player.Send(new SkillUpdated { skill = learned });
        player.Report(new SkillLearned(skill.id, level));
    }

    /// <summary>
    /// Judges by the job in the record, so SetJob stores the new job before it calls this. Nothing
    /// is sent from here; SetJob names the skills and quick slots in its refresh afterwards.
    /// </summary>
    public static void ForgetForeignSkills(Player player)
    {
        var record = player.Record;
        // The loop removes from the list it goes through, so it needs a copy.
        foreach (var learned in record.skills!.skills.ToList())
        {
            if (learned.GetData() is not { } skill || Job.IsMatchingJob(record.@public!.job, skill.job))
                continue;

            record.skills.skills.Remove(learned);
            // All points of all levels come back: level 3 of a skill at 2 points a level returns
            // 6.
            record.@private!.skill_point += learned.level * skill.skillPoints;
            foreach (var slot in record.quick_slot!.quick!.slots.Where(slot => slot.skill_data_id == skill.id))
                slot.skill_data_id = 0;
        }
    }

    /// <summary>
    /// Only puts the price together. Nothing is taken until the caller commits the exchange, and a
    /// null material adds nothing to the gold.
    /// </summary>
    public static Exchange PriceOf(Player player, int gold, ResourceSkill.Material? material) => (material?.items ?? [])
        .Aggregate(new Exchange(player).Pay(ItemIDs.GOLD, gold),
            (price, item) => price.Pay(item.dataID, item.count, NOT_ENOUGH_MATERIAL));

    /// <summary>Every skill of the player's job that its level allows, at the highest level that it allows.</summary>
    public static void TeachAll(Player player)
    {
        var known = player.Character.Public;
        foreach (var skill in ListLearnable(player))
        {
            // Entry 0 of the limits guards level 1. With level limits 1, 10 and 20, a player at
            // level 15 whose job level suffices gets 2. Counting gives the highest allowed level
            // only while the limits never fall from one entry to the next.
            int level = Enumerable.Range(0, skill.maxLevel)
                .Count(from => skill.levelLimit.Get(from) <= known.level && skill.jobLevelLimit.Get(from) <= known.jobLevel);
            if (level > (player.FindSkill(skill.id)?.level ?? 0))
                Teach(player, skill, level);
        }
    }

    /// <summary>Puts them into free quick slots too, as the client does with each skill that is learned from the book.</summary>
    [Veteran]
    static void Arm(Player player)
    {
        TeachAll(player);
        var slots = player.Record.quick_slot!.quick!.slots;
        foreach (var skill in ListLearnable(player).Where(skill => player.FindSkill(skill.id) != null))
        {
            // Looked up again for each skill, because SetQuickSlot has just filled the last free
            // one. It is -1 once the row is full.
            int free = slots.FindIndex(slot => slot is { item_id: 0, skill_data_id: 0, pet_id: 0 });
            if (free >= 0 && !skill.ContainsTag(ResourceTag.NORMAL_ATTACK) && !slots.Exists(slot => slot.skill_data_id == skill.id))
                SetQuickSlot(player, new() { index = free, quickSlot = new() { skill_data_id = skill.id } });
        }
    }

    static IEnumerable<ResourceSkill> ListLearnable(Player player) => ResourceManager.Get().allSkills.Where(skill =>
        skill is { visible: true, userType: ResourceSkill.UserType.PLAYER }
        && skill.category != SkillCategory.ZODIAC && Job.IsMatchingJob(player.Character.Public.job, skill.job)
        && skill.IsMatchedZodiac(player.Sign));

    [Handles]
    static UpgradeSkill.Result Upgrade(Player player, UpgradeSkill request)
    {
        var record = player.Record;
        var skill = ResourceSkill.Get(request.skillDataID);
        if (SkillRule.GetLearnable(player, skill) is var unfit and not SUCCESS)
            return new() { status = unfit };

        var sign = Zodiac.FromInteger(record.@public!.zodiacSignID);
        // The same bounds as in ListLearnable, checked here because the client names the skill
        // itself.
        if (!skill!.visible || skill.category == SkillCategory.ZODIAC || !skill.IsMatchedZodiac(sign))
            return new() { status = BAD_REQUEST };
        if (record.@private!.skill_point < skill.skillPoints)
            return new() { status = NOT_ENOUGH_POINT };
        // A parent must be at its highest level first, and one that is not learned counts as level
        // 0. A skill whose parent id finds nothing skips this.
        if (ResourceSkill.Get(skill.parentSkillID) is { } parent
            && (player.FindSkill(parent.id)?.level ?? 0) < parent.maxLevel)
            return new() { status = NOT_ENOUGH_LEVEL };

        int level = player.FindSkill(skill.id)?.level ?? 0;
        // The payment comes after every check that can refuse, and the points go only once it has
        // succeeded, so a refusal costs nothing.
        if (PriceOf(player, skill.price.Get(level), skill.GetMaterial(sign, level)).Commit() is var unpaid and not SUCCESS)
            return new() { status = unpaid };

        record.@private.skill_point -= skill.skillPoints;
        Teach(player, skill, level + 1);
        player.SendRecord(RecordParts.Private);
        return new();
    }

    [Handles]
    static void SetPriority(Player player, SetSkillPriority request)
    {
        // A priority out of range or a skill that is not learned is passed over without a reply.
        if (request.priority is >= 0 and <= 3)
            player.FindSkill(request.skillDataID)?.priority = request.priority;
    }

    /// <summary>It is echoed, because a slot that is dragged off the row is emptied only by the server's word.</summary>
    [Handles]
    static void SetQuickSlot(Player player, SetQuickSlot request)
    {
        var slots = player.Record.quick_slot!.quick!.slots;
        if (request.index < 0 || request.index >= slots.Count)
            return;

        // A request without a slot empties the one at that index.
        var wanted = request.quickSlot ?? new TQuickSlot();
        slots[request.index] = new() { item_id = wanted.item_id, skill_data_id = wanted.skill_data_id, pet_id = wanted.pet_id };
        player.Send(new SetQuickSlot { index = request.index, quickSlot = slots[request.index] });
    }

    [Handles]
    static void SetPotionSlots(Player player, SetPotionSlot request)
    {
        // An unknown or uneatable item is stored as 0 instead of being refused. Both potion slots
        // are written by each request.
        int Checked(int dataID) => ResourceItem.Get(dataID) is { } kind && ItemRule.IsEatable(kind) ? dataID : 0;

        var quick = player.Record.quick_slot!.quick!;
        quick.potionSlot1 = Checked(request.potionID_1);
        quick.potionSlot2 = Checked(request.potionID_2);
    }
}
