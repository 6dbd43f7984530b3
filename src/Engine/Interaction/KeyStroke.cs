namespace Orvane.Engine;

/// <summary>A key going down, with the modifiers that were held at that very moment.</summary>
public readonly record struct KeyStroke(Key Key, bool Shift = false, bool Control = false, bool IsRepeat = false);
