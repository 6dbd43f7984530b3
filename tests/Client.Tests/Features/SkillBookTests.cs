/*
 * Opens the skill window and clicks its tabs, page 1 before page 0, so that each click changes the
 * page and the described skill must follow.
 */
namespace Orvane.Tests;

public sealed class SkillBookTests : ScreenTest
{
    [Fact]
    public void WhatIsDescribedAndCanBeLearnedIsOnThePageThatIsShown()
    {
        SamplePlayer.LogIn();
        var book = Shell.ShowPopup<Popup_Skills>();
        Pass(0.3);

        for (int page = 1; page >= 0; page--)
        {
            Click(book.tab.buttons[page].Rect.World.Center);
            Pass(0.3);
            Assert.Equal(page, Popup_Skills.GetTabIndex(book.gs_skillDataID));
        }
    }
}
