/*
 * Pairs the path of each picture with the method that paints it, so that nothing is drawn until an
 * entry is called.
 */
namespace Orvane.Content.Art;

/// <summary>The large pictures of the first screens, and the world map.</summary>
static class ScreenPictures
{
    /// <summary>
    /// The icon is painted at 32 pixels and enlarged to 256; the emblems are cut at 96 and reduced
    /// to 32.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/login_backdrop.png"] = Backdrop.Paint,
        ["Image/figure_stage.png"] = Backdrop.Stage,
        ["Image/logo_orvane.png"] = Logos.Orvane,
        ["Image/app_icon.png"] = () => Logos.Icon().Enlarged(8),
        ["Image/logo_varkel.png"] = Logos.Varkel,
        ["Image/logo_tidewick.png"] = Logos.Tidewick,
        ["Image/emblem_varkel.png"] = () => Logos.Emblem(Logos.Varkel()),
        ["Image/emblem_tidewick.png"] = () => Logos.Emblem(Logos.Tidewick()),
        ["Image/age_rating.png"] = Logos.AgeRating,
        ["Image/WarMap_1.png"] = WorldMap.Paint,
    };
}
