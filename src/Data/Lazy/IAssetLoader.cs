using System.Collections;

namespace Orvane;

/// <summary>Loads the pictures and templates that records name. Only the client has one, on its main thread.</summary>
public interface IAssetLoader
{
    /// <exception cref="InvalidOperationException">The data in use is the server's.</exception>
    static IAssetLoader Current =>
        DataSet.Current.Source as IAssetLoader ?? throw new InvalidOperationException("Only the client loads assets.");

    T? Load<T>(string? path) where T : class;

    IEnumerator LoadRoutine<T>(string? path, Action<T?> callback) where T : class;

    /// <summary>Runs a load that has to go on whatever becomes of those who asked for it.</summary>
    void Start(IEnumerator routine);

    /// <summary>Keeps an asset until memory is cleaned up.</summary>
    void Retain(object asset);

    ResourceBase LoadSheet(string path);

    ResourceBase ReadSheet(SmartXmlNode node);
}
