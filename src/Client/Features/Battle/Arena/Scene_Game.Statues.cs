/*
 * Places statues of the previous season's best players, gives them their pictures and answers a
 * touch with the list of names. InitializeArenaStatues looks for places on the map, and the
 * rankers come from the dictionaries in Shell or, if a rank is missing there, from the server.
 * Each statue is placed first and gets its picture later, through Dress. RemoveAllStatues ends a
 * map's statues and changes statuesOfJoin, so a reply or a picture that arrives afterwards is not
 * shown.
 */
namespace Orvane;

// The statues of last season's best, where the map has places for them: three for each size of match.
public sealed partial class Scene_Game
{
    const int StatuesOfEach = 3, StatuePixelsPerUnit = 4;

    static readonly Vector2 StatueOffset = new(16, -16), StatueSize = new(32, 48);

    /// <summary>Gold, silver and bronze, as the light that they add to grey stone.</summary>
    static readonly Color[] StatueGleam = [0x7A5206.ToColor(), 0x30323A.ToColor(), 0x4E220A.ToColor()];

    readonly List<StatueInfo> _statuesList = [];

    /// <summary>Changes with every join, so that late replies for the last map are ignored.</summary>
    int statuesOfJoin;

    int statuesOfSeason;

    public void LoadArenaStatues(ArenaSubType type, int rank, Vector2 position, TPlayer? rankerTPlayer)
    {
        if (rankerTPlayer == null || GlobalData.Get().prefabStatue is not { } template)
            return;
        var statue = TemplatePool.Shared.Take(template, terrain.Object);
        // The offset moves the statue from the place on the map to where its foot stands: (64, 64)
        // becomes (80, 48). The sorting order is taken from the moved position.
        statue.Position = (position + StatueOffset).WithZ();
        statue.Get<SortingGroup>()!.SortingOrder = Terrain2D.SortingOrderAt(statue.Position.Y);
        var info = new StatueInfo(type, rank, statue);
        // The statue has to be listed before the routine starts, because Dress rejects a picture
        // for one that is not in the list.
        _statuesList.Add(info);
        StartRoutine(GameUtility.PopPreviewCell(
            GlobalData.Get().prefabPreviewCell!, rankerTPlayer, rankerTPlayer.clothes, picture => Dress(info, picture),
            hideHat: rankerTPlayer.@private?.hide_hat ?? false));
    }

    void InitializeArenaStatues()
    {
        // Without a player, or with a previous season below 1, there is nobody to show.
        if (MyPlayer.Get()?.GetPreviousSeasonID() is not (>= 1 and var season))
            return;
        // The rankers are kept in Shell from map to map, and only a change of season empties them.
        if (season != statuesOfSeason)
        {
            statuesOfSeason = season;
            Shell.arena1vs1TopRankerDict.Clear();
            Shell.arena3vs3TopRankerDict.Clear();
        }
        foreach (var type in Enum.GetValues<ArenaSubType>())
        {
            List<(int Rank, Vector2 Position)> places = [];
            for (int rank = 1; rank <= StatuesOfEach; rank++)
            {
                // Each type has three numbers in a row: a type with the value 1 and rank 2 gives 1
                // * 3 + 2 = 5, so PVP_STATUE_5. Places that the map lacks are left out.
                if (terrain.GetObjectPosition($"PVP_STATUE_{(int)type * StatuesOfEach + rank}") is { } position)
                    places.Add((rank, position));
            }
            if (places.Count > 0)
                LoadArenaStatues(type, places);
        }
    }

