/*
 * Samples the HUD during play and fails once the same fault has lasted longer than a second. A
 * test sizes the window, enters the world and calls Watch, which takes a Look every quarter second
 * and counts how many looks in a row show each fault. Look has Collect walk the canvas tree into
 * `drawn`, then compares the rectangles by their order of drawing. The collections are fields
 * reused from look to look, so two looks must not be enumerated at the same time.
 */
namespace Orvane.Tests;

/// <summary>
/// What comes and goes while one plays: for longer than a moment, nothing of it may cut another's words in half or lie on the player.
/// </summary>
public sealed class CrowdedHudJourneys() : FieldJourney(hasMonsters: true)
{
    /// <summary>
    /// A fault seen four times running makes 4 × 0.25 = 1, which is still allowed; the fifth look
    /// makes 1.25 and fails.
    /// </summary>
    const double SecondsPerLook = 0.25, Moment = 1;
    /// <summary>
    /// The share of an area that may be covered without counting as a fault.
    /// </summary>
    const float Scrap = 0.15f;

    /// <summary>Grounds that what lies behind them can be read through.</summary>
    static readonly HashSet<string> clear = ["none", "ring", "outline", "quiet", "row", "hem", "tab", "pad", "focus-ring"];

    readonly Dictionary<string, int> looksInARow = [];
    /// <summary>
    /// A later entry is drawn over an earlier one, so the index decides what can hide what.
    /// </summary>
    readonly List<(SceneObject Object, Rect Area, bool IsText)> drawn = [];
    readonly List<Rect> lines = [];

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    [InlineData(720, 1280)]
    public void WordsAndThePlayerStayInSightWhileOneHunts(int width, int height)
    {
        Window.Size = new Vector2(width, height);
        EnterWorld(mapID: Meadow);
        Command("//veteran");
        WaitUntil(static () => Shell.popups.Count == 0, 30);
        Press(Key.F);
        Watch(40);
        // The notices are raised after the long watch and get ten seconds of their own under the
        // same rule.
        Command("//notice label");
        Command("//notice item");
        Watch(10);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    [InlineData(720, 1280)]
    public void ThePlayerStaysInSightAtAMapsEnds(int width, int height)
    {
        Window.Size = new Vector2(width, height);
        EnterWorld();
        var bounds = Scene.terrain.mapBounds;
        float middle = bounds.Center.X, gate = Scene.terrain.GetMapObject($"@WARP_{Meadow}")!.Position2D.Y;
        // The left and right ends use the gate's height, the upper and lower ones the middle of
        // the map. Left and lower are measured from 0, the other two from the bounds.
        foreach (var end in new Vector2[] { new(bounds.Right - 80, gate), new(middle, bounds.Top - 112), new(48, gate), new(middle, 80) })
        {
            Server.Teleport("Ann", Town, end);
            Pass(4);
            Watch(2);
        }
    }

    void Watch(double seconds)
    {
        // Pass is the loop's step, so the first look comes at once and two seconds give about
        // eight looks.
        for (double end = Time.Unscaled + seconds; Time.Unscaled < end; Pass(SecondsPerLook))
        {
            // Look is lazy and the result is read twice, so ToList runs it once. Distinct keeps
            // two faults with the same wording from counting double in one look.
            var seen = Look().Distinct().ToList();
            // Missing from a single look is enough to lose the count. ToList ends the walk over
            // the keys before Remove changes the dictionary.
            foreach (string gone in looksInARow.Keys.Except(seen).ToList())
                looksInARow.Remove(gone);
            foreach (string fault in seen)
            {
                looksInARow[fault] = looksInARow.GetValueOrDefault(fault) + 1;
                if (looksInARow[fault] * SecondsPerLook > Moment)
                    Assert.Fail($"{fault}\n{SavePicture($"{Window.Size.X}")}");
            }
        }
    }

    IEnumerable<string> Look()
    {
        drawn.Clear();
        Collect(Scene.rtCanvas.Object, new Rect(Vector2.Zero, Window.Size), 1);
        var body = Scene.PlayerInWindow!.Value;
        foreach (var (index, (part, area, isText)) in drawn.Index())
        {
            // The share is taken of the body, not of the panel, so a large panel that touches only
            // its edge passes.
            if (!isText && Share(body, area) > Scrap)
                yield return $"{part} of {part.Source()} lies on the player.";
            if (!isText)
                continue;
            // Only what is drawn after the text can hide it; a ground drawn before it is its own
            // background.
            foreach (var (over, cover, _) in drawn.Skip(index + 1).Where(later => !later.IsText))
            {
                // Covered by 0.1 a line still reads, and covered by 1 it is gone as a whole; at
                // 0.5 it is cut and reported.
                if (Share(area, cover) is > Scrap and < 1 - Scrap)
                    yield return $"{over} of {over.Source()} hides half of \"{part.Get<Label>()!.Text}\".";
            }
        }

        static float Share(Rect whole, Rect cover) =>
            whole.Intersect(cover) is { IsEmpty: false } common ? common.Width * common.Height / (whole.Width * whole.Height) : 0;
    }

    /// <summary>Grounds and lines of text, in the order of drawing.</summary>
    void Collect(SceneObject part, Rect clip, float opacity)
    {
        // Opacity multiplies on the way down: a group of 0.7 inside one of 0.8 gives 0.56, and the
        // whole branch is left out.
        opacity *= part.Get<CanvasGroup>() is { Enabled: true } group ? group.Opacity : 1;
        // Things found fly to the bag over everything, and a screen's own layer is no plate.
        if (opacity < 0.6f || part.Name == "DropItemSprite")
            return;
        if (part.Get<Panel>() is { IsActive: true, Skin: { } skin } && !clear.Contains(skin.Name) && part.Rect.World.Width < Window.Size.X - 1)
            drawn.Add((part, part.Rect.World.Intersect(clip), false));
        if (part.Get<Label>() is { IsActive: true } label && label.Text != "" && part.Rect.Size != default)
        {
            // Asking lays out the lines, which have been measured for other widths too.
            _ = label.IsCut;
            label.Block.SelectionRects(0, label.Text.Length, lines);
            var corner = part.Get<Box>() is { } box ? box.Padding.Inside(part.Rect.Local).Min : part.Rect.Local.Min;
            foreach (var line in lines)
            {
                var letters = new Rect(line.X, line.Y + line.Height / 4, line.Width, line.Height / 2).Move(corner).Transform(part.LocalToWorld);
                if (letters.Intersect(clip) is { IsEmpty: false } shown)
                    drawn.Add((part, shown, true));
            }
        }
        // The clip narrows after the part's own ground and text were collected, so it limits the
        // children alone.
        if (Clipper.On(part) is { } clipper)
            clip = clip.Intersect(clipper.Area.Transform(part.LocalToWorld));
        foreach (var child in part.Children)
        {
            // A child with a Canvas of its own is skipped together with all beneath it.
            if (child.ActiveSelf && child.Get<Canvas>() == null)
                Collect(child, clip, opacity);
        }
    }
}
