/*
 * Hands the game data's requests for files, texts, assets, routines and sprite sheets to the
 * client's own services. It keeps no state, so the one instance that Install creates serves the
 * whole default data set.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>Connects the game data, which knows neither, to the client's open packs and its texts.</summary>
sealed class ClientDataSource : IDataSource, IAssetLoader
{
    public Stream? OpenRead(string fileName) => Assets.OpenRead(fileName);

    public string GetLanguage() => Localizer.Get().GetLanguage();

    public string? Find(ReadOnlySpan<char> key) => Localizer.Get().Localize(key, null);

    public T? Load<T>(string? path) where T : class => Assets.Load<T>(path);

    public IEnumerator LoadRoutine<T>(string? path, Action<T?> callback) where T : class => Assets.LoadRoutine(path, callback);

    public void Start(IEnumerator routine) => Stage.Current.Routines.Start(routine);

    public void Retain(object asset) => LowMemoryHandler.AddObject(asset);

    public ResourceBase LoadSheet(string path) => ResourceSprite.Load(path);

    public ResourceBase ReadSheet(SmartXmlNode node) => new ResourceSprite(node);

    /// <summary>
    /// The runtime calls this by itself before other code of the module runs, so the source is in
    /// place without a call at startup. It must stay static, without parameters and reachable
    /// within the module.
    /// </summary>
    [ModuleInitializer]
    internal static void Install() => DataSet.Default.Source = new ClientDataSource();
}
