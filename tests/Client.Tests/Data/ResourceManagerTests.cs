/*
 * Covers how the game tables are loaded, indexed and looked up. Most tests pass small XML tables
 * to LoadTables and then query Store, where the order of the returned IDs is part of the
 * expectation. Records of large tables are built lazily and indexed by a background worker, so
 * some tests deal with locks, shared builds and the state before the index is complete. The rest
 * take one lookup each, from quests, collections and pets to sounds.
 */
using System.Runtime;
using Category = Orvane.CollectionType.Category;
using Detail = Orvane.CollectionType.DetailCategory;

namespace Orvane.Tests;

public sealed class ResourceManagerTests : StoreTest
{
    [Fact]
    public void ARepeatedIdKeepsItsPlaceAndAnExcludedRecordLeavesNoTrace()
    {
        // Settings come with the tables because EXCLUDE_DATA_TAG names the tag that keeps a record
        // out.
        LoadTables(
            ("GameData.xml",
                RequiredTables.Settings("<StringArray Key='EXCLUDE_DATA_TAG'><String>HIDE_IOS</String></StringArray>")),
            Table("Items", """
                <I ID='2'><Name>old</Name></I> <I ID='1'><Type>HAT</Type><Tag>RARE</Tag></I> <I ID='2'><Name>new</Name></I>
                <I ID='no number'><Type>HAT</Type><Tag>RARE</Tag><Tag>HIDE_IOS</Tag></I>
                """),
            Table("GroupCoolTimes", "<G ID='5'><Tag>HIDE_IOS</Tag></G>"));

        // ID 2 keeps its first place but has its last content. The excluded record's ID is not
        // even a number, yet it stops nothing, so it must be dropped before its ID is read.
        Assert.Equal([(2, "new"), (1, "")], Store.allItems.Select(item => (item.id, item.name)));
        Assert.Equal([1], Store.GetItemIDsByTag(ResourceTag.RARE));
        // A type that is asked for twice returns its records twice.
        Assert.Equal([1, 1], Ids(Store.GetItemsByType(ResourceItemType.HAT, ResourceItemType.CAPE, ResourceItemType.HAT)));
        Assert.Equal((null, ResourceItemType.UNKNOWN), (Store.GetItemByID(3), Store.GetItemTypeByID(3)));
        // Group cool times are not filtered by the excluded tag.
        Assert.NotNull(Store.GetGroupCoolTime(5));
    }

    /// <summary>
    /// A null text leaves the file out. The expected message starts with the file, then the line in
    /// brackets, then the ID of the record if it is known, down to the attribute that failed.
    /// </summary>
    [Theory]
    [InlineData("Tiles.xml", null, "Tiles.xml is missing")]
    [InlineData("MapNavigations.xml", null, "MapNavigations.xml is missing")]
    [InlineData("Skills.xml", "<Skills>\n<Skill /></Skills>", "Skills.xml(2), ID:")]
    [InlineData("Skills.xml", "<Skills>\n<Skill", "Skills.xml(2):")]
    [InlineData("Crafts.xml", "<Crafts><C ID='4'><Material ID='x' /></C></Crafts>", "Crafts.xml(1), ID 4, ID:")]
    public void ATableThatCannotBeUsedFailsTheLoadByName(string file, string? text, string expected)
    {
        var error = Assert.Throws<DataException>(() =>
            LoadTables(Table("Units", "<U ID='1' />"), Table("Events", "<E ID='1' />"), (file, text)));

        Assert.StartsWith(expected, error.Message);
        // Units are loaded before the failing table and stay available. Events would come after
        // it, so they are absent and ReloadedAll stays false.
        Assert.NotNull(Store.GetUnitByID(1));
        Assert.Equal((null, false), (Store.GetEventByID(1), Store.ReloadedAll));
    }

