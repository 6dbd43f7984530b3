namespace Orvane;

/// <summary>Says that a collection can be completed. The book shows that by itself, so nothing opens it.</summary>
[Unused]
public sealed class Popup_CompleteCollection : UIPopup;
