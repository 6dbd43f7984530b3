using System.Runtime.CompilerServices;

namespace Orvane.vka;

/// <summary>Stores values under the names of its properties, without their leading underscore.</summary>
public interface IKeyed
{
    void Set(object? value, [CallerMemberName] string property = "");
}
