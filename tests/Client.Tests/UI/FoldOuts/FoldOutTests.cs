/*
 * Checks widgets that show or change other parts when switched: tabs with fold-outs, a button that
 * opens a list, and a toggle that highlights a text. Each test opens markup, clicks by visible
 * text and compares what can then be seen.
 */
namespace Orvane.Tests;

public sealed class FoldOutTests : WidgetTest
{
    [Fact]
    public void TheFoldOutOfTheChosenTabIsOpenAndPushesTheNextDown()
    {
        var tabs = Open<UITabManager>("""
            <UITabManager with='UIDropdownController' flow='column' size='300'>
              <UIDropdownToggle text='Weapons'><Button text='Swords' /></UIDropdownToggle>
              <UIDropdownToggle text='Clothes'><Button text='Hats' /></UIDropdownToggle>
            </UITabManager>
            """);
        Assert.Equal((true, false), (Sees("Swords"), Sees("Hats")));
        // Taken while Weapons is open. Y grows upwards, so when Weapons folds up, Clothes rises by
        // 52.
        float below = WaitFor("Clothes").At.Y;

        Click("Clothes");
        Pass(0.2);
        Press(Key.Down, Key.Enter);
        Pass(0.2);
        Assert.Equal((false, true), (Sees("Swords"), Sees("Hats")));
        Assert.Equal((1, below + 52), (tabs.CurrentIndex, WaitFor("Clothes").At.Y));
    }

    [Fact]
    public void AListButtonShowsItsButtonsAndThoseAddedLater()
    {
        var more = Open<ToggleListButton>("""
            <Column name='list'><Button text='Sell' /></Column>
            <ToggleListButton text='More' buttonList='list' stateOffObjectList='hint' />
            <Label name='hint' text='Closed' />
            """);
        more.SetTurnOnOffCallBack(button => Calls.Add(button.IsOn));
        // Index 0 puts Wear before Sell. Both stay hidden until the click, which also hides the
        // hint.
        more.AddButton(Template.Of("<Button text='Wear' />").Create(), 0);
        Assert.Equal(["More", "Closed"], Texts);

        Click("More");
        // The button is already on, so this must not call back a second time.
        more.SetTurnOn(true);
        Assert.Equal(["Wear", "Sell", "More"], Texts);
        Assert.Equal([true], Calls);
    }

    [Fact]
    public void AHighlightFollowsItsToggle()
    {
        var words = Open<Label>(
            "<Toggle Toggle_Highlight.graphics='words' Toggle_Highlight.textBrightness='0.5'>"
                + "<Label name='words' text='Hi' /></Toggle>");
        Assert.Equal(0.5f, words.Alpha);
        Click("Hi");
        Assert.Equal(1, words.Alpha);
    }
}
