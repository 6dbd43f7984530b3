namespace Orvane;

/// <summary>The items that are chosen for a hand-in: a grid without tabs or a counter.</summary>
public sealed class QuestGiftGrid : Panel_Items_Bag_Simple;
