namespace Orvane;

/// <summary>Somebody who has fought in a match, with what they have to say about it.</summary>
public sealed class ArenaResultCell : Widget
{
    const float FadeSeconds = 0.3f, SpeechSeconds = 2;

    readonly RawImage previewImage = null!;
    readonly Label clanName = null!, userName = null!, panelSayText = null!;
    readonly SceneObject panelSay = null!, stage = null!;
    Routine? sayPanelTimeout;
    UIEffect? _effect;

    public bool IsSaying => panelSay.ActiveSelf;

    public void InitWithTplayer(Template previewCell, TPlayer player, bool isWin)
    {
        var known = player.@public ?? new();
        clanName.Text = known.clanName;
        userName.Text = known.name;
        userName.Ink = player.id == MyPlayer.Get()?.gs_id ? "good" : "text";
        ClearSayText();
        bool hidesHat = Scene_Game.Get()?.GetUnitByPlayerID(player.id)?.gs_tunit?.hideHat ?? false;
        StartRoutine(GameUtility.PopPreviewCell(previewCell, player, player.clothes, ShowPicture, hideHat: hidesHat));
        _effect = UIEffectManager.Get().PlayEffectOnUI(isWin ? "Endless_Win_Player" : "Endless_Lose_Player", stage);
        _effect?.EffectObject?.MoveToFirst();
    }

    /// <summary>A line that comes while another is shown is not heard.</summary>
    public void SetSayText(string text)
    {
        if (text == "")
        {
            ClearSayText();
            return;
        }
        if (IsSaying)
            return;
        panelSayText.Text = text;
        panelSay.SetActive(true);
        sayPanelTimeout = After(SpeechSeconds, ClearSayText);
    }

    public void ClearSayText()
    {
        sayPanelTimeout?.Stop();
        panelSay.SetActive(false);
        panelSayText.Text = "";
    }

    protected override void OnDestroyed()
    {
        previewImage.Texture?.Destroy();
        UIEffectManager.Existing?.DestroyEffect(_effect);
        base.OnDestroyed();
    }

    void ShowPicture(Texture picture)
    {
        previewImage.Texture = picture;
        previewImage.Enabled = true;
        Tween.To(0, 1, FadeSeconds, alpha => previewImage.Alpha = alpha).On(previewImage);
    }
}
