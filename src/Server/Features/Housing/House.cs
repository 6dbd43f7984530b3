namespace Orvane.Practice;

/// <summary>A character's house: its levels, scores, layouts and the kinds of tile that were bought for it.</summary>
sealed class House() : CharacterState("house")
{
    /// <summary>0 until it is built.</summary>
    public int FieldLevel { get; set; }

    public int GuestLevel { get; set; }

    public bool IsOpened { get; set; }

    public int WeekScore { get; set; }

    public int LastWeekScore { get; set; }

    public int TotalScore { get; set; }

    /// <summary>What stands there now, without the locks.</summary>
    public TFieldData Layout { get; set; } = new();

    public List<Slot> Slots { get; init; } = [];

    public List<int> BoughtTiles { get; init; } = [];

    /// <summary>Oldest first; no two have the same time, because it is the cursor of their pages.</summary>
    public List<Like> Likes { get; init; } = [];

    public static House? Of(Character? owner) => owner?.State<House>() is { FieldLevel: > 0 } house ? house : null;

    public static THousingInfo Describe(Character owner)
    {
        var house = owner.State<House>();
        return new()
        {
            creator = owner.ToPublicRecord(),
            week_score = house.WeekScore,
            total_score = house.TotalScore,
            rank = HouseRanking.RankOf(owner),
            current_player_count = HouseRoom.Of(owner)?.Field.Players.Count ?? 0,
            is_opened = house.IsOpened,
            max_player_count_level = house.GuestLevel,
            field_level = house.FieldLevel,
        };
    }

    public void Build()
    {
        FieldLevel = 1;
        GuestLevel = 1;
        IsOpened = true;
    }

    /// <summary>A tile without a price comes with the house.</summary>
    public bool Owns(ResourceTile tile) =>
        tile.visible && (tile.buyPrice is { gold: < 1, ruby: < 1 } || BoughtTiles.Contains(tile.id));

    public IEnumerable<TTile> ListTiles() => HouseLayouts.Tiles.Where(Owns).Select(tile => new TTile { data_id = tile.id });

    public sealed class Slot
    {
        public THousingSlot Record { get; set; } = new();

        public TFieldData Layout { get; set; } = new();
    }

    public sealed class Like
    {
        public long From { get; set; }

        public long At { get; set; }
    }
}