    /// <summary>
    /// Unlike the tables in the test above, a bad record here costs only itself: the load completes
    /// and the error is logged.
    /// </summary>
    [Fact]
    public void AMalformedRecordOfALargeTableIsLoggedOnceAndTheRestIsIndexed()
    {
        LoadTables(
            Table("Units",
                "<U ID='1'><DropItem ID='many' /></U> <U ID='2'><Tag>BOSS</Tag><DropItem ID='9' /><DropItem ID='9' /></U>"),
            Table("ContentsGuides", "<G ID='1'><Key>bag</Key></G> <G ID='2'><Key>bag</Key></G>"));

        Assert.True(Store.ReloadedAll);
        Assert.Null(Store.GetUnitByID(1));
        // Unit 2 drops item 9 twice but is listed once.
        Assert.Equal([2], Ids(Store.GetUnitsByHasDromItem(9)));
        Assert.Same(Store.GetUnitByID(2), Store.GetUnitsByTag(ResourceTag.BOSS).Single());
        // The first record keeps a key that is used twice, and the second one is logged.
        Assert.Equal(1, Store.GetContentsGuideByKey("bag")!.id);
        // Only the part before the colon is compared, which tells the place of the error and not
        // its wording.
        Assert.Equal(
            ["Units.xml(1), ID 1, ID", "ContentsGuides.xml, ID 2, Key"], TakeErrors().Select(error => error.Split(':')[0]));
    }

    [Fact]
    public void TheCollectorRunsAgainAfterEachLoadOfLargeTables()
    {
        var items = Table("Items", $"<I ID='1'><Desc>{new string('a', 2 << 20)}</Desc></I>");
        // The failing load comes first, because it too must leave the no-collection region before
        // the next load starts.
        Assert.Throws<DataException>(() => LoadTables(items, ("Tiles.xml", null)));
        for (int load = 0; load < 2; load++)
        {
            LoadTables(items);

            Assert.Equal(2 << 20, Store.GetItemByID(1)!.desc.Length);
            // A region left open would hold the collector back after loading, so the mode is
            // checked after each load.
            Assert.NotEqual(GCLatencyMode.NoGCRegion, GCSettings.LatencyMode);
        }
    }

    [Fact]
    public async Task LoadingBuildsNoRecordOfALargeTable()
    {
        LoadTables();
        Assets.Close();
        // The pack is reopened with a single item and Reload is called directly, so that the test
        // can look at the store while the worker is still held up.
        Open(Pack.Commons, [.. RequiredTables.Empty().Select(file =>
            (file.Key, file.Key == "Items.xml" ? "<Items><I ID='1' /></Items>" : file.Value))]);

        // Holding the build lock keeps the worker at the first record.
        lock (DataLock.Build)
        {
            ResourceManager.Reload();
            // IsBuilt has to be read before the list of items is walked, since reading records may
            // build them. The lock is re-entrant, so this thread can do so while the worker waits.
            Assert.Equal((false, false), (Store.GetLazyItemByID(1)!.IsBuilt, Store.ReloadedAll));
            Assert.Equal([1], Ids(Store.allItems));
        }
        // The wait stands outside the lock because the worker needs that lock to finish.
        await Store.IndexBuild;
        Assert.Equal((true, Store.GetItemByID(1)), (Store.ReloadedAll, Store.allItems.Single()));
    }

    [Fact]
    public void ThreadsThatAskTogetherShareOneBuildAndAFailedBuildIsTriedAgain()
    {
        int builds = 0;
        var entry = new LazyResourceNode<object>(SmartXmlNode.Parse("<R ID='1' />"), _ =>
        {
            // The pause makes the parallel callers overlap, so a build that was not shared would
            // be counted more than once.
            Thread.Sleep(20);
            return Interlocked.Increment(ref builds) == 1 ? throw new OverflowException() : new object();
        });

        // The builder's own exception reaches the caller as a DataException that names the record.
        Assert.Contains("ID 1", Assert.Throws<DataException>(entry.GetNode).Message);
        Assert.Single(Enumerable.Range(0, 4).AsParallel().Select(_ => entry.GetNode()).Distinct());
        // One failed build and one good one: the failure is not remembered, and the four callers
        // share a single result.
        Assert.Equal(2, builds);
    }

