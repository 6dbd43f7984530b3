namespace Orvane;

/// <summary>Explains how payback works. Its template says it all.</summary>
[Unused]
public sealed class Popup_PayBackInfo : UIPopup;
