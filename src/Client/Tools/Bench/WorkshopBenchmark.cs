namespace Orvane;

/// <summary>The workshop's windows with 200 items in the bag, over the town.</summary>
public sealed class WorkshopBenchmark : IBenchmark
{
    public string Name => "workshop";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        SamplePlayer.LogIn();
        SampleScene.Enter();
        FakeServer.Get().Answer((GetCrafts _) => new GetCrafts.Result());
        rig.WarmUp();

        (string What, Action Open)[] screens =
        [
            ("crafting", ShowRecipes),
            ("taking apart", () => Popup_Decompose.Show()),
            ("upgrading", () => Popup_Advance.Show(Popup_Advance.TAB_UPGRADE)),
            ("the extra skills", () => Popup_ExtraSkill.Show()),
        ];
        return [.. screens.SelectMany(one => rig.MeasureOpening(one.What, one.Open, () => Shell.HideAllPopups()))];

        // The window is empty until the slots have come, so the frame that draws the recipes counts too.
        void ShowRecipes()
        {
            var window = Popup_Craft.Show();
            while (window.IsAsking<GetCrafts>())
                rig.Stage.Step();
        }
    }
}
