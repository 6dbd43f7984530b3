/*
 * Opens the viewer for a logged-in sample player and brings the hat of outfit 1 into view.
 */
namespace Orvane;

sealed class Editor_UnitViewerSample : Sample<Editor_UnitViewer>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Editor_UnitViewer screen) => screen.FocusItem(Outfit.OfJobs[1].Hat);
}
