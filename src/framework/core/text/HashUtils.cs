using System.Security.Cryptography;
using System.Text;

namespace ZKQuorl;

public static class HashUtils
{
    /// <summary>A number for a cell of the board.</summary>
    public static int HashPosition(int x, int y) => unchecked(x * 31 + y);

    /// <summary>64 lower-case hexadecimal digits.</summary>
    public static string GetSha256Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public static string ComputeSha256Hash(SHA256 hasher, string text) =>
        Convert.ToHexStringLower(hasher.ComputeHash(Encoding.UTF8.GetBytes(text)));

    public static bool VerifySha256Hash(SHA256 hasher, string text, string hash) =>
        ComputeSha256Hash(hasher, text).EqualsIgnoreCase(hash);
}
