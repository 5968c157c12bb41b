using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Vexils.World.Localization;

/// <summary>Every text that the player reads, by key. A missing text shows its key.</summary>
public static partial class LocalizationManager
{
    public const string br = "\n";
    public const string colon = ":";
    public const string txtYellow = "[FFFF00]";
    public const string txtEnd = "[-]";

    private const string NumberOpener = "[D0FF7E]";

    private static readonly NumberFormatInfo commaNumbers = new() { NumberDecimalSeparator = "," };

    public static string Folder => Path.Combine(AppContext.BaseDirectory, "data", "texts");

    /// <summary>Replaced whole when the language changes, so any thread may read it.</summary>
    public static TextTable Table { get; private set; } = new(Language.English);

    public static void LoadMain() => LoadMain(LanguageChoice.Current);

    public static void LoadMain(Language language)
    {
        Table = TextTable.Read(Folder, language);
        foreach (var problem in Table.Problems)
            Log.Error(LogCategoryType.Auxilary, problem);
    }

    public static Language GetCurrentLang() => Table.Language;

    /// <summary>
    /// A number as the player's language writes it: 1.5 in English, 1,5 in Russian. Whatever may have decimals goes
    /// through here.
    /// </summary>
    public static string Decimal(float number, string format = "0.##") =>
        number.ToString(format, GetCurrentLang() == Language.Russian ? commaNumbers : NumberFormatInfo.InvariantInfo);

    /// <summary>A name in the quotation marks of the player's language.</summary>
    public static string Quoted(string name) => GetCurrentLang() == Language.Russian ? $"«{name}»" : $"“{name}”";

    public static bool Has(string key) => Table.Texts.ContainsKey(key);

    /// <summary>To a tenth of a percent.</summary>
    public static string Percents(float share) => $"{Decimal(share * 100, "0.0")} %";

    [return: NotNullIfNotNull(nameof(key))]
    public static string? Get(string? key) => key is null ? null : Table.Texts.GetValueOrDefault(key, key);

    public static int GetNamesCount(OwnerType owner, TShipType kind) => Table.Counts.Of(owner, kind);

    /// <summary>Fills the tags one after another; the arguments go tag, value, tag, value.</summary>
    public static string ReplaceTags(string text, params ReadOnlySpan<string> tagsAndValues)
    {
        for (int i = 0; i < tagsAndValues.Length; i += 2)
            text = text.Replace(tagsAndValues[i], Grouped(tagsAndValues[i + 1]));
        return text.Replace("<br>", br);
    }

    public static string ReplaceTag(string text, string tag, string value) => ReplaceTags(text, tag, value);

    public static string SRF1(string text, string? colour, string tag, string value) =>
        ReplaceTags(text, tag, Colorize(value, colour));

    public static string SRF2(string text, string? colour, string tag, string value, string tag2, string value2) =>
        ReplaceTags(text, tag, Colorize(value, colour), tag2, Colorize(value2, colour));

    public static void SR(ref string text, string tag, string value, string? colour) =>
        text = text.ReplaceTags(tag, Colorize(value, colour));

    public static string ColorizeNumber(string number) => Colorize(number, NumberOpener);

    /// <summary>Stories write their keys with dots.</summary>
    public static string CTExt(string key) => Get(key.Replace('.', '_'));

    private static string Colorize(string value, string? opener) =>
        opener is null ? value : opener + Grouped(value) + txtEnd;

    /// <summary>Figures of five digits and more are read in threes: 10 080.</summary>
    private static string Grouped(string value) =>
        value.Length > 4 && value[0] != '0' && long.TryParse(value, NumberStyles.None, null, out long number)
            ? Numbers.Grouped(number) : value;
}
