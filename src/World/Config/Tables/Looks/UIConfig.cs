namespace Vexils.World.Config.Tables.Looks;

/// <summary>The colour presets of screens, the colour tags of texts, and the looks of each currency.</summary>
[CompleteByDefault]
public sealed partial class UIConfig : Config<UIConfig>
{
    public const string BBEnd = "[-]";

    public readonly Rgba usedFontColor = Green;
    public readonly Rgba normalFontColor = Slate;
    public readonly Rgba normalButtonTweenColor = new(0.2745098f, 0, 0.9375f, 1);
    public readonly Rgba usedButtonTweenColor = new(0.4313725f, 0, 0.7058824f, 1);

    public List<SpritesColor> spritesColorList = Tints(suggest: 0.3922f);
    public List<SpritesColor> buttonTweenColorList = Tints(suggest: 0.4313f);

    public List<UILabelsColor> labelsColorList =
    [
        new(ColorPreset.Warning, new Rgba(1, 1, 1, 1)),
        new(ColorPreset.Highlight, Utils.HexToColor(0x85784B)),
        new(ColorPreset.Neutral, Slate),
        new(ColorPreset.Suggest, Green),
    ];

    public List<BBColorPair> BBColors = [.. Tags.Select(tag => new BBColorPair(tag, DefaultMarkup(tag)))];

    public Currency[] _currency =
    [
        new(GameCurrency.CREDITS, "Icon_Money_Medium", Utils.HexToColor(0x460000), Slate),
        new(GameCurrency.CUBITS_REAL, "Icon_Real_Redesign", Utils.HexToColor(0x640000), Utils.HexToColor(0x63984A)),
    ];

    private static Rgba Slate => Utils.HexToColor(0x4A7485);

    private static Rgba Green => new(0.3882429f, 0.5960785f, 0.2901961f, 1);

    public float GetSpriteColor(ColorPreset preset) => spritesColorList.Find(row => row.preset == preset)?.color ?? 0;

    public float GetButtonTweenColor(ColorPreset preset) =>
        buttonTweenColorList.Find(row => row.preset == preset)?.color ?? 0;

    public Rgba GetLabelColor(ColorPreset preset) =>
        labelsColorList.Find(row => row.preset == preset)?.color ?? new Rgba(0, 0, 0, 1);

    /// <summary>The markup of a tag; empty for an unknown one.</summary>
    public string GetBBColor(string key) => BBColors.Find(pair => pair.Key == key)?.Value ?? "";

    public List<BBColorPair> GetBBColors() => BBColors;

    public bool KeyExists(string key) => BBColors.Exists(pair => pair.Key == key);

    public void AddBBColor(string key, string val)
    {
        if (!KeyExists(key))
            BBColors.Add(new BBColorPair(key, val));
    }

    public string ReplaceAnyTags(string str) =>
        BBColors.Aggregate(str, (text, tag) => text.Replace(tag.Key, tag.Value).Replace(tag.Key.Insert(1, "/"), BBEnd));

    public string? GetCurrencySprite(GameCurrency currency) => LooksOf(currency)?.Sprite;

    public Rgba GetCurrencySpriteColor(GameCurrency currency) => LooksOf(currency)?.SpriteColor ?? default;

    public Rgba GetCurrencyTextColor(GameCurrency currency) => LooksOf(currency)?.TextColor ?? default;

    private Currency? LooksOf(GameCurrency currency) => Array.Find(_currency, row => row.Id == currency);

    private static List<SpritesColor> Tints(float suggest) =>
    [
        new(ColorPreset.Warning, 0),
        new(ColorPreset.Highlight, 0.1373f),
        new(ColorPreset.Neutral, 0.2745f),
        new(ColorPreset.Suggest, suggest),
    ];

    public sealed record SpritesColor(ColorPreset preset, float color);

    public sealed record UILabelsColor(ColorPreset preset, Rgba color);

    public sealed record BBColorPair(string Key, string Value);

    public sealed record Currency(GameCurrency Id, string Sprite, Rgba SpriteColor, Rgba TextColor);
}
