using static Orvane.GameEventType;

namespace Orvane;

// Where the guide's words and its skip button stand: in places that the HUD keeps for them, and while a window is open, over that.
public sealed partial class Panel_Tutorials
{
    const float WordsGap = 8;

    /// <summary>Null while the guide says nothing.</summary>
    public Component? Words => objLabel.Object.ActiveInTree ? objLabel : null;

    /// <summary>Over the quick slots, or in portrait under the tracker.</summary>
    static (Spot At, Edges Margin) WordsInPlay =>
        SuperLayoutElement.landscape ? (Spot.Bottom, new Edges(0, 0, 74, 0)) : (Spot.Top, new Edges(192, 0, 0, 0));

    /// <summary>Beside the party, or in portrait between a target and the tracker; there the bag lies over both.</summary>
    static (Spot At, Edges Margin) SkipInPlay =>
        SuperLayoutElement.landscape ? (Spot.TopLeft, new Edges(116, 0, 0, 204))
        : Bag is { isOpen: true } ? (Spot.Top, new Edges(61, 0, 0, 0))
        : (Spot.TopLeft, new Edges(118, 0, 0, 8));

    /// <summary>Over the title line, and in portrait above the window's name.</summary>
    static (Spot At, Edges Margin) SkipOverWindow =>
        (Spot.Top, new Edges(SuperLayoutElement.landscape ? 12 : 1, 0, 0, 0));

    [OnEvent(SHOW_POPUP, HIDE_POPUP, POPUP_REMOVED, SHOW_ITEM_PANEL, HIDE_ITEM_PANEL, SCREEN_ORIENTATION_CHANGED)]
    void PlaceWords()
    {
        bool isInPlay = !Shell.IsBlockControl;
        (objLabel.At, objLabel.Margin) = isInPlay ? WordsInPlay : (Spot.Center, default);
        objLabel.Offset = new Vector2(0, isInPlay ? 0 : wordsRise);
        var skip = objSkipGuide.Object.Box;
        bool isTalking = Shell.GetPopup<Popup_NPCSay>()?.IsOpen == true;
        (skip.At, skip.Margin) = isInPlay || isTalking ? SkipInPlay : SkipOverWindow;
    }

    /// <summary>Over a window, words that would hide what they speak of go above it, or else below.</summary>
    void KeepWordsOff(Rect spot)
    {
        if (!Shell.IsBlockControl || !objLabel.Object.ActiveInTree)
            return;
        var panel = Rect.Local;
        var words = new Rect(panel.Center + new Vector2(0, wordsRise), default)
            .Grow(objLabel.Object.Rect.Size / 2 + new Vector2(WordsGap));
        float above = spot.Top - words.Y, below = spot.Y - words.Top;
        float shift = !words.Overlaps(spot) ? 0
            : words.Top + above <= panel.Top ? above
            : words.Y + below >= panel.Y ? below
            : 0;
        objLabel.Offset = new Vector2(0, wordsRise + shift);
    }
}
