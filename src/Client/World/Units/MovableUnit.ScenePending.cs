namespace Orvane;

// Not built yet.
public partial class MovableUnit
{
    public TUnit? gs_tunit { get; set; }
}
