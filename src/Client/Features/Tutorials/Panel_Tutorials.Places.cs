using static Orvane.GameEventType;

namespace Orvane;

// Where the guide's words and its skip button stand: in places that the HUD keeps for them, and while a window is open, over that.
public sealed partial class Panel_Tutorials
{
    /// <summary>Over the quick slots, or in portrait under the tracker.</summary>
    static (Spot At, Edges Margin) WordsInPlay =>
        SuperLayoutElement.landscape ? (Spot.Bottom, new Edges(0, 0, 74, 0)) : (Spot.Top, new Edges(192, 0, 0, 0));

    /// <summary>Beside the party, or in portrait under the purse, where a target would stand.</summary>
    static (Spot At, Edges Margin) SkipInPlay =>
        SuperLayoutElement.landscape ? (Spot.TopLeft, new Edges(116, 0, 0, 204)) : (Spot.TopLeft, new Edges(80, 0, 0, 8));

    /// <summary>Windows have the middle of their title line there.</summary>
    static (Spot At, Edges Margin) SkipOverWindow =>
        SuperLayoutElement.landscape ? (Spot.Top, new Edges(12, 0, 0, 0)) : (Spot.TopRight, new Edges(68, 108, 0, 0));

    [OnEvent(SHOW_POPUP, HIDE_POPUP, POPUP_REMOVED, SCREEN_ORIENTATION_CHANGED)]
    void PlaceWords()
    {
        bool isInPlay = !Shell.IsBlockControl;
        (objLabel.At, objLabel.Margin) = isInPlay ? WordsInPlay : (Spot.Center, default);
        objLabel.Offset = new Vector2(0, isInPlay ? 0 : wordsRise);
        var skip = objSkipGuide.Object.Box;
        (skip.At, skip.Margin) = isInPlay ? SkipInPlay : SkipOverWindow;
    }
}
