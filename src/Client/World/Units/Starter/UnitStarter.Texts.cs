namespace Orvane;

// The words and numbers that float over a unit for a moment.
public sealed partial class UnitStarter
{
    const float BuffStatHeight = 81.8f, BlinkSeconds = 0.1f, BuffStatFadeSeconds = 0.2f;

    readonly Template buffStatTemplate = null!;
    readonly Queue<(string Text, Color Color)> _pendingBuffStats = new();
    SceneObject? _buffStat;
    Tween? buffStatShow;

    /// <summary>Tells the local player of a stat that has changed; several take turns.</summary>
    public void ShowBuffStat(string text, Color colorOrigin)
    {
        if (unit is not { isLocalPlayer: true })
            return;
        _pendingBuffStats.Enqueue((text, colorOrigin));
        if (_buffStat == null)
            ShowPendingStat();
    }

    public void ShowPendingStat()
    {
        if (_buffStat != null || !_pendingBuffStats.TryDequeue(out var next))
            return;

        _buffStat = Attach(buffStatTemplate, new(0, BuffStatHeight));
        _buffStat.SetLayerDeep(UnitUI.OverheadLayer);
        var label = _buffStat.GetInChildren<Label>()!;
        label.Text = next.Text;
        label.Color = next.Color;
        label.Alpha = 1;

        // It runs on the starter, not on the text: the next one gets its turn whatever becomes of this one.
        buffStatShow = Tween.Sequence()
            .Then(Tween.To(next.Color, Color.White, BlinkSeconds, color => label.Color = color).Loop(4, backAndForth: true))
            .Then(Tween.To(1f, 0f, BuffStatFadeSeconds, alpha => label.Alpha = alpha))
            .On(this)
            .OnComplete(() =>
            {
                EndBuffStat();
                ShowPendingStat();
            });
    }

    public void ShowHealingHP(int amount) => Scene_Game.Get()?.panelTextObjects.GetHealingHpObject(Object.Position2D, amount);

    public void ShowHealingMP(int amount) => Scene_Game.Get()?.panelTextObjects.GetHealingMpObject(Object.Position2D, amount);

    void EndBuffStat()
    {
        TemplatePool.Shared.Return(_buffStat);
        _buffStat = null;
    }

    void ClearBuffStats()
    {
        _pendingBuffStats.Clear();
        buffStatShow?.Stop();
        EndBuffStat();
    }
}
