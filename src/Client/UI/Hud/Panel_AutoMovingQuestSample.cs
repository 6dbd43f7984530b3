/*
 * Fills the panel for a sample scene by starting navigation to a map and calculating the distance
 * there, then disables the player's unit.
 */
namespace Orvane;

sealed class Panel_AutoMovingQuestSample : SceneSample<Panel_AutoMovingQuest>, IHudSample
{
    const int Village = 1002;

    protected override void Fill(Panel_AutoMovingQuest panel)
    {
        NavigationManager.Get().StartNavigationToMap(Village, NavigationManager.StartType.MAP, null, null, forceAutoMove: false);
        NavigationManager.Get().CalculateAutoMovingDistance(Village, 0);

        // It stays where the picture wants it.
        MyPlayerUnit.Get()!.Enabled = false;
    }
}
