/*
 * Drives the gauges of the overhead display. RefreshHP reads the unit's record, decides whether
 * health may be seen and in what colour, while the cast, frame and capture gauges simply show the
 * fill they are given. ClearGauges puts them back to their resting state.
 */
namespace Orvane;

// The health, a cast under way, and the captures of the two great battles.
public partial class UnitUI
{
    static readonly Ink Healthy = "vigour", Hurt = "warn", Dying = "peril";
    static readonly Color OwnHealth = Utility.ColorHex(0x66FF33);
    static readonly Color AllyHealth = Utility.ColorHex(0x00B0F0), FoeHealth = Utility.ColorHex(0xFF5050);

    readonly Gauge panelHP = null!, panelCooltime = null!, frameGauge = null!, imgCaptureGauge = null!;
    readonly Panel imgCaptureBg = null!;

    public void RefreshHP()
    {
        if (unit?.gs_tunit is not { } record)
            return;

        // Party 0 means no party here, so two units without one are not companions.
        bool isCompanion = record.partyID > 0 && record.partyID == MyRecord?.partyID;
        bool isShown = !record.dead && (unit.ShowHPForced || (isCompanion && record.maxHP > 0));
        if (isShown && record.maxHP > 0)
        {
            // Dividing as double keeps the fraction that integers would lose: 30 of 120 gives
            // 0.25. With maxHP 0 the step is skipped and the former fill stays.
            panelHP.Value = (float)((double)record.hp / record.maxHP);
            panelHP.Get<Panel>()!.Ink = HealthInk(record, panelHP.Value);
        }

        panelHP.SetActive(isShown);
        // Sent for the player's own unit even when the gauge is hidden.
        if (unit.isLocalPlayer)
            Shell.DispatchEvent(GameEventType.MY_UNIT_HP_REFRESHED);
    }

    /// <param name="width">In world units, so that the gauge is as wide as the body.</param>
    public void RelayoutHP(float width, float height)
    {
        // The box is measured before trStats is scaled, so the scale is divided out: a body 60
        // wide at scale 0.5 needs a box of 120.
        panelHP.Object.Box.Width = width / trStats.LocalScale.X;
        panelHP.Object.Box.Height = height;
    }

    public void ShowCooltimeGauge(float fill) => Show(panelCooltime, fill);

    public void HideCooltimeGauge() => panelCooltime.SetActive(false);

    public void ShowFrameGauge(float fill) => Show(frameGauge, fill);

    public void HideFrameGauge() => frameGauge.SetActive(false);

    public void ShowCaptureGauge(float fill)
    {
        // The capture gauge is shown and hidden through its ground, unlike the others, which are
        // switched themselves.
        imgCaptureGauge.Value = fill;
        imgCaptureBg.SetActive(true);
    }

    public void HideCaptureGauge() => imgCaptureBg.SetActive(false);

    public void SetCaptureColor(Color bgColor, Color gaugeColor)
    {
        imgCaptureBg.Color = bgColor;
        imgCaptureGauge.Get<Panel>()!.Color = gaugeColor;
    }

    static void Show(Gauge gauge, float fill)
    {
        gauge.Value = fill;
        gauge.SetActive(true);
    }

    /// <summary>
    /// Without a team the colour tells how much is left: 0.25 is still Dying, 0.5 still Hurt. In a
    /// team it tells whose side the unit is on, whatever the fill. RefreshHP has made sure of unit
    /// beforehand.
    /// </summary>
    Ink HealthInk(TUnit record, float fill)
    {
        if (!IsInTeam(record))
            return fill <= 0.25f ? Dying : fill <= 0.5f ? Hurt : Healthy;
        return unit!.isLocalPlayer ? OwnHealth : record.teamTag == MyRecord?.teamTag ? AllyHealth : FoeHealth;
    }

    void ClearGauges()
    {
        panelHP.SetActive(false);
        // RefreshHP leaves the fill alone when maxHP is 0, so the last unit's value would
        // otherwise show on the next.
        panelHP.Value = 1;
        panelHP.Get<Panel>()!.Ink = Healthy;
        HideCooltimeGauge();
        HideFrameGauge();
        HideCaptureGauge();
    }
}
