namespace Orvane;

/// <summary>Where a server listens.</summary>
public readonly record struct HostAddress(string Host, int Port)
{
    /// <summary>Reads "host:port". The text comes from the network, so both parts are checked.</summary>
    public static bool TryParse(string? text, out HostAddress address)
    {
        address = text?.Split(':') is [var host, var port, ..] ? new HostAddress(host, ValueGrammar.ParseOr(port, 0)) : default;
        return address.Port is > 0 and <= ushort.MaxValue && Uri.CheckHostName(address.Host) != UriHostNameType.Unknown;
    }
}
