/*
 * Fills two sheets with small portraits, on a grid of 20 columns that Sheet creates on a canvas of
 * its own. ShowPeople adds a cell for each mood of each unit that has a portrait. ShowPlayers
 * dresses 200 made-up players from the item list and lets a PlayerBust draw each, mixing random
 * clothes with one item that is set for that player.
 */
namespace Orvane;

/// <summary>The faces of the people in all their moods, and of players in all that can be worn.</summary>
sealed class BustSubjects : ILookSource
{
    const string File = $"{nameof(BustSubjects)}.cs";
    const int Columns = 20, Players = 200;

    public IEnumerable<LookSubject> Subjects() =>
    [
        new("Busts_People", File, ShowPeople) { HasTwoForms = false },
        new("Busts_Players", File, ShowPlayers) { HasTwoForms = false },
    ];

    static SceneObject Sheet() =>
        Template.Of($"""<Grid skin="page" at="fill" padding="6" gap="2" columns="{Columns}" />""").Create(Canvas.Create("Look").Object);

    static void ShowPeople()
    {
        var sheet = Sheet();
        foreach (var person in ResourceManager.Get().allUnits.OrderBy(unit => unit.id).Where(unit => Speaker.PortraitOf(unit.id) != null))
        {
            foreach (var mood in Enum.GetValues<Mood>())
                Template.Of("""<Image size="60 68" />""").Create<Image>(sheet).Sprite = Speaker.PortraitOf(person.id, (int)mood);
        }
    }

    /// <summary>Everything is worn once by somebody, who wears as many other things as chance gives them.</summary>
    static void ShowPlayers()
    {
        var sheet = Sheet();
        // The fixed seed gives the same clothes in each run, so that pictures can be compared. One
        // more or one less call to Next changes everybody who comes after it.
        var chance = new Random(1);
        // Hair and heads are let in by type because Wear sets them directly. Other types need at
        // least one slot, since Wear takes the first and would fail on an empty list.
        var wardrobe = ResourceManager.Get().allItems
            .Where(item => !item.IsPromoted && (WornSlot.Of(item.type).Length > 0
                || item.type is ResourceItemType.HAIR or ResourceItemType.HEAD))
            .Where(item => item.equipSpritePath != null).ToLookup(item => item.type);
        var all = wardrobe.SelectMany(items => items).ToList();
        for (int i = 0; i < Players; i++)
        {
            var clothes = new TUnitClothes { equip_slot = new(), avatar_slot = new() };
            foreach (var items in wardrobe)
            {
                bool isNeeded = items.Key is ResourceItemType.HAIR or ResourceItemType.HEAD or ResourceItemType.SHIRT;
                if (isNeeded || chance.Next(6) == 0)
                    Wear(items.ElementAt(chance.Next(items.Count())));
            }
            // Comes after the random picks, so that item i replaces whatever chance had put in its
            // place. Players must be at least all.Count for each item to get its turn.
            if (i < all.Count)
                Wear(all[i]);
            int body = chance.Next(2) == 0 ? NewCharacter.MaleBody : NewCharacter.FemaleBody;
            Template.Of("""<PlayerBust size="60 68" />""").Create<PlayerBust>(sheet)
                .Show(new() { id = i, @public = new() { avatarUnitID = body }, clothes = clothes });

            void Wear(ResourceItem item)
            {
                var copy = new TItem { data_id = (int)item.id };
                if (item.type == ResourceItemType.HAIR)
                    clothes.hair = copy;
                else if (item.type == ResourceItemType.HEAD)
                    clothes.head = copy;
                else
                    WornSlot.Of(item.type)[0].Set(clothes, copy);
            }
        }
    }
}
