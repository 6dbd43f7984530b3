/*
 * Compares the parents of popups to learn on which layer each one opens. A question must share the
 * layer of the screen beneath it, whether that screen opened over a guide or was lifted later by
 * name.
 */
namespace Orvane.Tests;

/// <summary>Dialogs of the tutorials lie over other screens, and what opens over them may outlast them.</summary>
public sealed class GuideLayerTests : ScreenTest
{
    [Fact]
    public void AQuestionLiesOverTheScreenThatAsksItAlsoAfterTheGuideHasClosed()
    {
        FakeServer.Get();
        SampleScene.Enter();
        var guide = Shell.ShowPopup<Popup_SkipGuide>();
        var screen = Shell.ShowPopup<Popup_Alert>();
        // The guide closes first, so the question can take its layer only from the screen that is
        // still open.
        guide.Hide();
        var question = Shell.ShowPopup<Popup_ItemCount2>();

        Assert.Same(screen.Object.Parent, question.Object.Parent);
        screen.Hide();
        question.Hide();
        // With both closed, a new question must not stay on the raised layer.
        Assert.NotSame(screen.Object.Parent, Shell.ShowPopup<Popup_ItemCount2>().Object.Parent);
    }

    [Fact]
    public void AQuestionLiesOverTheScreenThatAGuideHasLifted()
    {
        FakeServer.Get();
        SampleScene.Enter();
        var screen = Shell.ShowPopup<Popup_Alert>();
        Shell.SetPopupParentForTutorial(nameof(Popup_Alert));

        Assert.Same(screen.Object.Parent, Shell.ShowPopup<Popup_ItemCount2>().Object.Parent);
    }
}
