namespace Orvane.Practice;

/// <summary>The rules for new characters, and their first record.</summary>
static class CharacterMaker
{
    const int ZodiacSigns = 5;
    const int QuickSlots = 20;

    public static int CheckName(PracticeServer server, string name) => name switch
    {
        { Length: > NewCharacter.LongestName } => StatusCode.NAME_TOO_LONG,
        _ when name.Length == 0 || !name.All(IsNameLetter) => StatusCode.NAME_CONTAINS_BAD_CHARACTER,
        _ when BadWordFilter.ContainsBadWordInName(name) => StatusCode.NAME_CONTAINS_WRONG_CHARACTER,
        _ when server.Characters.Find(name) is not null => StatusCode.ALREADY_EXIST_NAME,
        _ => StatusCode.SUCCESS,
    };

    /// <summary>Whether the creation screen offers all that was chosen.</summary>
    public static bool IsOffered(WorldData data, Signup signup) =>
        Offered(data, ResourceItemType.HAIR).Contains(signup.hairID)
        && Offered(data, ResourceItemType.HEAD).Contains(signup.headID)
        && data.Start.Homes.ContainsKey(signup.hometownID) && signup.zodiacID is >= 1 and <= ZodiacSigns;

    /// <summary>Somebody from the first town. Neighbouring numbers look different.</summary>
    public static Signup SampleSignup(WorldData data, int number)
    {
        var hairs = Offered(data, ResourceItemType.HAIR);
        var heads = Offered(data, ResourceItemType.HEAD);
        return new Signup
        {
            gender = number % 2 == 0,
            hairID = hairs[number % hairs.Count],
            headID = heads[number / 2 % heads.Count],
            hometownID = data.Start.Homes.Keys.Min(),
            zodiacID = 1 + number % ZodiacSigns,
        };
    }

    public static Character Make(PracticeServer server, Signup signup)
    {
        var data = server.Data;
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

            // Until it is done the client keeps the map and the events locked, and this server has no tutorial to play.
            @private = new TPlayerPrivate { main_tutorial_completed = true },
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
            gameBag = NewBag(data, NewCharacter.GameBag),
            avatarBag = NewBag(data, NewCharacter.AvatarBag),
            cabinetBag = NewBag(data, NewCharacter.CabinetBag),
            quick_slot = new TPlayerQuickSlot { quick = new TQuickSlots() },
            skills = new TPlayerSkills(),
            levels = new TPlayerLevels(),
            pets = new TPlayerPets(),
            bytes = new TPlayerBytes(),
        };

        record.quick_slot.quick.slots.AddRange(Enumerable.Range(0, QuickSlots).Select(_ => new TQuickSlot()));
        record.skills.skills.AddRange(start.Skills.Select(id => new TSkill { data_id = id, level = 1, priority = 1 }));
        foreach (var (itemID, count, isWorn) in start.Gear)
            Give(record, NewItem(server, itemID, count), TypeOf(data.Items[itemID]), isWorn);

        var character = new Character { Record = record };
        character.RefreshStats(data);
        return character;
    }

    static bool IsNameLetter(char letter) => char.IsAsciiLetterOrDigit(letter) || letter is >= '가' and <= '힣';

    static ResourceItemType TypeOf(SmartXmlNode item) => item.GetChildEnum<ResourceItemType>("Type");

    static List<int> Offered(WorldData data, ResourceItemType type) =>
    [
        .. data.Items.Where(item => TypeOf(item.Value) == type && item.Value.GetTags().Contains(ResourceTag.DEFAULT))
            .Select(item => item.Key)
            .Order(),
    ];

    static TPlayerGameBag NewBag(WorldData data, int id) =>
        new() { bag_id = id, level = 1, capacity = data.Items[id].GetLeveled("Param1", 0).Get(1) };

    static TItem NewItem(PracticeServer server, int dataID, int count = 1)
    {
        var kind = server.Data.Items[dataID];
        int durability = kind.GetChildInt("Durability");
        return new TItem
        {
            id = server.NextID(),
            data_id = dataID,
            count = count,
            level = kind.GetChildInt("InitLevel", 1),
            durability = durability,
            durability_max = durability,
        };
    }

    /// <summary>What is worn lies in the bag all the same.</summary>
    static void Give(TPlayer record, TItem item, ResourceItemType type, bool isWorn)
    {
        var worn = record.clothes!.equip_slot!;
        var quick = record.quick_slot!.quick!;
        record.gameBag!.items.Add(item);
        switch (type, isWorn)
        {
            case (ResourceItemType.WEAPON, true):
                worn.weapon = item;
                break;
            case (ResourceItemType.SHIRT, true):
                worn.shirt = item;
                break;
            case (_, true):
                throw new DataException($"{StartingRules.File}: only a weapon and a shirt can be worn from the start.");
            case (ResourceItemType.HP_POTION, _):
                quick.potionSlot1 = item.data_id;
                break;
            case (ResourceItemType.MP_POTION, _):
                quick.potionSlot2 = item.data_id;
                break;
        }
    }
}
