namespace Vexils.World.Items.Jammers;

/// <summary>A combat program on its way to a station's jammer.</summary>
public sealed class JammerProgram() : Item(ItemClass.JammerProgram)
{
    public ProgramType programType;

    public JammerProgram(ProgramType program) : this()
    {
        programType = program;
        type = ItemType.JammerProgram;
        size = 1;
        cost = 1;
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref programType);
    }
}
