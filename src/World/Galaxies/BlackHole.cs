namespace Vexils.World.Galaxies;

/// <summary>A passage between two stars that costs no fuel. Once open, it stays.</summary>
public sealed class BlackHole : SuperClass, ILogicObject
{
    // The values of Type.
    public const int Unset = 0;
    public const int Ordinary = 1;
    public const int TakenByZodire = 3;
    public const int ZodireAttack = 4;
    public const int ZodireFinal = 255;

    public Star Star1 = null!;
    public Vector2 Pos1;
    public Star Star2 = null!;
    public Vector2 Pos2;
    public int TurnCreate;
    public int Type;

    public BlackHole()
        : base(Ids.idMaskBlackHole)
    {
    }

    public BlackHole(Star star1, Vector2 mouth1, Star star2, Vector2 mouth2)
        : this() => (Star1, Pos1, Star2, Pos2) = (star1, mouth1, star2, mouth2);

    public MovieObjectType movieType => MovieObjectType.BlackHole;

    public bool Touches(Star star) => Star1 == star || Star2 == star;

    /// <summary>Where it leads for whoever enters it at this star.</summary>
    public Star BeyondFrom(Star star) => star == Star1 ? Star2 : Star1;

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref Star1);
        archive.Ref(ref Star2);
        archive.Value(ref TurnCreate);
        archive.Value(ref Type);
        archive.Value(ref Pos1);
        archive.Value(ref Pos2);
    }
}
