namespace Orvane;

/// <summary>How many daily dungeons the player has cleared, of those that the prize asks for.</summary>
public sealed class AchievementGauge : Widget
{
    readonly Label txtProgress = null!;
    readonly Gauge gauge = null!;

    public void Show(ResourceAchievement data)
    {
        long progress = MyPlayer.Get()?.GetAchievement(data.id)?.param1 ?? 0;
        txtProgress.Text = "Popup_DailyDungeon_AchProgress".L(progress, data.completeParam1);
        gauge.Value = Math.Clamp((float)progress / Math.Max(1, data.completeParam1), 0, 1);
    }
}
