using System.Globalization;

namespace Orvane;

// The large button while a pet is summoned: a mount's dash, and the counter over the icon.
public sealed partial class Panel_Dpad_Buttons
{
    public enum DashState { NONE, READY, BOOST, COOL }

    /// <summary>Below so many seconds the counter shows tenths.</summary>
    const double FineSeconds = 10;

    const float EffectScale = 2;

    readonly Label txtSecond = null!;

    DashState _dashState;
    UIEffect? effect;
    Action? _onCountDownEnd;
    double _countDownUntilAt;

    public void PlayCountDown(float sec, DpadRState state, Action? onCountDownEnd = null)
    {
        SetDpadRButtonEnable(state);
        txtSecond.SetActive(true);
        _countDownUntilAt = GameTime.Get().NowSeconds + sec;
        _onCountDownEnd = onCountDownEnd;
    }

    public void StopCountDown()
    {
        SetDpadRButtonEnable(DpadRState.ENABLED);
        txtSecond.SetActive(false);
        var onEnd = _onCountDownEnd;
        _onCountDownEnd = null;
        _countDownUntilAt = 0;
        onEnd?.Invoke();
    }

    public void UpdateDashState(DashState state)
    {
        if (state == _dashState)
            return;
        _dashState = state;
        UIEffectManager.Existing?.DestroyEffect(effect);
        effect = null;
        if (state is DashState.NONE or DashState.COOL || MyPlayer.Get()?.IsPetSummoned(ItemPetType.RIDE) != true)
            return;
        PlayGlow();
        if (state == DashState.BOOST)
            MyPlayerUnit.Get()?.PlayEffect("Boost_Object", isLoop: false, endTime: 0);
    }

    void PlayGlow()
    {
        // The effects stand on their origin, so that goes a little below the button's middle.
        var foot = (new Vector2(0.5f, 0.2f) - rtDpadR.Pivot) * rtDpadR.Size;
        effect = UIEffectManager.Get().PlayEffectOnUI(
            _dashState == DashState.BOOST ? "Boost_Run" : "Boost_Ready", rtDpadR.Object, foot.WithZ(), new Vector2(EffectScale));
    }

    void FollowSummonedPet()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        if (!player.IsPetSummoned(ItemPetType.RIDE))
        {
            UpdateDashState(DashState.NONE);
            SetDpadRButtonEnable(DpadRState.ENABLED);
            if (txtSecond.SetActiveReturn(player.IsPetSummoned(ItemPetType.TRANSFORM)))
                WriteCounter(player.GetMyPet(player.gs_tplayer!.@private!.pet2_id)!.GetSummonEnergy(), "0");
            return;
        }

        // A window that clears all effects has taken it along.
        if (effect is { EffectObject: null })
            PlayGlow();

        // A dash that has run out stays until the server says that it is over.
        double left = _countDownUntilAt - GameTime.Get().NowSeconds;
        if (_dashState is DashState.COOL or DashState.BOOST && left > 0)
        {
            WriteCounter(left, left < FineSeconds ? "N1" : "N0");
            SetDpadRButtonEnable(DpadRState.DISABLED);
        }
        else if (_dashState == DashState.COOL)
        {
            StopCountDown();
            UpdateDashState(DashState.READY);
        }
    }

    void WriteCounter(double value, string format)
    {
        Span<char> text = stackalloc char[32];
        value.TryFormat(text, out int length, format, CultureInfo.CurrentCulture);
        txtSecond.SetText(text[..length]);
    }
}
