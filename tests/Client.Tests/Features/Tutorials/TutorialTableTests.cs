/*
 * Holds the tutorials' tables of places and waits against the real screens and scripts. The place
 * tests start with the keys of one prefix, bring screens up, and let Cross remove each key that
 * can be located, so whatever remains at the end is a broken entry. Windows are opened one by one
 * from their samples, while panels are unveiled within one running scene. The other two tests
 * compare the scripts and the step types with the tables.
 */
namespace Orvane.Tests;

/// <summary>The two tables through which the tutorials' scripts reach into other screens.</summary>
public sealed class TutorialTableTests : ScreenTest
{
    const double SecondsUntilShown = 2;

    /// <summary>Ways to bring up what the HUD hides at first.</summary>
    static readonly Action<Scene_Game>[] unveilings =
    [
        static _ => { },
        static _ => Panel_Items_Bag_2.Get()!.Show(true),
        static scene => scene.OnClickToggleHP(),
        static scene => scene.OnClickToggleMP(),
        static scene => scene.panelMainMenu.SetActive(true),
        static _ => Scene_Game.FindPanel<Panel_Emoticons>()!.SetActive(true),
        static _ => Panel_SideMenu.SetActive<Panel_DeadSpawn>(true),
    ];

    public static TheoryData<string> Windows => [.. PrefixesOf(isWindow: true)];

    public static TheoryData<string> Panels => [.. PrefixesOf(isWindow: false)];

    [Theory]
    [MemberData(nameof(Windows))]
    public void EveryPlaceIsFoundInItsWindow(string prefix)
    {
        // A fresh set for this run, which Cross empties in place.
        var missing = KeysOf(prefix);
        var screens = GroupsOf(prefix).Select(group => group.Screen).ToList();
        // A window without a sample is not opened, so its keys stay in missing and fail the test.
        var samples = TypeScanner.CreateAll<ISample>().Where(sample => screens.Contains(sample.Screen));
        FakeServer.Get();
        foreach (var sample in samples)
        {
            sample.Prepare();
            var window = Shell.ShowPopup(sample.Screen.Name)!;
            sample.Fill(window.Object);
            Cross(missing);
            window.Hide();
        }
        Assert.Empty(missing);
    }

    [Theory]
    [MemberData(nameof(Panels))]
    public void EveryPlaceIsFoundInItsPanel(string prefix)
    {
        var missing = KeysOf(prefix);
        FakeServer.Get();
        var scene = SampleScene.Enter();
        // TakeWhile is lazy: the count is checked again before each step, and the rest are skipped
        // once everything is found.
        foreach (var unveil in unveilings.TakeWhile(_ => missing.Count > 0))
        {
            unveil(scene);
            Cross(missing);
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void EveryScriptPointsAtKnownPlaces()
    {
        var keys = ResourceManager.Get().cachedQuests_Tutorial.SelectMany(tutorial => StepsOf(tutorial.acceptPattern?.Get()))
            .Where(step => step.type == QuestPatternType.EMPHASIS_TOUCH).Select(step => step.parent!).ToList();

        // Without this the next assertion would pass on an empty list.
        Assert.NotEmpty(keys);
        Assert.DoesNotContain(keys, key => !TutorialTargets.Groups.Any(group => group.Knows(key)));
    }

    [Fact]
    public void EveryWaitHasAnEvent()
    {
        var kinds = Enum.GetValues<QuestPatternType>()
            .Where(kind => kind is >= QuestPatternType.WAIT_ITEM_USED and < QuestPatternType.UNKNOWN);

        // Two look for themselves, and one never ends.
        QuestPatternType[] others =
            [QuestPatternType.WAIT_ITEM_IN_BAG, QuestPatternType.WAIT_GOT_SKILL_POINTS, QuestPatternType.WAIT_MOVE_UNIT];
        // Except keeps the order of the enum's values, so the exceptions must be listed in that
        // order too.
        Assert.Equal(others, kinds.Except(TutorialWaits.Table.Select(row => row.Step)));
    }

    /// <summary>
    /// Flattens the tree with each step ahead of its children. A null list, as for a tutorial
    /// without a pattern, ends the recursion.
    /// </summary>
    static IEnumerable<QuestPattern> StepsOf(List<QuestPattern>? steps) =>
        (steps ?? []).SelectMany(step => StepsOf(step.children).Prepend(step));

    /// <summary>
    /// Distinct is needed because several groups may share a prefix, and each prefix should be one
    /// test case.
    /// </summary>
    static IEnumerable<string> PrefixesOf(bool isWindow) => TutorialTargets.Groups
        .Where(group => group.Screen.IsAssignableTo(typeof(UIPopup)) == isWindow).Select(group => group.Prefix).Distinct();

    static IEnumerable<TutorialPlaces> GroupsOf(string prefix) => TutorialTargets.Groups.Where(group => group.Prefix == prefix);

    static HashSet<string> KeysOf(string prefix) => [.. GroupsOf(prefix).SelectMany(group => group.Keys)];

    /// <summary>Crosses out what can be found now. A place that is a cell is tried with whatever it might be the cell of.</summary>
    void Cross(HashSet<string> missing)
    {
        // Screens get time to appear before anything is looked up.
        Pass(SecondsUntilShown);
        int[] ids =
        [
            .. MyPlayer.Get()?.GetBagItems(ItemIDs.GAME_BAG).Select(item => item.data_id) ?? [],
            .. ResourceManager.Get().allMaps.Select(map => map.id),
        ];
        // One id that leads to an object is enough. With no ids at all nothing would be crossed
        // out, not even a place that is no cell.
        missing.RemoveWhere(key => ids.Any(id =>
            TutorialTargets.Groups.Any(group => group.Covers(key) && group.Locate(new(key, id, default)) != null)));
    }
}
