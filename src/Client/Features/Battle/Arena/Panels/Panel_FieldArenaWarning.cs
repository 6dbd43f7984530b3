namespace Orvane;

/// <summary>Calls a player back who has strayed from their duel.</summary>
public sealed class Panel_FieldArenaWarning : SideBase
{
    const float Seconds = 1.5f;

    readonly Label txtDesc = null!;
    float _time;

    public void Initialize(int count)
    {
        txtDesc.Text = "Panel_FieldArenaWarning_Desc".L(count);
        _time = Seconds;
        SetActive(true);
    }

    protected override void OnFrame()
    {
        _time -= Time.Delta;
        if (_time <= 0)
            SetActive(false);
    }
}
