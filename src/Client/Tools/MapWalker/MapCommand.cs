/*
 * Creates the map editor's scene from its template and loads the first argument, or 1001.bytes
 * when none is given.
 */
namespace Orvane;

/// <summary>Opens a map to walk on.</summary>
public sealed class MapCommand : WindowCommand
{
    public override string Name => "map";

    public override string Usage => "[FILE]: walks a map with the arrows; Left Shift flies, Space opens another";

    public override void Show(CommandLine line) =>
        Template.Of<Scene_MapEditor>().Create<Scene_MapEditor>().Load(line.Arguments is [var file, ..] ? file : "1001.bytes");
}
