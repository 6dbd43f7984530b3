namespace Orvane;

/// <summary>An entry of a large table. It keeps the record's node until somebody asks, then builds the record once.</summary>
public class LazyResourceNode<T>(SmartXmlNode xmlNode, Func<SmartXmlNode, T> build) where T : class
{
    SmartXmlNode? xmlNode = xmlNode;
    volatile T? node;
    bool isBeingBuilt;

    /// <summary>The record's id, for those who need no more of it.</summary>
    public long id { get; set; }

    public bool IsBuilt => node != null;

    public static implicit operator T?(LazyResourceNode<T>? entry) => entry?.TryGetNode();

    /// <exception cref="DataException">The record is malformed. The next call tries again.</exception>
    public T GetNode() => node ?? Build();

    /// <summary>A malformed record is logged and counts as absent, so that the game goes on with the others.</summary>
    public T? TryGetNode()
    {
        try
        {
            return GetNode();
        }
        catch (DataException error)
        {
            Log.Once(LogLevel.Error, error.Message);
            return null;
        }
    }

    T Build()
    {
        lock (DataLock.Build)
        {
            if (xmlNode is not { } source)
                return node!;
            if (isBeingBuilt)
                throw source.Error("ID", "the record refers back to itself");

            isBeingBuilt = true;
            try
            {
                node = source.Build(build);
                xmlNode = null;
                return node;
            }
            finally
            {
                isBeingBuilt = false;
            }
        }
    }
}
