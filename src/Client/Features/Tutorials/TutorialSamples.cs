/*
 * Fills the tutorial popups and the guide panel with fixed content so that each can be shown by
 * itself. Each sample overrides Fill, which calls the same entry method that the game uses, and
 * the completed variant changes only the IsCompleted that the inherited Fill reads.
 */
namespace Orvane;

class Popup_TutorialSample : Sample<Popup_Tutorial>
{
    /// <summary>
    /// Must be a quest that has data, or Popup_Tutorial.Initialize returns before it fills
    /// anything.
    /// </summary>
    protected const int Wear = 903;

    protected virtual bool IsCompleted => false;

    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_Tutorial offer) =>
        offer.Initialize(new TQuest { data_id = Wear }, complated: IsCompleted, null);
}

sealed class Popup_TutorialDoneSample : Popup_TutorialSample
{
    protected override bool IsCompleted => true;
}

sealed class Popup_SkipGuideSample : Sample<Popup_SkipGuide>
{
    protected override void Fill(Popup_SkipGuide question) => question.SetDesc("Skip_Guide_Desc_F".L("First Steps"));
}

sealed class Popup_Tutorial_AskSample : Sample<Popup_Tutorial_Ask>
{
    protected override void Fill(Popup_Tutorial_Ask question) => question.Initialize("Alert_Tutorial_Skip".L(), null);
}

sealed class Popup_Tutorial_TootipSample : Sample<Popup_Tutorial_Tootip>
{
    /// <summary>
    /// Time 0 starts no timer, so the hint stays until it is hidden, placed 200 by 200 from the
    /// lower left corner.
    /// </summary>
    protected override void Fill(Popup_Tutorial_Tootip hint) =>
        hint.Initialize(0, "Quest_Desc_902".L(), new Vector2(200, 200), anchorBottom: true);
}

/// <summary>The guide points at the bag's button and speaks.</summary>
sealed class Panel_TutorialsSample : SceneSample<Panel_Tutorials>
{
    protected override void Fill(Panel_Tutorials guide) => guide.StartTutorial(903);
}
