namespace Orvane.Content.Art;

/// <summary>Says which unit of the tables a <see cref="Monster"/> class is the picture of.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class PaintsUnitAttribute(int id) : Attribute
{
    public int ID => id;
}
