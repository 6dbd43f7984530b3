namespace Orvane;

/// <summary>The whole HUD over the world, each panel filled by its own sample.</summary>
sealed class HudSubjects : ILookSource
{
    public IEnumerable<LookSubject> Subjects() => [new("Hud", Template.Of<Scene_Game>().File, () => Show())];

    public static Scene_Game Show()
    {
        var scene = SampleScene.Enter();
        var parts = scene.rtCanvas.Object.GetAllInChildren<Component>();
        foreach (var sample in TypeScanner.CreateAll<IHudSample>())
        {
            var panel = parts.Find(sample.Screen.IsInstanceOfType)
                ?? throw new InvalidOperationException($"The HUD has no {sample.Screen.Name}.");
            sample.Fill(panel.Object);
        }
        return scene;
    }
}
