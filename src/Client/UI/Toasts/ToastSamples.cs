/*
 * Each class fills one kind of toast with fixed content through its Initialize, so a change to
 * that signature must be carried over here.
 */
namespace Orvane;

sealed class Popup_ToastSample : Sample<Popup_Toast>
{
    protected override void Fill(Popup_Toast screen) => screen.Initialize(
        "The elder thanks you with a gift.", Popup_Toast.IconOf(new TItem { data_id = 40014 }),
        [new() { data_id = 30001, count = 5 }, new() { data_id = 10001, count = 1 }, new() { data_id = 1, count = 1200 }]);
}

sealed class Popup_Toast_AchievementSample : Sample<Popup_Toast_Achievement>
{
    protected override void Fill(Popup_Toast_Achievement screen) => screen.Initialize("Bristler's bane", "Defeat 100 bristlers.");
}

sealed class Popup_Toast_NpcSample : Sample<Popup_Toast_Npc>
{
    protected override void Fill(Popup_Toast_Npc screen) => screen.Initialize(205, "Keep to the road after dark, traveller.", 3);
}

sealed class Popup_Toast_StatsSample : Sample<Popup_Toast_Stats>
{
    /// <summary>
    /// 850 is 1000 less 150, so the total counts down while the amount stands as an unsigned 150 in
    /// the loss colours.
    /// </summary>
    protected override void Fill(Popup_Toast_Stats screen) => screen.Initialize(1, total: 850, amount: -150, previous: 1000);
}
