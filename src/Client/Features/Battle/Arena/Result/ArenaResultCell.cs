/*
 * Shows one fighter on the result screen, with an effect for the outcome and a speech bubble that
 * closes by itself. InitWithTplayer fills the cell and starts the effect; SetSayText then opens
 * the bubble, and ClearSayText closes it after SpeechSeconds or on an empty text. Both switch the
 * effect through ShowCloud, which acts only when hasCloud is set.
 */
namespace Orvane;

/// <summary>Somebody who has fought in a match, with what they have to say about it.</summary>
public sealed class ArenaResultCell : Widget
{
    const float SpeechSeconds = 2;

    readonly PlayerBust previewImage = null!;
    readonly Label clanName = null!, userName = null!, panelSayText = null!;
    readonly SceneObject panelSay = null!, stage = null!;
    Routine? sayPanelTimeout;
    UIEffect? _effect;
    bool hasCloud;

    public bool IsSaying => panelSay.ActiveSelf;

    public void InitWithTplayer(TPlayer player, bool isWin)
    {
        var known = player.@public ?? new();
        clanName.ShowUnlessEmpty(string.IsNullOrEmpty(known.clanName) ? null : player.GetColorClanName());
        userName.Text = known.name;
        userName.Ink = player.id == MyPlayer.Get()?.gs_id ? "good" : "text";
        // The caller passes false for isWin in a draw too, so both sides then get the cloud and
        // the worried face.
        hasCloud = !isWin;
        ClearSayText();
        previewImage.Show(player, isWin ? Mood.Glad : Mood.Worried);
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
        ShowCloud(false);
        sayPanelTimeout = After(SpeechSeconds, ClearSayText);
    }

    public void ClearSayText()
    {
        // A timer left running would cut the next line short: if a line is cleared after 1 second
        // and another follows at once, the old timer would close it 1 second later.
        sayPanelTimeout?.Stop();
        panelSay.SetActive(false);
        ShowCloud(true);
        panelSayText.Text = "";
    }

    /// <summary>A loser's words take the place of the cloud.</summary>
    void ShowCloud(bool isShown)
    {
        if (hasCloud)
            _effect?.SetActive(isShown);
    }

    protected override void OnDestroyed()
    {
        // The effect is played through the manager, so it is given back here when the manager
        // still exists.
        UIEffectManager.Existing?.DestroyEffect(_effect);
        base.OnDestroyed();
    }
}
