using System.Globalization;
using System.Text;

namespace ZKQuorl;

public static partial class Extensions
{
    public static string FormatInvariant(this string format, params object?[] args) => string.Format(CultureInfo.InvariantCulture, format, args);

    public static StringBuilder AppendFormatInvariant(this StringBuilder builder, string format, params object?[] args) =>
        builder.AppendFormat(CultureInfo.InvariantCulture, format, args);

    public static bool EqualsOrdinal(this string? firstString, string? secondString) => string.Equals(firstString, secondString);

    public static bool EqualsIgnoreCase(this string? firstString, string? secondString) =>
        string.Equals(firstString, secondString, StringComparison.OrdinalIgnoreCase);
}
