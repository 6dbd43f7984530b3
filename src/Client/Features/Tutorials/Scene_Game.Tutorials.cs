namespace Orvane;

// What tutorials ask of the scene.
public sealed partial class Scene_Game
{
    readonly Panel_Tutorials panelTutorials = null!;

    /// <summary>A tutorial that runs takes the back key, unless one of its own questions is open.</summary>
    bool SkipTutorialOnBack()
    {
        if (!panelTutorials.IsTutorialDoing() || Shell.popups.Any(static open => open.Is(PopupKind.Guide)))
            return false;
        panelTutorials.SkipOnBack();
        return true;
    }

    /// <summary>Tutorials rest during a cut scene, and the next may begin after it.</summary>
    void RefreshTutorials(bool isCutScene)
    {
        bool wasResting = !panelTutorials.Object.ActiveSelf;
        panelTutorials.SetActive(!isCutScene);
        if (wasResting && !isCutScene)
            panelTutorials.RefreshTutorial();
    }

    /// <summary>Waits until the notice of the last tutorial's reward has been closed.</summary>
    void ShowEventsAfterTutorial()
    {
        if (Shell.GetPopup<Popup_Tutorial>() is { IsCompleted: true } news)
            news.SetOnClose(HandleEventPopup_PlayerLoggedin);
        else
            HandleEventPopup_PlayerLoggedin();
    }
}
