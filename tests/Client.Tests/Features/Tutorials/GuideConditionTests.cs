/*
 * Checks when a tutorial quest may start: by the tab that is open, or by an event raised while
 * another popup lies on the screen. Both tests strip the guide from the login's quests first,
 * since a quest the player already holds would spoil the question.
 */
using System.Xml.Linq;

namespace Orvane.Tests;

public sealed class GuideConditionTests : ScreenTest
{
    const int UpgradeGuide = 912;

    [Theory]
    [InlineData(Popup_Advance.TAB_UPGRADE, true)]
    [InlineData(Popup_Advance.TAB_ENCHANT, false)]
    public void TheGuideToUpgradingIsForItsOwnTabAndAskingForItClosesNothing(int tab, bool isOffered)
    {
        // Called for its effect: it connects the client before the login.
        FakeServer.Get();
        var player = SamplePlayer.LogIn(static login => login.quests.RemoveAll(static held => held.data_id == UpgradeGuide));
        Popup_Advance.Show(tab);
        var dialog = Shell.ShowPopup<Popup_Alert>();
        Pass(0.5);

        // The tuple is evaluated from left to right, so IsOpen is read after CanQuestStart and
        // shows whether asking has closed the dialog.
        Assert.Equal((isOffered, true), (player.quest.CanQuestStart(UpgradeGuide), dialog.IsOpen));
    }

    [Fact]
    public void AGuideForAnEventIsOfferedOverTheWindowInWhichItHappens()
    {
        const int Guide = 999;
        // The quest is slipped in while Quests.xml loads, so it has to be registered before the
        // login and the scene.
        LongTables.Load(static (file, table) =>
        {
            if (file == "Quests.xml")
                table.Add(XElement.Parse($"""
                    <Quest ID='{Guide}'>
                      <Type>ETC</Type><Tag>TUTORIAL_QUEST</Tag><Tag>AUTO_START_TUTORIAL</Tag><Objective Type='TUTORIAL' />
                      <Condition>
                        <SubCondition><Param Type='DISPATCH_EVENT' Name='TOUCH_ADVANCE_REAPIR_TAB' /></SubCondition>
                      </Condition>
                      <Conversation><Accept><Label>Mend it here.</Label></Accept></Conversation>
                    </Quest>
                    """));
        });
        FakeServer.Get();
        SamplePlayer.LogIn(static login => login.quests.RemoveAll(static held => held.data_id == Guide));
        SampleScene.Enter();
        Shell.ShowPopup<Popup_Alert>();

        // The event is raised with the alert still open, and the guide must become current without
        // waiting for it to close.
        Shell.DispatchEvent(GameEventType.TOUCH_ADVANCE_REAPIR_TAB);

        Assert.Equal(Guide, Panel_Tutorials.Instance!.currentTutorial?.id);
    }
}
