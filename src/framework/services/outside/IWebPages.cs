namespace ZKQuorl.Services;

/// <summary>Shows pages of the web to the player.</summary>
public interface IWebPages
{
    /// <summary>Each page to which the player comes from there is told.</summary>
    void Open(string url, Action<string> started);
}
