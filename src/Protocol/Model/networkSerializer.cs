using ProtoBuf.Meta;

namespace Orvane.Wire;

/// <summary>
/// The readers and writers of all records, generated at build time. Each folder of records lists its own in a further piece of
/// this class; a record that another one carries needs no listing.
/// </summary>
[ProtoModel]
public partial class networkSerializer : TypeModel;
