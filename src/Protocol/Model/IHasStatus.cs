namespace Orvane.Wire;

/// <summary>A record with a <see cref="StatusCode"/>, as nearly every reply is.</summary>
public interface IHasStatus : IExtensible
{
    int status { get; set; }
}
