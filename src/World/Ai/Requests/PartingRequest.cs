namespace Vexils.World.Ai.Requests;

/// <summary>A partner's farewell to its leader.</summary>
public abstract class PartingRequest(long subMask, Character requester, TalkType talkType)
    : AIRequest(subMask, requester, talkType)
{
    protected abstract string ReplyKey { get; }

    protected abstract string FarewellKey(Character leader);

    protected override string GetConsoleQuestionText(Character asked) => requester.Talk(asked, FarewellKey(asked));

    protected override string GetConsoleAnswerText(Character asked) => requester.Talk(asked, ReplyKey);

    protected override string OpeningLine(Character asked) => asked.isPlayer
        ? GetConsoleQuestionText(asked)
        : $"{requester.Name}{requester.Talk(asked, "Talk_To")}{asked.Name}\n"
            + $"- {GetConsoleQuestionText(asked)}\n- {GetConsoleAnswerText(asked)}";
}
