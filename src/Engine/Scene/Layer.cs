namespace Orvane.Engine;

/// <summary>One of at most 32 named kinds of object. Cameras and queries choose by layer what they see.</summary>
public readonly record struct Layer
{
    const int Most = 32;

    static readonly List<string> names = ["Default"];

    Layer(int index) => Index = index;

    public static Layer Default => default;

    public int Index { get; }

    public string Name => names[Index];

    /// <summary>The layer of that name; naming it for the first time makes it.</summary>
    public static Layer Named(string name)
    {
        lock (names)
        {
            if (names.IndexOf(name) is >= 0 and var index)
                return new Layer(index);
            if (names.Count == Most)
                throw new InvalidOperationException($"No room for a layer \"{name}\": there are {Most} already.");
            names.Add(name);
            return new Layer(names.Count - 1);
        }
    }

    public static LayerMask operator |(Layer left, Layer right) => (LayerMask)left | right;

    public override string ToString() => Name;
}

/// <summary>A set of layers.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static readonly LayerMask None = new(0);
    public static readonly LayerMask All = new(uint.MaxValue);

    public static LayerMask Of(params string[] names) => names.Aggregate(None, (mask, name) => mask | Layer.Named(name));

    public static implicit operator LayerMask(Layer layer) => new(1u << layer.Index);

    public static LayerMask operator |(LayerMask left, LayerMask right) => new(left.Bits | right.Bits);

    public LayerMask Without(LayerMask layers) => new(Bits & ~layers.Bits);

    public bool Has(Layer layer) => (Bits >> layer.Index & 1) != 0;
}
