using static Orvane.GameEventType;
using static Orvane.QuestPatternType;

namespace Orvane;

// The script under way: lists of steps within lists, of which each runs until it has to wait for something.
public sealed partial class Panel_Tutorials
{
    const string MainMenuScope = "MAINMENU", TravelScope = "POPUP_TRAVEL", MatchingScope = "POPUP_PARTYMATCHING";

    /// <summary>The call stack: the outer lists, and the step with which each continues.</summary>
    readonly Stack<Enclosing> enclosing = [];

    List<QuestPattern>? _patterns;
    int _curIndex, _triggerCount, stepsTaken;
    long _delayID = CoroutineManager.None;

    /// <summary>The step that was carried out last: the one that waits, if the script waits.</summary>
    public QuestPattern? currentPattern { get; private set; }

    /// <summary>The steps under way belong to a screen. What opens meanwhile lies over that.</summary>
    public bool HasScope => enclosing.Any(static outer => outer.Screen != "");

    /// <summary>Whether the steps under way belong to that screen, so that they begin again when it is closed.</summary>
    public bool IsTutorialPopup(UIPopup popup) => enclosing.Count > 0 && IsScope(ScopeOf(popup.GetType()));

    /// <summary>Goes on with the next step, and those after it until one has to wait.</summary>
    public void DoPattern()
    {
        while (true)
        {
            if (_patterns?.GetSafe(_curIndex) is not { type: not UNKNOWN } step)
            {
                if (enclosing.TryPop(out var outer))
                {
                    _patterns = outer.Steps;
                    _curIndex = outer.Next;
                    continue;
                }
                currentPattern = null;
                if (currentTutorial == null)
                    ClearTutorialObjects();
                return;
            }

            _curIndex++;
            currentPattern = step;
            _doPatternFirst = true;
            int taken = ++stepsTaken;
            var then = Perform(step);
            // A step may close a screen, and so begin a list again that by now waits elsewhere.
            if (then == Then.Wait || taken != stepsTaken)
                return;
            if (then == Then.Children)
            {
                enclosing.Push(new(_patterns, _curIndex, step.type == POPUP_TUTORIAL ? ScopeOf(step.param1) : ""));
                _patterns = step.children;
                _curIndex = 0;
            }
        }
    }

    static string ScopeOf(Type screen) => ScopeOf(screen.Name);

    static string ScopeOf(string? name) => name?.ToUpperInvariant() ?? "";

    bool IsScope(string name) => enclosing.Any(outer => outer.Screen == name);

    void RunScript(List<QuestPattern>? steps)
    {
        _patterns = steps ?? [];
        _curIndex = 0;
        DoPattern();
    }

    void ClearScript()
    {
        StopMoveCheck();
        enclosing.Clear();
        _patterns = null;
        currentPattern = null;
        _triggerCount = 0;
    }

    void ClearDelay() => _delayID = CoroutineManager.Stop(_delayID);

    void StopRoutines()
    {
        ClearDelay();
        StopMoveCheck();
        StopEmphasis();
    }

    Then WaitFor(float seconds)
    {
        ClearDelay();
        if (seconds <= 0)
            return Then.Next;
        _delayID = CoroutineManager.WaitForSeconds(DoPattern, seconds);
        return Then.Wait;
    }

    /// <summary>Lets the script pass only after it has reached this step that many times.</summary>
    Then CountTo(int count)
    {
        bool isDue = _triggerCount == count;
        _triggerCount = isDue ? 0 : _triggerCount + 1;
        return isDue ? Then.Next : Then.Wait;
    }

    [OnEvent(POPUP_REMOVED)]
    void OnScreenClosed(UIPopup popup)
    {
        CheckPopupRemoved(ScopeOf(popup.GetType()));
        RefreshTutorial();
    }

    [OnEvent(HIDE_MAIN_MENU)]
    void OnMainMenuClosed() => CheckPopupRemoved(MainMenuScope);

    /// <summary>The steps that need a screen begin again when it has been closed.</summary>
    void CheckPopupRemoved(string name)
    {
        if (name == TravelScope && IsScope(MatchingScope) && Shell.GetPopup<Popup_PartyMatching>() != null)
            return;
        if (name == MatchingScope && IsScope(TravelScope))
            name = TravelScope;
        if (!IsScope(name))
            return;

        while (enclosing.Peek().Screen != name)
            _patterns = enclosing.Pop().Steps;
        _curIndex = 0;
        ClearShown();
        DoPattern();
    }

    /// <summary>What comes after a step.</summary>
    enum Then { Next, Children, Wait }

    sealed record Enclosing(List<QuestPattern>? Steps, int Next, string Screen);
}
