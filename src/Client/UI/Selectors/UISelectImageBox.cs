namespace Orvane;

/// <summary>A few pictures at a time to choose one from, between two buttons and above a row of dots.</summary>
[Unused]
public sealed class UISelectImageBox : Widget
{
    public Sprite?[] sprites = [];

    /// <summary>How many pictures are in view at once.</summary>
    public int slots = 3;

    /// <summary>The buttons turn pages instead of moving the choice.</summary>
    public bool isPaging;

    /// <summary>Past either end it goes on at the other.</summary>
    public bool isLastToStart;

    public int clickAmount = 1;

    public readonly List<Button> btPreviews = [];
    public readonly List<Image> imgPreviews = [];

    readonly Button btPrev = null!, btNext = null!;
    readonly Template preview = null!;
    readonly SceneObject previews = null!;
    readonly PageDots dots = null!;

    OnClick? onClick;

    public delegate void OnClick(int index);

    public int count => sprites.Length;

    public int maxPageCount => (count + PerPage - 1) / PerPage;

    /// <summary>Setting it turns to its page and tells the listener.</summary>
    public int selectedIndex
    {
        get;
        set
        {
            field = Within(value, count);
            page = field / PerPage;
            if (count > 0)
                onClick?.Invoke(field);
        }
    }

    public int page
    {
        get;
        set
        {
            field = Within(value, maxPageCount);
            Redraw();
        }
    }

    int PerPage => Math.Max(btPreviews.Count, 1);

    public void Initialize(OnClick? onClick)
    {
        // Fewer pictures than before may have left the choice beyond the end; that is no choice of the player's.
        this.onClick = null;
        selectedIndex = Math.Min(selectedIndex, count - 1);
        this.onClick = onClick;
    }

    protected override void OnCreated()
    {
        foreach (int slot in Enumerable.Range(0, slots))
        {
            var button = preview.Create<Button>(previews);
            button.Click = () => selectedIndex = page * PerPage + slot;
            btPreviews.Add(button);
            imgPreviews.Add(button.Object.GetInChildren<Image>()!);
        }

        Stepping.Connect(btPrev, btNext, Step);
        Redraw();
    }

    void Step(int direction)
    {
        if (isPaging)
            page += direction * clickAmount;
        else
            selectedIndex += direction * clickAmount;
    }

    int Within(int index, int length)
    {
        int last = Math.Max(length - 1, 0);
        if (!isLastToStart)
            return Math.Clamp(index, 0, last);
        return index < 0 ? last : index > last ? 0 : index;
    }

    void Redraw()
    {
        var (at, length) = isPaging ? (page, maxPageCount) : (selectedIndex, count);
        Stepping.Offer(btPrev, isLastToStart || at > 0, btNext, isLastToStart || at < length - 1);
        dots.Show(length, at);
        foreach (var (slot, button) in btPreviews.Index())
        {
            int index = page * PerPage + slot;
            button.Interactable = index < count;
            button.Chosen = index < count && index == selectedIndex;
            imgPreviews[slot].Sprite = sprites.ElementAtOrDefault(index);
            imgPreviews[slot].SetActive(imgPreviews[slot].Sprite != null);
        }
    }
}
