/*
 * Judges what a player chose for a new character and builds the character's first record from the
 * signup, the starting rules and the server's switches. Make does not call CheckName or IsOffered,
 * so whoever takes a signup from outside has to run them first. CharacterDirectory.Create calls
 * Make, then puts the result into its account's slot, works out its stats and runs the creation
 * hooks. Items and characters take their ids from the same server.NextID.
 */
namespace Orvane.Practice;

/// <summary>The rules for new characters, and their first record.</summary>
static class CharacterMaker
{
    /// <summary>
    /// Signs are numbered from 1 to this, both in the check and in the samples.
    /// </summary>
    const int ZodiacSigns = 5;
    /// <summary>
    /// One flat list holds the slots of all pages: 4 slots on 3 pages would make 12.
    /// </summary>
    const int QuickSlots = Constants.QUICK_SLOT_COUNT * Constants.QUICK_SLOT_PAGE_COUNT;

    /// <summary>
    /// The first arm that fits decides, so an overlong name is refused before its letters are
    /// looked at. An empty name counts as one with a bad character. The last test ignores case, so
    /// "Anna" is refused while "anna" exists.
    /// </summary>
    public static int CheckName(PracticeServer server, string name) => name switch
    {
        { Length: > NewCharacter.LongestName } => StatusCode.NAME_TOO_LONG,
        _ when name.Length == 0 || !name.All(IsNameLetter) => StatusCode.NAME_CONTAINS_BAD_CHARACTER,
        _ when BadWordFilter.ContainsBadWordInName(name) => StatusCode.NAME_CONTAINS_WRONG_CHARACTER,
        _ when server.Characters.Find(name) != null => StatusCode.ALREADY_EXIST_NAME,
        _ => StatusCode.SUCCESS,
    };

    /// <summary>Whether the creation screen offers all that was chosen.</summary>
    public static bool IsOffered(WorldData data, Signup signup) =>
        Offered(ResourceItemType.HAIR).Contains(signup.hairID)
        && Offered(ResourceItemType.HEAD).Contains(signup.headID)
        && data.Start.Homes.ContainsKey(signup.hometownID) && signup.zodiacID is >= 1 and <= ZodiacSigns;

    /// <summary>Somebody from the first town. Neighbouring numbers look different.</summary>
    public static Signup SampleSignup(WorldData data, int number)
    {
        // Both lists are sorted, so a number gives the same look each time. With 4 hairs and 3
        // heads, number 5 gets hair 5 % 4 = 1, head 5 / 2 % 3 = 2 and sign 1 + 5 % 5 = 1. The
        // number must not be negative. Name and slot are left to the caller.
        var hairs = Offered(ResourceItemType.HAIR);
        var heads = Offered(ResourceItemType.HEAD);
        return new Signup
        {
            gender = number % 2 == 0,
            hairID = hairs[number % hairs.Count],
            headID = heads[number / 2 % heads.Count],
            hometownID = data.Start.Homes.Keys.Min(),
            zodiacID = 1 + number % ZodiacSigns,
        };
    }

