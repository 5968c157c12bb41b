using System.Text.Json.Serialization;

namespace Vexils.Game.Online;

/// <summary>What the server sets for this run, in place of lines of the <see cref="OnlineConfig"/>.</summary>
public sealed record TitleData
{
    [JsonPropertyName("support_mail")]
    public string? SupportMail { get; init; }

    [JsonPropertyName("support_url")]
    public string? SupportUrl { get; init; }

    [JsonPropertyName("rate_url")]
    public string? RateUrl { get; init; }
}
