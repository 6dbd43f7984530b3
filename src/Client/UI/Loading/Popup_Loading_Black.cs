namespace Orvane;

/// <summary>Holds the player's hands for a short wait.</summary>
public sealed class Popup_Loading_Black() : LoadingOverlay(fadeOutSeconds: 0.5f);
