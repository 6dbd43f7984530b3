namespace Orvane.Tests;

public sealed class GuideConditionTests : ScreenTest
{
    const int UpgradeGuide = 912;

    [Theory]
    [InlineData(Popup_Advance.TAB_UPGRADE, true)]
    [InlineData(Popup_Advance.TAB_ENCHANT, false)]
    public void TheGuideToUpgradingIsForItsOwnTabAndAskingForItClosesNothing(int tab, bool isOffered)
    {
        FakeServer.Get();
        var player = SamplePlayer.LogIn(static login => login.quests.RemoveAll(static held => held.data_id == UpgradeGuide));
        Popup_Advance.Show(tab);
        var dialog = Shell.ShowPopup<Popup_Alert>();
        Pass(0.5);

        Assert.Equal((isOffered, true), (player.quest.CanQuestStart(UpgradeGuide), dialog.IsOpen));
    }
}
