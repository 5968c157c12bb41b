namespace Vexils.World.Dialogs;

/// <summary>What an answer stands for; a screen may show more of it than its words.</summary>
public enum AnswerType
{
    Dialog,
    Micromodule,
    Ilness,
    Item,
    Character,
    Node,
    Probe,
    Chameleon,
    Program,
}
