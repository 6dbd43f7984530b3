namespace Orvane;

/// <summary>One feature's share of the player model, which is made with it and goes with it.</summary>
public abstract class PlayerManager(MyPlayer owner)
{
    protected MyPlayer Owner => owner;
}
