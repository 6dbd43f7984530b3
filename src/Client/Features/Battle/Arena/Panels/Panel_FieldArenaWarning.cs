namespace Orvane;

/// <summary>Calls a player back who has strayed from their duel.</summary>
public sealed class Panel_FieldArenaWarning : SideBase
{
    const float Seconds = 1.5f;

    readonly Label txtDesc = null!;
    Routine? end;

    public void Initialize(int count)
    {
        txtDesc.Text = "Panel_FieldArenaWarning_Desc".L(count);
        SetActive(true);
        end?.Stop();
        end = After(Seconds, () => SetActive(false));
    }
}
