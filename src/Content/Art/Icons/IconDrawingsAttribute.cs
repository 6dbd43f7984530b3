namespace Orvane.Content.Art;

/// <summary>Marks a class whose public static methods are drawings that the lists of icons may name.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class IconDrawingsAttribute : Attribute;
