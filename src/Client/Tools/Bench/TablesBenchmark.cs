/*
 * Writes XML tables for a grown game into a pack in memory, loads them as the game would, and then
 * looks items up by id. The pack has to be open before ResourceManager.Reload, and the index build
 * has to be over before the records are counted and looked up. Generate puts the files together
 * from Table, which calls Item, Skill or Quest for one record after another.
 */
using System.Diagnostics;
using System.Text;

namespace Orvane;

/// <summary>How long a grown game's tables take to load, and what a look-up costs.</summary>
public sealed class TablesBenchmark : IBenchmark
{
    const int Items = 10_000, Skills = 2_000, Quests = 3_000;
    const int Lookups = 1_000_000;

    static readonly string Dialogue =
        string.Concat(Enumerable.Repeat("""<Text Speaker="204_0">Will you see to them for me?</Text>""", 6));

    public string Name => "tables";

    public IEnumerable<Figure> Measure()
    {
        OpenGeneratedPack();
        // Clears away what generating the text left behind, so that collecting it does not fall
        // into the timed part.
        GC.Collect();

        // The first load of the process, as at the start of the game: compiling the readers counts.
        long before = GC.GetTotalAllocatedBytes();
        var watch = Stopwatch.StartNew();
        ResourceManager.Reload();
        var store = ResourceManager.Get();
        // Taken before the wait, because the index build may still be running when Reload returns.
        // The second reading includes this one, so the two must not be added up.
        double parsed = watch.Elapsed.TotalMilliseconds;
        store.IndexBuild.Wait();
        double ready = watch.Elapsed.TotalMilliseconds;
        // Counts everything allocated on all threads since the start, whether or not it is still
        // in use, in units of 1,048,576 bytes.
        double megabytes = (GC.GetTotalAllocatedBytes() - before) / (double)(1 << 20);
        // Records that were dropped would make the load look quicker than it is, so a wrong count
        // ends the benchmark before it yields a figure.
        if (!store.ReloadedAll || (store.allItems.Count, store.allSkills.Count, store.allQuests.Count) != (Items, Skills, Quests))
            throw new InvalidOperationException("Some of the generated records did not load.");

        yield return new Figure("10,000 items, 2,000 skills, 3,000 quests: usable by id", parsed, "ms", 1000);
        yield return new Figure("the same with every record built and indexed", ready, "ms", 1000);
        // The time follows this figure, which unlike the time does not depend on what else the machine is doing.
        yield return new Figure("memory taken on the way", megabytes, "MB", 100);
        yield return new Figure("garbage of a million look-ups by id", GarbageOfLookups(store), "bytes", 0);
    }

    static void OpenGeneratedPack()
    {
        Assets.Open(
            Pack.InMemory(Pack.Commons, Generate().ToDictionary(file => file.Key, file => Encoding.UTF8.GetBytes(file.Value))));
        Localizer.Get().Initialize();
    }

    /// <summary>
    /// Counts the bytes of this thread alone, so work on other threads does not show in the figure.
    /// </summary>
    static long GarbageOfLookups(ResourceManager store)
    {
        // The first round lets the runtime finish compiling, which allocates a little itself, and a collection
        // that is still running in the background would be counted too.
        LookUp();
        GC.Collect();
        long before = GC.GetAllocatedBytesForCurrentThread();
        LookUp();
        return GC.GetAllocatedBytesForCurrentThread() - before;

        void LookUp()
        {
            // The ids run from 0 to 19,999 while the items have 1 to 10,000, so half of the
            // look-ups find nothing, and misses are measured as well as hits. Each id comes up 50
            // times.
            for (int i = 0; i < Lookups; i++)
                GC.KeepAlive(store.GetItemByID(i % (Items * 2)));
        }
    }

    static Dictionary<string, string> Generate()
    {
        // Begins with the tables the game cannot do without, and then puts generated ones under
        // four of the names.
        var files = RequiredTables.Empty();
        files["Items.xml"] = Table("Items", Items, Item);
        files["Skills.xml"] = Table("Skills", Skills, Skill);
        files["Quests.xml"] = Table("Quests", Quests, Quest);
        // Two strings for each item, so 20,000 in all.
        files["Strings.xml"] =
            Table("Strings", Items, id => $"""<S Key="Item_Name_{id}">Blade {id}</S><S Key="Item_Name_{id}_Korean">검 {id}</S>""");
        return files;
    }

    /// <summary>
    /// Ids begin at 1 and have no gaps, which the look-ups and the references between records count
    /// on.
    /// </summary>
    static string Table(string root, int count, Func<int, string> record) =>
        $"<{root}>\n{string.Join('\n', Enumerable.Range(1, count).Select(record))}\n</{root}>";

    /// <summary>
    /// The remainders spread the values over the records: item 61 gets type 1, MinGrade 1 and
    /// material 12. Materials stay within 1 to 50, so they name items that exist.
    /// </summary>
    static string Item(int id) => $"""
        <Item ID="{id}">
          <Name>Blade</Name> <Desc>A plain blade that has seen {id} winters and is none the worse for them.</Desc>
          <Type>{(ResourceItemType)(id % 60)}</Type> <Job>WARRIOR</Job> <Tag>RARE</Tag> <Tag>UPGRADE_ITEM</Tag>
          <MinGrade>{id % 3}</MinGrade> <MaxGrade>5</MaxGrade> <Sprite>Items/item_{id}.png</Sprite>
          <EquipSprite>Units/equip_{id}_m.png</EquipSprite> <EquipSprite Level="101">Units/equip_{id}_f.png</EquipSprite>
          <Option1>ATTACK</Option1> <Option1StatList Level="0">10,12,14,17,20,24,29,35,42,50</Option1StatList>
          <Option2>STR</Option2> <Option2Stat Level="1" Increment="0.5">3</Option2Stat>
          <Material ID="{id % 50 + 1}" Count="3" /> <Material ID="1" Count="{id}" />
        </Item>
        """;

    static string Skill(int id) => $"""
        <Skill ID="{id}">
          <Name>Cleave {id}</Name> <Desc Level="1">Strikes all who stand in front.</Desc> <Job>WARRIOR</Job> <Tag>SPLASH</Tag>
          <TargetType>ENEMY</TargetType> <TargetRange>64</TargetRange> <CoolTimeList Level="1">3,3,2.5,2.5,2</CoolTimeList>
          <ConsumeMP Level="1" Increment="2">10</ConsumeMP> <MinDamageList Level="1">10,20,30,40,50</MinDamageList>
          <HitEffectPath>FXs/Prefabs/FX_Hit.prefab</HitEffectPath> <ExtraMaxLevel>{id % 4}</ExtraMaxLevel>
        </Skill>
        """;

    /// <summary>
    /// Quest 200 begins at NPC 1 and ends at NPC 51. The reward ids, 1 and 3, are among the
    /// generated items.
    /// </summary>
    static string Quest(int id) => $"""
        <Quest ID="{id}">
          <Name>Errand {id}</Name> <Desc>The boars are in the turnips again.</Desc> <Type>MAIN</Type> <Tag>DAILY</Tag>
          <NPC>{id % 200 + 1}</NPC> <CompleteNPC>{id % 150 + 1}</CompleteNPC> <MapID>1101</MapID>
          <Conversation><Start>{Dialogue}</Start><Complete><Text Speaker="204_1">Well done.</Text></Complete></Conversation>
          <Objective Type="HUNTING" ID="301" Count="10" />
          <Reward ID="1" Count="100" /> <Reward ID="3" Count="250" />
        </Quest>
        """;
}