    [Fact]
    public void TheWorldMapLeadsOnlyToPlacesThatItShows()
    {
        LoadTables(
            Table("Maps", """
                <M ID='1'><GroupID>4</GroupID><CastleID>1</CastleID><Tag>SHOW_IN_WORLD_MAP</Tag></M>
                <M ID='2'><GroupID>-4</GroupID><CastleID>1</CastleID><Tag>PARTY_RAID</Tag><Tag>HARD_RAID</Tag></M>
                <M ID='3'><GroupID>4</GroupID><CastleID>3</CastleID><Tag>HARD_RAID</Tag></M>
                """),
            Table("MapNavigations", """
                <Map ID='3'><NPC ID='7' /></Map> <Map ID='99'><NPC ID='7' /></Map>
                <Map ID='1'>
                  <To MapID='2'>@WORLD</To> <To MapID='3'>@WORLD</To> <To MapID='99'>@world</To>
                  <NPC ID='7' /> <Object Name='HOME' PosX='32' PosY='64' /> <mWidth>48</mWidth>
                </Map>
                """));
        var map = Store.GetLazyMapByID(1)!;

        Assert.Equal([new(2, "@WORLD"), new(99, "@world")], map.enterableFieldList);
        Assert.Equal((new("HOME", 32, 64), 48, 0), (map.objList.Single(), map.mWidth, map.mHeight));
        // Maps of an NPC follow the order of MapNavigations, and map 99 is skipped for want of a
        // record. Maps of a group follow the order of Maps.
        Assert.Equal([3, 1], Ids(Store.GetMapsByNPCID(7)));
        Assert.Equal([1, 3], Ids(Store.GetMapsByGroupID(4)));
        // A negative group is not indexed, so the lookup gives null and not an empty list.
        Assert.Null(Store.GetMapIDsByGroupID(-4));
        // Map 3 has HARD_RAID alone, and both raid tags are needed.
        Assert.Equal([2], Ids(Store.GetPartyRaidHard()));
    }

    [Fact]
    public void AQuestIsListedUnderItsNpcsOnlyIfSomebodyStartsIt()
    {
        LoadTables(Table("Quests", """
            <Q ID='1'><NPC>5</NPC></Q> <Q ID='2'><NPC>5</NPC><CompleteNPC>7</CompleteNPC></Q>
            <Q ID='3'><CompleteNPC>7</CompleteNPC><ShowQuestNPC>3,0</ShowQuestNPC></Q>
            """));

        // Quest 2 appears under its starter 5 and its finisher 7. Quest 3 has no starter, so it is
        // missing from the list of NPC 7.
        Assert.Equal([1, 2], Ids(Store.questNpcs[5]));
        Assert.Equal([2], Ids(Store.questNpcs[7]));
        // The 0 in "3,0" names nobody and gets no entry.
        Assert.Equal([3], Store.showQuestNpcs.Keys);
    }

