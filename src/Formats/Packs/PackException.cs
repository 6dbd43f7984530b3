/*
 * Turns a pack's name and a fault into one message, so Maps with Cut reads "Maps.pack is cut."
 */
namespace Orvane.Formats;

/// <summary>A pack cannot be used.</summary>
public sealed class PackException(string packName, PackFault fault, Exception? cause = null)
    : Exception($"{packName}{Pack.Extension} is {fault.ToString().ToLowerInvariant()}.", cause)
{
    public string PackName => packName;

    public PackFault Fault => fault;
}

public enum PackFault
{
    Missing,
    Cut,
    Foreign,
    Damaged,
}