    /// <summary>
    /// Fills every part that Character.IsComplete asks for, since Restore refuses a saved character
    /// that lacks one. A new required part has to be added here too.
    /// </summary>
    public static Character Make(PracticeServer server, Signup signup)
    {
        var start = server.Data.Start;
        var record = new TPlayer
        {
            id = server.NextID(),
            @public = new TPlayerPublic
            {
                name = signup.name,
                level = server.Switches.StartingLevel,
                job = server.Switches.StartingJob,
                jobLevel = server.Switches.StartingJob == Job.NOVICE ? 0 : 1,
                gender = signup.gender,
                avatarUnitID = signup.gender ? NewCharacter.MaleBody : NewCharacter.FemaleBody,
                hometownID = signup.hometownID,
                zodiacSignID = signup.zodiacID,
            },

            @private = new TPlayerPrivate
            {
                skill_point = (server.Switches.StartingLevel - 1) * Player.SkillPointsPerLevel,
            },
            account = new TPlayerAccount { slot = signup.slot },
            location = new TPlayerLocation { map_id = start.Homes[signup.hometownID] },
            currency = new TPlayerCurrency { gold = start.Gold, ruby = start.Rubies },
            clothes = new TUnitClothes
            {
                hair = NewItem(server, signup.hairID),
                head = NewItem(server, signup.headID),
                equip_slot = new TEquipSlots(),
                avatar_slot = new TAvatarSlots(),
            },
            gameBag = ItemMaker.MakeBag(NewCharacter.GameBag),
            avatarBag = ItemMaker.MakeBag(NewCharacter.AvatarBag),
            cabinetBag = ItemMaker.MakeBag(NewCharacter.CabinetBag),
            quick_slot = new TPlayerQuickSlot { quick = new TQuickSlots() },
            skills = new TPlayerSkills(),
            levels = new TPlayerLevels(),
            pets = new TPlayerPets(),
            bytes = new TPlayerBytes(),
        };

        // The slots must exist before the skills are laid into them below, because Zip stops at
        // the end of the shorter list.
        record.quick_slot.quick.slots.AddRange(Enumerable.Range(0, QuickSlots).Select(_ => new TQuickSlot()));
        record.skills.skills.AddRange(start.Skills.Select(id => new TSkill { data_id = id, level = 1, priority = 1 }));

        // A novice's skill book is empty, so there is no other way to these.
        var slotted = start.Skills.Where(id => ResourceSkill.Get(id)?.ContainsTag(ResourceTag.NORMAL_ATTACK) == false);
        // Skills go into the slots in the order of the rules; those beyond the last slot are
        // learned but not slotted. An id without a resource is passed over, since null == false is
        // false.
        foreach (var (slot, id) in record.quick_slot.quick.slots.Zip(slotted))
            slot.skill_data_id = id;
        foreach (var (itemID, count, isWorn) in start.Gear)
            Give(record, NewItem(server, itemID, count), ResourceItem.Get(itemID)!.type, isWorn);

        // Account is still unset here, so Server, IsBot and Send work only once the directory has
        // added the character.
        return new Character { Record = record };
    }

    /// <summary>
    /// The Korean range covers whole syllables only: '가' passes, a lone 'ㄱ' does not, nor does a
    /// space or an accented letter.
    /// </summary>
    public static bool IsNameLetter(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is >= '가' and <= '힣';

    /// <summary>
    /// IsOffered and SampleSignup both draw on this, so the looks of a sample pass the check.
    /// </summary>
    static List<int> Offered(ResourceItemType type) =>
    [
        .. ResourceManager.Get().allItems.Where(item => item.type == type && item.ContainsTag(ResourceTag.DEFAULT))
            .Select(item => item.id)
            .Order(),
    ];

    /// <summary>
    /// Hair and head come through here as well as gear, so each has an id of its own.
    /// </summary>
    static TItem NewItem(PracticeServer server, int dataID, int count = 1)
    {
        var item = ItemMaker.Make(server, dataID, count);
        item.id = server.NextID();
        return item;
    }

    /// <summary>What is worn lies in the bag all the same.</summary>
    static void Give(TPlayer record, TItem item, ResourceItemType type, bool isWorn)
    {
        // Make has already set these parts, hence the null-forgiving marks.
        var worn = record.clothes!.equip_slot!;
        var quick = record.quick_slot!.quick!;
        record.gameBag!.items.Add(item);
        // The order of the cases matters: a potion marked as worn meets the throwing case before
        // its own. An unworn weapon or shirt fits no case and just stays in the bag.
        switch (type, isWorn)
        {
            // The slot and the bag share one object. A second worn weapon takes the slot, and the
            // first remains in the bag.
            case (ResourceItemType.WEAPON, true):
                worn.weapon = item;
                break;
            case (ResourceItemType.SHIRT, true):
                worn.shirt = item;
                break;
            case (_, true):
                throw new DataException($"{StartingRules.File}: only a weapon and a shirt can be worn from the start.");
            // The potion slot keeps the kind of item, not the item's own id, so a later potion of
            // this type replaces the earlier one.
            case (ResourceItemType.HP_POTION, _):
                quick.potionSlot1 = item.data_id;
                break;
            case (ResourceItemType.MP_POTION, _):
                quick.potionSlot2 = item.data_id;
                break;
        }
    }
}
