namespace Orvane;

/// <summary>Short lines about items received: four at a time, the rest wait.</summary>
public sealed class Panel_EventText : Component
{
    public const int MAX_QUEUE_COUNT = 20, MAX_VIEW_COUNT = 4;

    readonly Template cell = null!;
    readonly Queue<(long ItemID, string Text, string? Amount)> _itemQueue = [];
    readonly List<UIEventText> uIEventTexts = [];

    public static Panel_EventText? Get() => Scene_Game.FindPanel<Panel_EventText>();

    /// <summary>In a flood, the oldest waiting lines are dropped.</summary>
    /// <param name="amount">Stands for the text where there is room for no more.</param>
    public void Add(long itemID, string text, string? amount = null)
    {
        if (_itemQueue.Count >= MAX_QUEUE_COUNT)
            _itemQueue.Dequeue();
        _itemQueue.Enqueue((itemID, text, amount));
    }

    /// <summary>The lowest free line, or a new one on top.</summary>
    public UIEventText GetEmptyUIEventText() => uIEventTexts.Find(IsFree) ?? AddLine();

    protected override void OnCreated()
    {
        while (uIEventTexts.Count < MAX_VIEW_COUNT)
            AddLine();
    }

    protected override void OnFrame()
    {
        if (_itemQueue.Count == 0 || !uIEventTexts.Exists(IsFree))
            return;
        var (itemID, text, amount) = _itemQueue.Dequeue();
        GetEmptyUIEventText().Initialize(itemID, SuperLayoutElement.landscape ? text : amount ?? text);
    }

    static bool IsFree(UIEventText line) => !line.isUsed;

    UIEventText AddLine()
    {
        var line = cell.Create<UIEventText>(Object);
        line.Object.MoveToFirst();
        uIEventTexts.Add(line);
        return line;
    }
}
