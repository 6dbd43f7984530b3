namespace Orvane;

/// <summary>The ways in which a unit says something. Each takes the place of its name.</summary>
public enum ExpressionType { EMOTICON, SAY_TYPING, SAY_BALLOON, ALL }
