namespace Vexils.Bench.Story;

/// <summary>One way in which a steward's part ends.</summary>
/// <param name="Comic">What tells of it.</param>
/// <param name="Program">What the talk needs besides the talking program.</param>
/// <param name="Words">The numbers of the texts that the player says; none to shoot instead.</param>
internal sealed record Ending(
    string Name, GameContext Comic, RurerSeries Steward, ProgramType? Program = null, params int[] Words);

/// <summary>The story can't be played on from here.</summary>
internal sealed class StoryStuckException(string reason) : Exception(reason);
