namespace Orvane;

/// <summary>Plays one action of a sprite sheet on the sprite renderer of its object, or else on its image.</summary>
/// <remarks>Its frames step while it is <see cref="Component.Enabled"/>, which it switches itself.</remarks>
public class AnimatedSprite : Component
{
    public const int Endless = -1;

    /// <summary>The frame that is shown after <see cref="Stop"/>.</summary>
    public int defaultIdx;

    /// <summary>Given to the renderer with every frame.</summary>
    public Color color = Color.White;

    Sprite[]? _playSprites;
    FrameClock clock = new();
    int _loops = Endless;

    public SpriteRenderer? renderer { get; private set; }

    public Image? uiImage { get; private set; }

    public string? actionName { get; private set; }

    public bool playing { get; private set; }

    /// <summary>Seconds that each frame is shown.</summary>
    public float delay { get => clock.Delay; set => clock.Delay = value; }

    public float animationLength => delay * (_playSprites?.Length ?? 0);

    /// <summary>Another sheet goes on with the action of the same name, playing or stopped as before.</summary>
    public ResourceSprite? resSprite
    {
        get;
        set
        {
            if (field == value)
                return;
            string? name = actionName;
            bool wasPlaying = playing;
            field = value;
            actionName = null;
            _playSprites = null;
            Play(name, _loops);
            if (!wasPlaying)
                Stop();
        }
    }

    /// <summary>
    /// Starts an action. The one that is on show is not begun again, nor woken after a stop: see <see cref="Reset"/>.
    /// </summary>
    /// <param name="loops">How many passes; 0 is one too.</param>
    /// <returns>False when the sheet has no such action.</returns>
    public bool Play(string? name, int loops)
    {
        _loops = loops;
        if (actionName == name)
        {
            playing |= _playSprites != null;
            return playing;
        }

        actionName = name;
        clock.Rewind();
        if (name == null || resSprite?.GetAction(name) is not { shots.Length: > 0 } action)
        {
            _playSprites = null;
            Enabled = playing;
            return false;
        }

        _playSprites = action.shots;
        delay = action.delay;
        Enabled = playing = action.shots.Length > 1;
        Show(0);
        return true;
    }

    public void Stop()
    {
        if (!playing)
            return;
        Enabled = playing = false;
        clock.Time = delay * defaultIdx;
        Show(defaultIdx);
    }

    /// <summary>Plays the action from its first frame.</summary>
    public void Reset()
    {
        clock.Rewind();
        Enabled = playing = _playSprites != null;
        Show(0);
    }

    protected override void OnCreated()
    {
        renderer = Get<SpriteRenderer>();
        uiImage = Get<Image>();
    }

    protected override void OnFrame()
    {
        if (!playing || _playSprites == null || !clock.Advance(_playSprites.Length, out bool passEnded))
            return;
        if (passEnded && _loops > 0)
            _loops--;
        playing = !passEnded || _loops != 0;
        Show(playing ? clock.Frame : _playSprites.Length - 1);
    }

    void Show(int frame)
    {
        if (_playSprites?[frame % _playSprites.Length] is not { } sprite)
            return;
        if (renderer != null)
        {
            renderer.Sprite = sprite;
            renderer.Color = color;
        }
        else
            uiImage?.Sprite = sprite;
    }
}
