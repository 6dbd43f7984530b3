namespace Orvane;

/// <summary>The same five tabs as for trading, with a check box on each item that can be taken apart.</summary>
public sealed class Panel_Items_Decompose : Panel_Items_Exchange;
