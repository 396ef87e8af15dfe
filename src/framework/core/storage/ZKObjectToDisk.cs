namespace ZKQuorl;

/// <summary>A stored object as JSON under its key.</summary>
public class ZKObjectToDisk
{
    [PrimaryKey] public string id { get; set; } = "";
    public string data { get; set; } = "";
}

/// <summary>A preference: its value as JSON, and what it was set as.</summary>
public sealed class ZKUserPrefs : ZKObjectToDisk
{
    public string objectFullNameType { get; set; } = "";

    /// <summary>Null when there is no such type any more.</summary>
    public new Type? GetType() => typeof(ZKUserPrefs).Assembly.GetType(objectFullNameType) ?? Type.GetType(objectFullNameType);

    public override string ToString() => $"[ZKUserPrefs] ({GetType()}) {id}  = {data}";
}