    [Fact]
    public void SetsSkillsAndCollectionsFitJobAndGender()
    {
        static string Collection(int id, string detail, string more = "") =>
            $"<C ID='{id}'><Category Type1='Equipment' Type2='{detail}' />{more}</C>";
        LoadTables(
            Table("Items", "<I ID='9' />"),
            Table("ItemSets", """
                <S ID='1'><Item ID='9' /></S> <S ID='2'><Item ID='9' /><Job>THIEF</Job><Gender>MALE</Gender></S>
                <S ID='3'><Item ID='9' /><Job>THIEF</Job></S>
                """),
            Table("Skills", """
                <S ID='1'><ExtraMaxLevel>1</ExtraMaxLevel></S> <S ID='2'><Job>THIEF</Job></S>
                <S ID='3'><Job>THIEF</Job><ExtraMaxLevel>1</ExtraMaxLevel></S>
                <S ID='4'><Job>SHAMAN</Job><ExtraMaxLevel>1</ExtraMaxLevel></S>
                """),
            Table("Collections", Collection(1, "Hat") + Collection(2, "Weapon", "<Job>THIEF</Job><Place>8</Place>")
                + Collection(3, "Hat", "<GroupLeader>true</GroupLeader>") + Collection(4, "Hat", "<Gender>MALE</Gender>")
                + Collection(5, "Hat", "<Job>SHAMAN</Job>")));

        // The flag true stands for a male character. Set 2 fits only a male thief, so the female
        // one gets set 3, which names no gender.
        Assert.Equal((2, 3),
            (Store.GetItemSetbyItemDataID(9, true, Job.THIEF)!.id, Store.GetItemSetbyItemDataID(9, false, Job.THIEF)!.id));
        // Set 1 holds the item and names no job, yet a novice gets no set.
        Assert.Null(Store.GetItemSetbyItemDataID(9, true, Job.NOVICE));
        // Skill 2 has no extra level and skill 4 belongs to another job.
        Assert.Equal([1, 3], Ids(Store.GetSkillsByExtraSkill(Job.THIEF)));
        // Without a detail the list runs by detail, hats 1 and 3 before weapon 2. With Detail.None
        // it runs in table order. Collection 4 is for the other gender and 5 for another job.
        Assert.Equal([1, 3, 2], Ids(Store.GetCollectionsByCategory(Category.Equipment, Job.THIEF, false)));
        Assert.Equal([1, 2, 3], Ids(Store.GetCollectionsByCategory(Category.Equipment, Detail.None, Job.THIEF, false)));
        // Collection 3 is a group leader and is left out when leaders are not asked for.
        Assert.Equal(
            [1], Ids(Store.GetCollectionsByGroup(Category.Equipment, Detail.Hat, Job.THIEF, false, 0, importLeader: false)));
        Assert.Equal((2, null), (Store.GetCollectionByPlace(8)!.id, Store.GetCollectionsByPlace(9)));
    }

    [Fact]
    public void ClanColoursGoByPositionAndWhatTheServerNamesWronglyIsTheNearest()
    {
        LoadTables(Table("ClanFlagColors", "<C ID='20' /><C ID='10' />"), Table("ClanFlags", "<F ID='6' /><F ID='5' />"));

        // Positions count from 1 in table order, whatever the IDs are, and one outside the table
        // takes the nearest end: 0 gives the first colour and 3 the last.
        Assert.Equal([20, 20, 10, 10], Enumerable.Range(0, 4).Select(position => Store.GetClanFlagColorByID(position)!.id));
        // Flags go by ID. The unknown ID 1 gets flag 6, the first in the table, although 5 is
        // closer as a number.
        Assert.Equal((5, 6), (Store.GetClanFlagByID(5)!.id, Store.GetClanFlagByID(1)!.id));
        // With an empty table there is nothing to fall back on, so the result is null.
        Assert.Equal((null, null), (Store.GetClanEmblemByID(1), Store.GetClanEmblemColorByID(1)));
    }

    [Fact]
    public void AHiddenPetIsInTheBookOnlyWhileItIsOwned()
    {
        LoadTables(Table("Items", """
            <I ID='1'><Type>PET</Type></I> <I ID='2'><Type>PET</Type><MinGrade>5</MinGrade></I>
            <I ID='3'><Type>PET</Type><Tag>HIDE_PET</Tag></I> <I ID='4'><Type>PET</Type><PetType>RIDE</PetType></I>
            """));
        var hidden = new TPet { pet_data_id = 3 };
        // The cache has to be filled before pets are added or removed.
        Store.CachePetItemsAll();
        Assert.Equal([2, 4, 1], Ids(Store.GetAllPetItems(false)));

        Shell.MyPlayer =
            new MyPlayer(new LoginResult()) { gs_tplayer = new TPlayer { pets = new() { pets = { hidden } } } };
        Store.AddCachePetItem(hidden);
        // Adding the same pet twice must not list it twice.
        Store.AddCachePetItem(hidden);
        Assert.Equal([3, 2, 4, 1], Ids(Store.GetAllPetItems(false)));
        Assert.Equal([3], Ids(Store.GetAllPetItems(true)));
        var owner = Shell.MyPlayer;
        // The cache itself is untouched here. Ownership is judged against the current player at
        // each call, so the hidden pet leaves the book with its owner and returns with him.
        Shell.MyPlayer = new MyPlayer(new LoginResult());
        Assert.Equal([2, 4, 1], Ids(Store.GetAllPetItems(false)));
        Shell.MyPlayer = owner;

        Store.RemoveCachePetItem(hidden);
        // Pet 1 is not hidden, so losing it does not take it out of the book.
        Store.RemoveCachePetItem(new TPet { pet_data_id = 1 });
        Assert.Equal([2, 4, 1], Ids(Store.GetAllPetItems(false)));
    }

