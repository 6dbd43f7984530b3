/*
 * Creates the Scene_Test template on the stage that WindowCommand has set up, when the command
 * line names this tool.
 */
namespace Orvane;

/// <summary>Opens the test scene.</summary>
public sealed class TestSceneCommand : WindowCommand
{
    public override string Name => "scene";

    public override string Usage => ": a small test scene with a figure to move and turn, a grid of tiles and a slider";

    public override void Show(CommandLine line) => Template.Of<Scene_Test>().Create();
}
