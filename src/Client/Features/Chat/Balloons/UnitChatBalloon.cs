/*
 * Shows what a unit says, over its head, until it fades. SetInfo stores the speaker with its id,
 * fills the balloon and places it. After that OnLateFrame moves it with the unit, lowers its alpha
 * once fadesAt has passed, and gives it back to Panel_ChatBalloons when it is invisible or has no
 * unit to follow. Deactive hides it and takes the speaking mark off the unit.
 */
namespace Orvane;

/// <summary>What a unit says, in a balloon that follows it and fades.</summary>
public sealed class UnitChatBalloon : SpeechBubble
{
    public enum BalloonType { ALL, COMMON, SKILL, CASTING }

    const int LongestShortText = 51;
    const float FadePerSecond = 2;

    readonly Panel imgBackGround = null!;
    readonly List<Panel> tails = [];
    readonly Label txtMsg = null!;

    MovableUnit? parentUnit;

    /// <summary>Units are reused, so the id is that of the time of speaking.</summary>
    long unitID;

    double fadesAt;

    public BalloonType type { get; private set; }

    /// <summary>
    /// A unit that has been given another id counts as gone, so the balloon never follows or
    /// unmarks a stranger.
    /// </summary>
    MovableUnit? Speaker => parentUnit.Exists() && parentUnit.gs_id == unitID ? parentUnit : null;

    /// <summary>No colour, or black, would not show on a balloon's dark ground.</summary>
    public static Color Readable(Color color) => color is { R: 0, G: 0, B: 0 } ? Color.White : color;

    public void SetInfo(
        MovableUnit movableUnit, string? sayName, string text, Color bubbleColor, bool enableLongText, float delay,
        BalloonType balloonType)
    {
        parentUnit = movableUnit;
        unitID = movableUnit.gs_id;
        // The delay is the time at full opacity. The fade comes on top: from alpha 1 at 2 per
        // second it takes half a second more.
        fadesAt = Time.Unscaled + delay;
        type = balloonType;
        movableUnit.ClearSayTyping();
        movableUnit.ClearEmoticon();
        movableUnit.HideAllName();
        movableUnit.SetDoingSay(true, ExpressionType.SAY_BALLOON);

        string shown = string.IsNullOrEmpty(sayName) ? text : $"{sayName}: {text}";
        // The limit counts the name and colon too. A line of 60 characters is cut to 51 and gets
        // three dots.
        txtMsg.Text = enableLongText || shown.Length <= LongestShortText ? shown : shown.Head(LongestShortText) + "...";
        txtMsg.Color = imgBackGround.Color = Readable(bubbleColor);
        tails.ForEach(tail => tail.Color = txtMsg.Color);
        canvas.Alpha = 1;
        SetActive(true);
        Place(movableUnit.gs_position, movableUnit.Height);
    }

    public void Deactive()
    {
        canvas.Alpha = 0;
        SetActive(false);
        // Speaker reads parentUnit, so the unit has to be released before the field is cleared.
        if (Speaker is { } unit)
        {
            unit.SetDoingSay(false, ExpressionType.SAY_BALLOON);
            unit.RefreshAllNames();
        }
        parentUnit = null;
    }

    protected override void OnCreated() => Object.SetLayerDeep(UnitUI.OverheadLayer);

    protected override void OnLateFrame()
    {
        if (Time.Unscaled >= fadesAt)
            canvas.Alpha -= FadePerSecond * Time.UnscaledDelta;
        // A speaker that is hidden, fully transparent or without its resource ends the balloon at
        // once, even before fadesAt.
        if (canvas.Alpha > 0 && Speaker is { IsActive: true, transparency: > 0, gs_resUnit: not null } unit)
            Place(unit.gs_position, unit.Height);
        else
            Panel_ChatBalloons.Get()?.ReturnBalloon(unitID, BalloonType.ALL);
    }
}
