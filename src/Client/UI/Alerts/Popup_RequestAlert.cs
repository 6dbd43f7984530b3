using System.Globalization;

namespace Orvane;

/// <summary>A banner on which the server asks to allow or deny something. Left alone, it fades away without an answer.</summary>
[Unused]
public sealed class Popup_RequestAlert : UIPopup
{
    const float FadeInSeconds = 0.5f, HoldSeconds = 5, FadeOutSeconds = 0.3f;

    readonly Label txtText1 = null!;
    readonly SceneObject portrait = null!;
    readonly AnimatedSprite animatedSprite = null!;
    Alert _data = new();

    public override PopupKind Kind => PopupKind.Question;

    /// <summary>The alert's first argument names the unit that asks; the others go back with the answer.</summary>
    public void Initialize(Alert alert)
    {
        _data = alert;
        txtText1.Text = alert.text;
        StopAllRoutines();
        canvasGroup.FadeIn(FadeInSeconds);
        After(FadeInSeconds + HoldSeconds, () => canvasGroup.FadeTo(0, FadeOutSeconds).OnComplete(Hide));

        var unit =
            long.TryParse(alert.args.FirstOrDefault(), CultureInfo.InvariantCulture, out long id) ? ResourceUnit.Get(id) : null;
        animatedSprite.resSprite = unit?.resSprite;
        if (portrait.SetActiveReturn(animatedSprite.resSprite != null))
            animatedSprite.Play("down", AnimatedSprite.Endless);
    }

    public void OnAllow() => Answer(true);

    public void OnDeny() => Answer(false);

    protected override void OnDeactivate() => Tween.StopAll(canvasGroup);

    void Answer(bool allowed)
    {
        Hide();
        var answer = new AlertResult { id = _data.id, type = _data.type, result = allowed };
        answer.args.AddRange(_data.args.Skip(1));
        WorldClient.Get().SendPacket(answer);
    }
}
