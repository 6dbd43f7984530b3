namespace Orvane;

/// <summary>The ways in which the shell treats a few screens differently from all the others.</summary>
[Flags]
public enum PopupKind
{
    Ordinary = 0,

    /// <summary>The player keeps control under it, whatever its <see cref="UIPopup.blockRaycasts"/> says.</summary>
    LeavesControl = 1,

    /// <summary>It counts as open for the back key, whatever its <see cref="UIPopup.ignoreEscape"/> says.</summary>
    Overlay = 2,

    /// <summary>It belongs to the HUD rather than to a feature.</summary>
    Hud = 4,

    /// <summary>It closes without <see cref="GameEventType.POPUP_REMOVED"/>.</summary>
    ClosesUnannounced = 8,

    /// <summary>It closes when the player enters a raid, a dungeon or a quest's own field.</summary>
    ClosesInDungeons = 16,

    /// <summary>It is the tutorials' own: it opens over them, and so does what opens while it is there.</summary>
    Guide = 32,

    /// <summary>A tutorial that needs it keeps it open, unless the player agrees to skip the tutorial.</summary>
    KeptByTutorial = 64,

    /// <summary>It is about the room that the player is in, and closes when they come to another.</summary>
    ClosesElsewhere = 128,

    /// <summary>
    /// It opens without the player's own press. Whoever types goes on, no key answers it, and at first no press counts. If it leaves
    /// control too, it has no veil and stands aside.
    /// </summary>
    Unsolicited = 256,

    /// <summary>
    /// Somebody waits for its answer: what makes room for another window leaves it, and what closes it by force answers no.
    /// </summary>
    Awaited = 512,

    /// <summary>It only tells the player something, and play goes on under it.</summary>
    Notice = LeavesControl | Overlay,

    /// <summary>Another player or the server asks something, and play goes on under it.</summary>
    Question = Unsolicited | LeavesControl | Awaited,
}