    void LoadArenaStatues(ArenaSubType type, List<(int Rank, Vector2 Position)> places)
    {
        var known = type == ArenaSubType.ONE_VS_ONE ? Shell.arena1vs1TopRankerDict : Shell.arena3vs3TopRankerDict;
        // The value is captured now and compared when the reply comes. A late reply still fills
        // the dictionary, but it places no statues.
        int join = statuesOfJoin;
        // One missing rank is enough to ask again, and the reply then replaces the whole
        // dictionary.
        if (places.TrueForAll(place => known.ContainsKey(place.Rank)))
        {
            Place();
            return;
        }
        this.Ask(new RequestArenaRanker { type = (int)type }, reply =>
        {
            known.Clear();
            foreach (var ranker in reply.ranker)
            {
                if (ranker.player is { } player)
                    known[ranker.rank] = player;
            }
            if (join == statuesOfJoin)
                Place();
        }, AskOptions.Background | AskOptions.EveryReply);

        // A rank without a player gives null, and the place stays empty.
        void Place() =>
            places.ForEach(place => LoadArenaStatues(type, place.Rank, place.Position, known.GetValueOrDefault(place.Rank)));
    }

    void RemoveAllStatues()
    {
        statuesOfJoin++;
        foreach (var statue in _statuesList)
        {
            // A picture belongs to its statue once Dress has accepted it, so it is destroyed here,
            // while the statue object goes back to the pool.
            statue.Picture?.Destroy();
            TemplatePool.Shared.Return(statue.Object);
        }
        _statuesList.Clear();
    }

    void Dress(StatueInfo info, Texture picture)
    {
        // The statue may have been removed while its picture was being made. The picture then has
        // no owner and has to be destroyed here.
        if (!_statuesList.Contains(info) || info.Object.Get<SpriteRenderer>("StatueImage") is not { } image)
        {
            picture.Destroy();
            return;
        }
        info.Picture = picture;
        // The pivot is the middle of the lower edge, so the picture stands on the statue's
        // position. At 4 pixels per unit, 128 pixels become 32 units.
        image.Sprite = new Sprite(picture, new Rect(Vector2.Zero, picture.Size), new Vector2(0.5f, 0), StatuePixelsPerUnit);
        // Ranks start at 1 and the colours at 0, so only ranks 1 to 3 are valid.
        image.Material?.Flash = StatueGleam[info.Rank - 1];
    }

    void TouchStatue(Vector2 point)
    {
        // The position is at the foot, so the centre of the touch area lies half the height above
        // it. A statue at (100, 200) is hit from 84 to 116 across and from 200 to 248 upwards.
        var touched = _statuesList.Find(statue =>
            Engine.Rect.Around(statue.Object.Position2D + new Vector2(0, StatueSize.Y / 2), StatueSize).Contains(point));
        if (touched != null)
        {
            this.Ask(new StatueTouched { type = (int)touched.Type, rank = touched.Rank },
                reply => ShowTopRankers(touched.Type, reply), AskOptions.OneAtATime);
        }
    }

    static void ShowTopRankers(ArenaSubType type, StatueTouched.Result reply)
    {
        // The blessing stays empty unless the server allows the buff and its resource is known. A
        // player who already holds it gets the other text and no label in the centre.
        string blessing = "";
        if (reply.is_can_top_ranker_buff && ResourceBuff.Get(reply.top_ranker_buff_id) is { } buff)
        {
            bool isHeld = MyUnit?.gs_tunit?.buff.Exists(held => held.id == buff.id) == true;
            blessing = (isHeld ? "Arena_Already_Get_Buff_Alert" : "Arena_Get_Buff_Alert").L(buff.name);
            if (!isHeld)
                Shell.ShowCenterLabel("Arena_Get_Buff_Central".L());
        }
        string title = type == ArenaSubType.ONE_VS_ONE ? "Arena_Statue_Popup_Title_1vs1" : "Arena_Statue_Popup_Title_3vs3";
        Shell.ShowPopup<Popup_InfiniteArenaPrevSeasonTopRanker>().Initialize(title.L(), blessing, reply.topranker_name);
    }

    sealed class StatueInfo(ArenaSubType type, int rank, SceneObject statue)
    {
        public ArenaSubType Type => type;

        public int Rank => rank;

        public SceneObject Object => statue;

        public Texture? Picture { get; set; }
    }
}
