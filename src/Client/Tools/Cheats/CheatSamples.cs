/*
 * Fills the two testers' popups with fixed figures through their Show methods, so neither needs a
 * running scene or a selected target.
 */
namespace Orvane;

sealed class Popup_CHEAT_MapInfoSample : Sample<Popup_CHEAT_MapInfo>
{
    protected override void Fill(Popup_CHEAT_MapInfo screen) => screen.Show(ResourceMap.Get(1101)!, _ => 2);
}

sealed class Popup_CHEAT_MonsterInfoSample : Sample<Popup_CHEAT_MonsterInfo>
{
    protected override void Fill(Popup_CHEAT_MonsterInfo screen) =>
        screen.Show(ResourceUnit.Get(301)!, new TUnit { hp = 42, maxHP = 60, mp = 10, maxMP = 10 });
}
