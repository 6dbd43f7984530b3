namespace Orvane.Formats;

/// <summary>What a face says. The numbers are those that scripts give after a speaker's id.</summary>
public enum Mood { Calm, Glad, Stern, Worried, Surprised }
