namespace ZKQuorl;

/// <summary>Reads any database file by SQL.</summary>
public sealed class ObjectZKDatabase : ZKDatabase
{
    public override string? DBPath { get; set; }
    public override string DatabaseName { get; set; } = "";

    public override void CreateDB() { }

    public override void CreateDB(string databaseName, string path) => (DatabaseName, DBPath) = (databaseName, path);

    public List<T> ReadQuery<T>(string query) where T : class, new()
    {
        try { return Query<T>(query); }
        catch (Exception e)
        {
            this.LogError(e.Message);
            return [];
        }
    }
}
