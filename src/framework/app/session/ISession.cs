namespace ZKQuorl;

/// <summary>The player's visits: one starts with the application, another after every long absence.</summary>
public interface ISession
{
    event EventHandler? SessionStart;
}
