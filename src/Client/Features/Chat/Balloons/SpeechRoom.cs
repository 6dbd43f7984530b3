namespace Orvane;

/// <summary>
/// Finds what units say a place near their heads where it can be read: in view, beside the HUD's plates and what is said already.
/// Who spoke first keeps their place.
/// </summary>
sealed class SpeechRoom
{
    /// <summary>In points: the air around a bubble, and how far at most it goes out of the way.</summary>
    const float Gap = 4, LongestWay = 120;

    /// <summary>In points: under the feet it stands only when that saves a longer way.</summary>
    const float CostBelow = 30;

    /// <summary>Each step counts so much more where the tail no longer reaches the speaker.</summary>
    const float CostBeyondTail = 3;

    /// <summary>Each step from where it stands counts too, so that it does not go to and fro between places that are as good.</summary>
    const float CostOfChange = 0.3f;

    /// <summary>Places that touch do not overlap, whatever the rounding.</summary>
    static readonly Vector2 Rounding = new(-0.1f);

    /// <summary>In the order of speaking.</summary>
    readonly List<(Component Speech, Rect Area)> said = [];
    readonly List<Rect> plates = [], obstacles = [];
    long frame = -1;

    public static SpeechRoom Get() => Stage.Local<SpeechRoom>();

    /// <summary>Has later speech keep clear of an area, until this speech is no longer shown.</summary>
    public void Take(Component speech, Rect area)
    {
        // It comes with each frame, so nothing is captured here.
        int index = 0;
        while (index < said.Count && said[index].Speech != speech)
            index++;
        if (index == said.Count)
            said.Add((speech, area));
        else
            said[index] = (speech, area);
    }

    /// <param name="above">Where it would stand over the head, if it were alone.</param>
    /// <param name="below">And under the feet.</param>
    /// <param name="now">Where it stands; null when it has just appeared.</param>
    /// <param name="scale">The world's units to a point.</param>
    public Rect Find(Component speech, Rect above, Rect below, Rect? now, float scale)
    {
        var view = (CameraManager.Get()?.followCamera.Camera.ViewRect ?? above.Union(below)).Grow(new Vector2(-Gap * scale));
        FindObstacles(speech, above.Union(below).Grow(new Vector2(LongestWay * scale)), Gap * scale);

        // Where nothing is free it stays with its speaker, in view as long as that is.
        float least = LongestWay * scale;
        var best = above.Top > view.Top ? below : above;
        if (Vector2.Distance(KeptIn(view, best).Min, best.Min) < least)
            best = KeptIn(view, best);
        Search(above, isAbove: true);
        Search(below, isAbove: false);
        return best;

        void Search(Rect usual, bool isAbove)
        {
            for (int row = -1; row < obstacles.Count; row++)
            {
                float y = row < 0 ? usual.Y : isAbove ? obstacles[row].Top : obstacles[row].Y - usual.Height;
                float away = isAbove ? y - usual.Y : usual.Y - y;
                if (away < 0 || away >= least)
                    continue;
                Try(usual, usual with { Y = y }, isAbove);
                foreach (var obstacle in obstacles)
                {
                    Try(usual, new Rect(new Vector2(obstacle.Right, y), usual.Size), isAbove);
                    Try(usual, new Rect(new Vector2(obstacle.X - usual.Width, y), usual.Size), isAbove);
                }
            }
        }

        void Try(Rect usual, Rect place, bool isAbove)
        {
            place = KeptIn(view, place);
            var way = Vector2.Abs(place.Min - usual.Min);
            float cost = way.X + way.Y + (isAbove ? 0 : CostBelow * scale) + CostBeyondTail * Math.Max(way.X - place.Width / 2, 0)
                + (now is { } current ? CostOfChange * Vector2.Distance(place.Min, current.Min) : 0);
            bool coversSpeaker = isAbove ? place.Y < usual.Y : place.Y > usual.Y;
            if (cost >= least || coversSpeaker)
                return;
            var core = place.Grow(Rounding);
            foreach (var obstacle in obstacles)
            {
                if (core.Overlaps(obstacle))
                    return;
            }
            least = cost;
            best = place;
        }
    }

    static Rect KeptIn(Rect view, Rect place) =>
        new(Vector2.Max(Vector2.Min(place.Min, view.Max - place.Size), view.Min), place.Size);

    void FindObstacles(Component speech, Rect around, float gap)
    {
        if (frame != Time.FrameCount)
        {
            frame = Time.FrameCount;
            said.RemoveAll(static one => !one.Speech.IsActive);
            plates.Clear();
            Scene_Game.Get()?.FindCoveredWorld(plates);
        }

        obstacles.Clear();
        foreach (var plate in plates)
            Add(plate);
        foreach (var (other, area) in said)
        {
            if (other == speech)
                break;
            Add(area);
        }

        void Add(Rect area)
        {
            if (area.Grow(new Vector2(gap)) is var taken && taken.Overlaps(around))
                obstacles.Add(taken);
        }
    }
}
