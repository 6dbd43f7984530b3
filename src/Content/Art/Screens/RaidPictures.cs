/*
 * Builds a landscape for each of three raids and derives three kinds of picture from them and
 * their beasts. The window picture is the bare place, the banner is the same place with the beast
 * added at x 96, and the face is a square cut from the beast's own drawing, without any landscape.
 * Mere, Hall and Hollow return a new Poster at each call, which matters because adding a beast
 * changes the poster it is called on.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Poster;

namespace Orvane.Content.Art;

/// <summary>Each raid's place, as its window and its banners show it, and the face of whoever rules there.</summary>
static class RaidPictures
{
    const int Wide = 320, High = 112, FaceSize = 40;

    /// <summary>
    /// Smoke and Gloom serve as skies and have four steps; Cinders and Cave are grounds and need
    /// five, as Poster takes steps 2 to 4 for the turf. Cinders has the same colour in its last two
    /// steps, so its floor shows specks but no patches.
    /// </summary>
    static readonly Ramp Smoke = new(Ink[0], Fire[0], Fire[1], Fire[2]),
        Cinders = new(Ink[0], Fire[0], Ink[1], Ink[2], Ink[2]),
        Gloom = new(Ink[0], Sky[0], Berry[0], Berry[1]),
        Cave = new(Ink[0], Sky[0], Berry[0], Ink[1], Ink[2]);

    /// <summary>
    /// A face's numbers are the middle of the cut in the beast's own coordinates, y down: 0, -74
    /// takes x from -20 and y from -94, 40 pixels each way.
    /// </summary>
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/raid_6101.png"] = () => Mere().Picture,
        ["Image/raid_6201.png"] = () => Hall().Picture,
        ["Image/raid_6301.png"] = () => Hollow().Picture,
        ["Image/raid_banner_6101.png"] = () => Mere().Beast(61011, 96, 16).Picture,
        ["Image/raid_banner_6201.png"] = () => Hall().Beast(62011, 96, 12).Picture,
        ["Image/raid_banner_6301.png"] = () => Hollow().Beast(63011, 96, 14).Picture,
        ["Image/raid_face_6101.png"] = () => Face(61011, 0, -24),
        ["Image/raid_face_6201.png"] = () => Face(62011, 0, -74),
        ["Image/raid_face_6301.png"] = () => Face(63011, 0, -36),
    };

    /// <summary>
    /// The pond comes after the trees on its far side and before the pillars, which stand in it. At
    /// x 96 its near edge is at a height of about 17, so the banner's beast, at 16, keeps to the
    /// bank.
    /// </summary>
    static Poster Mere() => new Poster(Wide, High, 46, Day, Meadow, Leaf[1])
        .Cloud(-60, 92, 20).Cloud(70, 98, 26)
        .Prop("willow", -140, 34).Prop("willow", 150, 38).Prop("fir", -112, 42).Prop("fir", 34, 44)
        .Pond(-10, 26, 130, 15)
        .Prop("broken_pillar", -66, 30).Prop("broken_pillar", 14, 32).Prop("standing_stone", -96, 18).Prop("turtle_idol", -30, 12)
        .Prop("reeds", -126, 10).Prop("reeds", 44, 14).Prop("reeds", 140, 8);

    /// <summary>
    /// Nothing is placed between x 20 and 148, which leaves the banner's beast its room at 96.
    /// </summary>
    static Poster Hall() => new Poster(Wide, High, 40, Smoke, Cinders, Ink[0])
        .Prop("fire_fall", -112, 26).Prop("fire_fall", 20, 28).Prop("fire_fall", 148, 26)
        .Prop("old_pillar", -80, 30).Prop("old_pillar", -12, 32)
        .Prop("great_anvil", -46, 18).Prop("shrine_of_blades", -132, 8).Prop("hoard", -84, 6).Prop("ribs", 18, 4);

    /// <summary>
    /// Here too the ground round x 96 stays free for the beast: the nearest props stand at 36 and
    /// 146.
    /// </summary>
    static Poster Hollow() => new Poster(Wide, High, 42, Gloom, Cave, Ink[0])
        .Prop("loom", -44, 30).Prop("glowcaps", -112, 34).Prop("glowcaps", 26, 36).Prop("crystals", -142, 22)
        .Prop("cocoon", -92, 20).Prop("small_cocoon", -76, 16).Prop("cocoon", 12, 18).Prop("egg_sacs", -8, 8)
        .Prop("glowcaps", -126, 6).Prop("crystals", 146, 26).Prop("small_cocoon", 36, 12);

    /// <summary>What lies round that point of the beast, seen from the front.</summary>
    static Canvas Face(int unitID, int x, int y) =>
        Monster.Paint(unitID, default).Cropped(new(x - FaceSize / 2, y - FaceSize / 2, FaceSize, FaceSize));
}
