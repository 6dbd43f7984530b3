/*
 * Draws the head of a portrait as a stack of canvases: neck, lit head, the same skull in shade,
 * features, and brows with ornaments. Frames builds them in that order for one mood. The skull
 * outline is worked out once from the sitter and shared by the neck's shadow, the head, the shade
 * and the beard, so they fit each other. Eyes, mouth and marks are small grids of signs, which
 * Signs turns into colours; EyesIn, Mouth and Brows choose the grids by mood first and by the
 * person's traits after that.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;
using static Orvane.Content.Art.SoftShapes;

namespace Orvane.Content.Art;

/// <summary>Skin and face. The head looks a little to the right, towards the words.</summary>
sealed class BustFace(Sitter sitter, Dyes skinDyes, Dyes hairDyes)
{
    // Lash, then the iris, dark above and light below, with one spark. White lies mostly to the left: they look to the right.
    static readonly string[]
        Open = [".kkkk.", "kdssdk", "wdsddd", "wddddd", "widdii", "wiiiii", ".illi."],
        Small = ["", "kkkkkk", "wddddw", "wdsddw", "widdiw", ".illi."],
        Wide = [".kkkk.", "kttttk", "tddddt", "tdsddt", "tddidt", "tiiiit", ".2222."],
        Falls = ["", "kkk...", "kddkkk", "wdsddd", "wdddii", "wiiiii", ".illi."],
        Rises = ["", "...kkk", "kkkddk", "wdsddd", "wdddii", "wiiiii", ".illi."],
        Shut = ["", "", ".kkkk.", "kk..kk", "k....k"],
        Weary = ["", "", "kkkkkk", "1dsdd1", ".2222."],
        Kind = ["", "", ".kkkk.", "kdsddk", "wiiiiw", ".2222."],
        Sly = ["", "", "kkkkkk", "kdsddk", "wiiiiw", ".2222."];

    /// <summary>
    /// A change of this outline also moves the shadow on the neck and the edge that Beard cuts.
    /// </summary>
    readonly Shape skull = SkullOf(sitter);

    /// <summary>
    /// Chooses between two ways to draw the mouth in Features, and must be set when the object is
    /// created.
    /// </summary>
    public bool HasBeard { get; init; }

    bool IsGrim => sitter.Face == Face.Stern || sitter.Has(Trait.Sly);

    /// <summary>
    /// Compares the dyed skin ramp with the one named dark; Signs then takes the blush one step
    /// lower, 3 and not 4.
    /// </summary>
    bool IsDark => skinDyes.Of(Skin) == Find("dark");

    /// <summary>
    /// The steps for the iris in Signs depend on this ramp: Earth uses 0, 1 and 2, the others 0, 2
    /// and 3.
    /// </summary>
    Ramp Eyes => sitter.Face switch { Face.Calm => Water, Face.Merry => Leaf, Face.Old => Sky, _ => Earth };

    /// <summary>
    /// InShade fills the whole skull, so it would hide Head if it were laid over it in full;
    /// whoever takes the canvases must tell them apart by position.
    /// </summary>
    public IEnumerable<Canvas> Frames(Mood mood) => [Neck(), Head(), InShade(), Features(mood), Brows(mood)];

    /// <summary>Wider or narrower below the cheeks; above them all hair and hats fit all heads.</summary>
    static Shape SkullOf(Sitter sitter)
    {
        // A child is asked for first, so its build makes no difference. The skull trait then
        // shifts these numbers: a slight adult with Round goes from 9.7, 4 and 46 to 10.9, 5.6 and
        // 45.4.
        var (jaw, chin, end) = sitter.IsChild ? (10f, 3.8f, 45f) : sitter.IsSlight ? (9.7f, 4, 46) : (10.7f, 5.5f, 47);
        (jaw, chin, end) = sitter.Skull switch
        {
            Trait.Round => (jaw + 1.2f, chin + 1.6f, end - 0.6f),
            Trait.Square => (jaw + 1.4f, chin + 2.2f, end),
            Trait.Long => (jaw - 0.4f, chin, end + 1.6f),
            _ => (jaw - 1.6f, chin - 0.8f, end),
        };
        // Only the points from the jaw down use the three numbers; those above are fixed, which is
        // what lets one set of hair shapes fit. A jaw of 10.7 puts its corners at 19 and 41.
        var face = Blob(30, 15, 39, 17, 43, 25, 43, 33.5f, 30.3f + jaw, 40.5f, 30.5f + chin, end - 1, 30.5f, end,
            30.5f - chin, end - 1, 29.7f - jaw, 40.5f, 17, 33.5f, 17, 25, 21, 17);
        return (face | Oval(30, 25.5f, 13.8f, 14)).Solid();
    }

    Canvas Neck()
    {
        var layer = new BustLayer(skinDyes);
        // Slight is tested before Burly, so a sitter with both gets the thin neck.
        float r = sitter.IsSlight ? 4.6f : sitter.Has(Trait.Burly) ? 8 : 6.4f;
        var neck = Poly(30 - r, 38, 30 + r, 38, 30 + r + 1, 50, 46, 54, 46, 70, 14, 70, 14, 54, 29 - r, 50);
        layer.Fill(neck, Skin, 3);
        // The shadow of the head is the skull itself, moved down. The wider, paler one goes first,
        // and the darker one, only 2 rows down, goes over it just under the chin.
        layer.Fill(neck & (skull.Moved(1, 4) | Poly(30, 46, 44, 46, 44, 60, 33, 60)), Skin, 2);
        layer.Fill(neck & skull.Moved(0, 2), Skin, 1);
        return layer.Canvas;
    }

    Canvas Head()
    {
        var layer = new BustLayer(skinDyes);
        layer.Paint(new BustPart(Oval(16.8f, 33.5f, 2.6f, 3.6f), Skin), new(Oval(43.4f, 33.5f, 2.2f, 3.4f), Skin));
        layer.Fill(Rect(16, 33, 1, 3), Skin, 1);
        layer.Edge(skull.Grown().Below(38) & skull.Border, Skin, 1);
        // Light falls from the upper left: the ovals taken away in the next fills lie left of the
        // skull's middle, so what remains to be darkened is mostly on the right. Each fill covers
        // the one before, so the order matters.
        layer.Fill(skull, Skin, 4);
        layer.Fill(skull - Oval(26, 27, 15.5f, 17), Skin, 3);
        // The skull less itself moved up and left leaves a thin rim on the lower right, used here
        // only below row 34.
        layer.Fill((skull - skull.Moved(-1, -1)).Below(34), Skin, 2);
        layer.Fill((skull - Oval(27, 27, 14.5f, 17)).Above(34), Skin, 3);
        layer.Canvas.Fill(Oval(24.5f, 17, 3.6f, 1.9f) | Rect(20, 20, 2, 1), Skin.Lightest);
        return layer.Canvas;
    }

    Canvas InShade()
    {
        var layer = new BustLayer(skinDyes);
        layer.Fill(skull, Skin, 2);
        return layer.Canvas;
    }

    Canvas Features(Mood mood)
    {
        var layer = new BustLayer(skinDyes);
        void Draw(float x, float y, params string[] rows) => Signs(layer, x, y, rows);

        Draw(30, 35, sitter.IsSlight ? ["", ".2", "22"] : [".2", ".2", ".22", "221"]);
        var (near, far) = EyesIn(mood);
        int height = sitter.IsChild ? 30 : 29;
        Draw(20, height, near);
        Draw(33, height, far);
        // A merry face blushes when calm as well; the others only when glad.
        if (mood == Mood.Glad || (sitter.Face == Face.Merry && mood == Mood.Calm))
        {
            Draw(19, 37, "bbbb", ".bbb");
            Draw(37, 37, ".bbbb", ".bbb");
        }
        if (sitter.Face == Face.Freckled)
        {
            Draw(20, 37, "2.2.2", ".2.2");
            Draw(36, 37, "2.2.2", ".2.2");
        }
        if (sitter.IsOld)
        {
            Draw(19, 35, "...222", "2", ".2");
            Draw(34, 35, "222...", ".......2", "......2");
            if (mood == Mood.Stern)
                Draw(29, 28, "1..1", "1..1", ".1.1");
            else if (mood == Mood.Worried)
                Draw(27, 23, "22222222", "", ".222222");
        }
        if (sitter.Has(Trait.Scar))
            Draw(38, 34, "...0", "..01", ".01", "01", "1");
        if (sitter.Has(Trait.EyePatch))
        {
            // Painted after the eyes, because the patch has to cover the near one, which lies in
            // columns 21 to 26.
            layer.Paint(new BustPart(Lock(0.7f, 0.7f, 0.7f, 15, 31, 24, 28, 42, 17), Slate, 0, Line: -1),
                new(Poly(19, 28, 28, 28, 27.5f, 34, 23, 37.5f, 19.5f, 34), Slate, 1, Line: 0));
        }
        if (HasBeard)
        {
            // Beard, mouth, moustache: the mouth has to show on the beard and the moustache has to
            // lie over the mouth. It also sits 3 rows lower than a bare one.
            layer.Lay(BustHair.Beard(sitter, hairDyes, skull));
            Draw(27, 43, BeardedMouth(mood));
            layer.Lay(BustHair.Moustache(hairDyes));
        }
        else
        {
            Draw(27, 40, Mouth(mood));
        }
        return layer.Canvas;
    }

    Canvas Brows(Mood mood)
    {
        var layer = new BustLayer(hairDyes);
        // A strong mood beats the person's own look, so the sly and grim brows are seen only in
        // the moods not named above them.
        var (near, far) = mood switch
        {
            Mood.Stern => (new[] { "11", "1111", "..1111" }, new[] { "....11", "..1111", "1111" }),
            Mood.Worried => (["....11", "..1111", "111"], ["11", "1111", "...111"]),
            Mood.Surprised => ([".1111", "1....1"], [".1111", "1....1"]),
            _ when sitter.Has(Trait.Sly) => (["", "", "11111", "..1111"], [".1111", "111111"]),
            _ when IsGrim => (["", "11111", "..1111"], ["", ".11111", "1111"]),
            _ => (["", ".1111", "1"], ["", ".1111", ".....1"]),
        };
        // A child keeps row 26 even when surprised, since that is asked first.
        int y = sitter.IsChild ? 26 : mood == Mood.Surprised ? 24 : 25;
        if (sitter.IsOld && !sitter.IsSlight) // bushy, with a shade below
        {
            // The brow moves down 2 rows, and its dark copy is drawn first and one row lower. From
            // 25 that makes 27 for the brow and 28 for the shade, which shows only where the brow
            // leaves it free.
            y += 2;
            layer.Grid(20, y + 1, Earth, near);
            layer.Grid(34, y + 1, Earth, far);
            (near, far) = (Bushy(near), Bushy(far));
        }
        layer.Grid(20, y, Earth, near);
        layer.Grid(34, y, Earth, far);
        Ornaments(layer.Canvas, mood);
        return layer.Canvas;
    }

    /// <summary>White above and grey below, so that it shows on pale skin too.</summary>
    static string[] Bushy(string[] brow)
    {
        // The first row with any signs gets the light step, the rest the grey one: "", "11111",
        // "..1111" becomes "", "55555", "..2222".
        int top = Array.FindIndex(brow, row => row != "");
        return [.. brow.Select((row, i) => row.Replace('1', i == top ? '5' : '2'))];
    }

    /// <summary>Small things that tell of the person's life. They lie over the hair.</summary>
    void Ornaments(Canvas c, Mood mood)
    {
        if (sitter.Has(Trait.Barley))
        {
            c.Grid(34, 35, Gold, "..............4.4", "............4.4.", "..........434343", ".........43432", ".........23232",
                ".......12.2", "....1122", ".1111");
        }
        if (sitter.Has(Trait.Earrings))
        {
            c.Grid(14, 37, Gold, ".33.", "4..2", "4..2", ".32.");
            c.Grid(42, 37, Gold, ".33.", "4..2", "4..2", ".32.");
        }
        // The dot falls into the row of teeth of the glad Mouth, which starts at row 40; the other
        // moods show no teeth there.
        if (sitter.Has(Trait.Gap) && mood == Mood.Glad)
            c.Dot(30, 41, Fire[0]);
    }

    /// <summary>k line, s t white, w the eye's white, d i l the iris, 0 to 4 skin, r p lips, b blush.</summary>
    void Signs(BustLayer layer, float x, float y, string[] rows)
    {
        // One pass per ramp: signs that belong to another ramp turn into dots, and a sign in no
        // list draws nothing. So "kdssdk" becomes "0....0" in Earth, "..77.." in Ink and ".0..0."
        // in the ramp of the eyes.
        foreach (var (signs, ramp, steps) in new[]
        {
            ("01234", Skin, "01234"), ("k", Earth, "0"), ("stw", Ink, "776"), ("dil", Eyes, Eyes == Earth ? "012" : "023"),
            ("rpb", Fire, IsDark ? "133" : "134"),
        })
        {
            layer.Grid(x, y, ramp, [.. rows.Select(row => string.Concat(row.Select(sign =>
                signs.IndexOf(sign) is >= 0 and var i ? steps[i] : '.')))]);
        }
    }

    /// <summary>The near eye begins at column 20, the far one at 33; a woman's lashes reach a pixel farther out.</summary>
    (string[] Near, string[] Far) EyesIn(Mood mood)
    {
        // The order of the arms matters: gladness shuts all eyes, surprise opens them, and only
        // then do age, sternness and slyness have their say.
        var (near, far) = mood switch
        {
            Mood.Glad => (Shut, Shut),
            Mood.Surprised => sitter.IsOld ? (Small, Small) : (Wide, Wide),
            _ when sitter.IsOld => sitter.IsSlight ? (Kind, Kind) : (Weary, Weary),
            Mood.Stern => (Cut(Falls), Cut(Rises)),
            _ when sitter.Has(Trait.Sly) => (Sly, Sly),
            _ => sitter.IsSlight ? (Open, Open) : (Small, Small),
        };
        // The lash goes one row below the first row with a line: row 1 for Open, row 2 for Falls.
        // The near eye's row serves both eyes, so a pair must begin its line at the same height.
        // -1 matches no row and means no lash.
        int lash = sitter is { IsSlight: true, IsOld: false } && mood != Mood.Glad
            ? Array.FindIndex(near, row => row.Contains('k')) + 1 : -1;
        // Each row gains a column at the front, so the drawn eyes begin at 21 and 34. Short far
        // rows are filled to 6 signs first, or the lash would slip inwards; so it lands in column
        // 40.
        return ([.. near.Select((row, i) => (i == lash ? "k" : ".") + row)],
            [.. far.Select((row, i) => "." + row.PadRight(6, '.') + (i == lash ? "k" : ""))]);
    }

    /// <summary>A man's eyes are a row lower.</summary>
    string[] Cut(string[] eye) => sitter.IsSlight ? eye : [.. eye[..3], "wdsddw", .. eye[5..]];

    /// <summary>The mouth between moustache and beard.</summary>
    static string[] BeardedMouth(Mood mood) => mood switch
    {
        Mood.Glad => ["rrrrrrrr", "rttttttr", ".rppppr"],
        Mood.Surprised => ["..rrrr", "..rppr", "..rrrr"],
        Mood.Calm => [".r....r", "..rrrr", "..pppp"],
        Mood.Stern => ["", ".rrrrrr"],
        _ => ["..rrrr", ".r.pp.r"],
    };

    /// <summary>
    /// The four moods named first look alike on everyone; only then does the person's own mouth
    /// show, with Sly before Merry.
    /// </summary>
    string[] Mouth(Mood mood) => mood switch
    {
        Mood.Glad => ["rrrrrrrr", ".tttttt", ".rppppr", "..rrrr"],
        Mood.Stern => ["", ".111111", "1..22"],
        Mood.Worried => ["", "..1111", ".1....1"],
        Mood.Surprised => ["..rrr", ".rpppr", ".rpppr", "..rrr"],
        _ when sitter.Has(Trait.Sly) => [".......1", ".111111", "..222"],
        _ when sitter.Face == Face.Merry => sitter.IsSlight ? ["1......1", ".1rrrr1", "..ppp"]
            : ["1......1", ".111111", "..2222"],
        _ => ["1.....1", ".11111", "..222"],
    };
}
