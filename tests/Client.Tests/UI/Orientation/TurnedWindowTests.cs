/*
 * Turns the window between landscape and portrait while screens and widgets are open, and compares
 * what they show or hold afterwards. A test either sets up a state, runs TurnThereAndBack and
 * looks again, or turns once and measures in the new form. Time moves on by hand through Pass,
 * which gives layout and animation their chance to settle.
 */
namespace Orvane.Tests;

/// <summary>What was chosen, typed or looked at is still there when the window has turned, and when it has turned back.</summary>
public sealed class TurnedWindowTests : ScreenTest
{
    [Fact]
    public void TheExchangeKeepsItsSearchAndWhatIsTyped()
    {
        SampleMarket.Open();
        Popup_ItemExchange.Show();
        Pass(0.5);
        var window = Shell.GetPopup<Popup_ItemExchange>()!;
        window.OnSearchProductStep3(40102, 0);
        WaitFor("20.5 each");
        Click(window.inputKeyword.Rect.World.Center);
        Type("Pe");

        TurnThereAndBack();

        Assert.True(Sees("20.5 each"));
        Assert.Equal(("Pe", true), (window.inputKeyword.Text, window.inputKeyword.HasFocus));
    }

    [Fact]
    public void AHalfTypedPriceStays()
    {
        SampleMarket.Open();
        var dialog = Shell.ShowPopup<Popup_ItemExchange_Registration>();
        dialog.Initialize(null, SampleMarket.Listing().item!, ItemIDs.GAME_BAG, sellableCount: 10, sellingCount: 0);
        Pass(0.5);
        dialog.OnClickInputPrice();
        Type("77");

        TurnThereAndBack();

        Assert.True(Sees("77"));
    }

    [Fact]
    public void AMapShowsTheSamePart()
    {
        var map = Build<ZoomableMap>("<ZoomableMap at='fill' covers='true' />");
        map.SetMap(new Vector2(1000, 1000), maxZoom: 4, zoom: 2);
        map.CenterOn(new Vector2(400, 700));
        Pass(0.2);
        // Read after the map has had time to settle, so that two resting places are compared.
        var before = map.Position;

        TurnThereAndBack();

        Assert.Equal(before.X, map.Position.X, 1f);
        Assert.Equal(before.Y, map.Position.Y, 1f);
    }

    /// <summary>
    /// The strip is 3 × 300 = 900 wide. That fits the landscape window of 1280 but not the portrait
    /// one of 720, so after the turn the third tab is in view only if the strip has scrolled.
    /// </summary>
    [Fact]
    public void TheChosenTabOfALongStripStaysInView()
    {
        var tabs = Build("""
            <Column at='fill'>
              <ScrollView axis='horizontal' width='fill'>
                <UITabManager name='tabs'><Button width='300' /><Button width='300' /><Button width='300' /></UITabManager>
              </ScrollView>
            </Column>
            """).Get<UITabManager>("tabs")!;
        tabs.SetCurrentIndex(2);
        AssertIsSeen();
        TurnWindow();
        AssertIsSeen();

        void AssertIsSeen()
        {
            Pass(1);
            var view = tabs.Object.Parent!.Rect.World;
            Assert.InRange(tabs.buttons[2].Rect.World.Right, view.X, view.Right + 1);
        }
    }

    /// <summary>
    /// The pitch is the cell's height plus the gap: 60 + 2 = 62 in landscape, and 50 + 2 = 52 once
    /// portrait.height takes over.
    /// </summary>
    [Fact]
    public void AGridTakesTheSizeThatItsCellsHaveInTheNewForm()
    {
        var list = Build<UIScrollList>(
            "<UIScrollList at='fill' columns='1' gap='2'><Button height='60' portrait.height='50' /></UIScrollList>");
        list.RefreshByDataCount(3);
        Pass(0.2);

        Assert.Equal(62, Pitch(), 0.1f);
        TurnWindow();
        Assert.Equal(52, Pitch(), 0.1f);

        // Y grows upwards, so the first row minus the second gives a positive distance.
        float Pitch() => list.GetObject(0)!.Parent!.Rect.AnchoredPosition.Y - list.GetObject(1)!.Parent!.Rect.AnchoredPosition.Y;
    }

    void TurnThereAndBack()
    {
        TurnWindow();
        Pass(0.5);
        TurnWindow();
        Pass(0.5);
    }
}
