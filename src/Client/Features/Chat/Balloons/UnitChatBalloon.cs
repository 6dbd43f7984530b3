namespace Orvane;

/// <summary>What a unit says, in a balloon that follows it and fades.</summary>
public sealed class UnitChatBalloon : Component
{
    public enum BalloonType { ALL, COMMON, SKILL, CASTING }

    /// <summary>From the unit's head to the balloon, which leaves room for the tail and the gauge.</summary>
    public const float Lift = 14;

    const int LongestShortText = 51;
    const float FadePerSecond = 2;

    readonly WorldCanvas canvas = null!;
    readonly Panel imgBackGround = null!, imgTail = null!;
    readonly Label txtMsg = null!;

    MovableUnit? parentUnit;

    /// <summary>Units are reused, so the id is that of the time of speaking.</summary>
    long unitID;

    double fadesAt;

    public BalloonType type { get; private set; }

    MovableUnit? Speaker => parentUnit.Exists() && parentUnit.gs_id == unitID ? parentUnit : null;

    /// <summary>No colour, or black, would not show on a balloon's dark ground.</summary>
    public static Color Readable(Color color) => color is { R: 0, G: 0, B: 0 } ? Color.White : color;

    public void SetInfo(
        MovableUnit movableUnit, string? sayName, string text, Color bubbleColor, bool enableLongText, float delay,
        BalloonType balloonType)
    {
        parentUnit = movableUnit;
        unitID = movableUnit.gs_id;
        fadesAt = Time.Unscaled + delay;
        type = balloonType;
        movableUnit.ClearSayTyping();
        movableUnit.ClearEmoticon();
        movableUnit.HideAllName();
        movableUnit.SetDoingSay(true, ExpressionType.SAY_BALLOON);

        string shown = string.IsNullOrEmpty(sayName) ? text : $"{sayName}: {text}";
        txtMsg.Text = enableLongText || shown.Length <= LongestShortText ? shown : shown.Head(LongestShortText) + "...";
        txtMsg.Color = Readable(bubbleColor);
        imgBackGround.Color = Readable(bubbleColor);
        imgTail.Color = Readable(bubbleColor);
        canvas.Alpha = 1;
        SetActive(true);
        Follow(movableUnit);
    }

    public void Deactive()
    {
        canvas.Alpha = 0;
        SetActive(false);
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
        if (canvas.Alpha > 0 && Speaker is { IsActive: true, transparency: > 0, gs_resUnit: not null } unit)
            Follow(unit);
        else
            Panel_ChatBalloons.Get()?.ReturnBalloon(unitID, BalloonType.ALL);
    }

    void Follow(MovableUnit unit)
    {
        Object.Position2D = unit.gs_position + new Vector2(0, unit.Height + Lift);
        Object.LocalScale = new Vector2(UnitUI.ReadableScale);
        canvas.SortingOrder = UnitUI.SpeechOrderAt(unit.gs_position.Y);
    }
}
