using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace ZorvathNet.Utils;

/// <summary>Tells whether a text looks like an e-mail address, before a server is asked about it.</summary>
public static partial class EmailFormatValidator
{
    public static bool IsValidEmail([NotNullWhen(true)] string? text) => text != null && Address.IsMatch(text);

    [GeneratedRegex("""
        ^
        ( "[^"]+"
        | [0-9a-zA-Z] ( \.(?!\.) | [-!\#$%&'*+/=?^`{}|~\w] )* (?<=[0-9a-zA-Z])
        )
        @
        ( \[ ([0-9]{1,3}\.){3} [0-9]{1,3} \]
        | ( [0-9a-zA-Z] [-\w]* [0-9a-zA-Z] \. )+ [a-zA-Z]{2,6}
        )
        \z
        """, RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Address { get; }
}
