namespace Orvane;

/// <summary>What a pet item does once it is called.</summary>
public enum ItemPetType
{
    UNKNOWN = -1,
    PET,
    RIDE,
    TRANSFORM,
}