    /// <summary>
    /// The name is cut to 14 characters before its tags are removed. "&lt;b&gt;Red&lt;/b&gt; Foxes"
    /// is cut after "Fox", and the tags count towards the length. Without a prefix no space is left
    /// in front.
    /// </summary>
    [Theory]
    [InlineData("<Prefix> Golden </Prefix><Suffix>Wanderers of Mist</Suffix>", "Golden Wandere")]
    [InlineData("<Suffix>Rangers</Suffix>", "Rangers")]
    [InlineData("<Prefix>&lt;b>Red&lt;/b></Prefix><Suffix>Foxes</Suffix>", "Red Fox")]
    public void APartyNameIsCutToFit(string parts, string expected)
    {
        LoadTables(Table("PartyNames", $"<Names>{parts}</Names>"));

        Assert.Equal((expected, ""), (Store.GetRandomPartyName(), Store.GetRandomUsefulTip()));
    }

    [Fact]
    public void ItemNamesAreTakenOutOfChat()
    {
        LoadTables(Table("Items", "<I ID='1'><Name>Sword</Name></I><I ID='2' />"));

        // The text is lower-cased and loses its leading spaces, then the item name is taken out
        // wherever it stands as a word of its own, so "swords" stays whole. Item 2 has no name and
        // must not disturb the search.
        Assert.Equal(("hello ", "swords"), (Store.PreemptItemName("  Hello sword sword"), Store.PreemptItemName("Swords")));
    }

    [Fact]
    public void ASoundIsRegisteredOnlyWithAllItsClipsAndAKnownCategory()
    {
        static string Sound(int id, string category, string clip) => $"""
            <S ID='{id}'><Name>s{id}</Name><Category>{category}</Category><Volume>0.5</Volume>
            <SubItem><AudioClip>Sounds/a.wav</AudioClip></SubItem>
            <SubItem><AudioClip>{clip}</AudioClip><FadeIn>2</FadeIn></SubItem></S>
            """;
        byte[] wave = [.. "RIFF&\0\0\0WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 1, 0, 0x40, 0x1F, 0, 0, 0x80, 0x3E, 0, 0, 2, 0, 16, 0,
            .. "data"u8, 2, 0, 0, 0, 0, 0];
        Open("Sounds", ("a.wav", wave));
        var audio = AudioController.Current;
        // An older item named s2 is registered beforehand, so finding none afterwards shows that
        // the load also removes what it cannot replace.
        audio.AddToCategory(audio.GetCategory("FX")!, new AudioItem("s2"));
        LoadTables(Table("Sounds", Sound(1, "FX", "a.wav") + Sound(2, "FX", "gone.wav") + Sound(3, "Voice", "a.wav")));

        Assert.Equal((0.5f, 2f), (audio.GetAudioItem("s1")!.Volume, audio.GetAudioItem("s1")!.SubItems[1].FadeIn));
        // The records of all three sounds remain in the store, although only s1 reaches the audio
        // controller.
        Assert.Equal((null, null, 3), (audio.GetAudioItem("s2"), audio.GetAudioItem("s3"), Store.GetSounds().Count));
    }

    static IEnumerable<int> Ids(IEnumerable<ResourceBase> records) => records.Select(record => record.id);
}
