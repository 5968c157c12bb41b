using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Vexils.World.Tests.Config;

public sealed partial class SourceKeyTests
{
    [Fact]
    public void Every_key_that_the_code_spells_out_has_a_text()
    {
        var texts = TextTable.Read(LocalizationManager.Folder, Language.English).Texts;
        List<string> keys =
        [
            .. Directory.EnumerateFiles(SourceFolder(), "*.cs", SearchOption.AllDirectories)
                .SelectMany(file => SpelledKey().Matches(File.ReadAllText(file)))
                .Select(match => match.Groups["key"].Value),
        ];

        Assert.NotEmpty(keys);
        Assert.Equal("", string.Join(' ', keys.Distinct().Where(key => !texts.ContainsKey(key)
            && !texts.Keys.Any(text => text.StartsWith($"{key}_")))));
    }

    private static string SourceFolder([CallerFilePath] string thisFile = "") =>
        Path.Combine(Path.GetDirectoryName(thisFile)!, "..", "..", "..", "src");

    /// <summary>
    /// What is asked for at once, and what looks like a key: answers and settings are asked for later.
    /// </summary>
    [GeneratedRegex("""
        (?<!\$)"(?<key>\w+)"\s*\.(Translate|Localize)\(|LocalizationManager\.Get\("(?<key>\w+)"\)
        |(?<!\$)"(?<key>(UI|Form[A-Z][A-Za-z]*|Talk|Riredaz|GalaxyNews)_\w*[^\W_])"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex SpelledKey();
}
