namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The family of a special module, which gives the equipment made with it a look of its own.</summary>
public enum AkrinType
{
    NONE,
    Apgratin,
    Biogen,
    Gibrid,
    Mioplazm,
    Nanobol,
    Pigamar,
    Transcend,
    Ultrasplav,
    FastHull,
    FrogHull,
    KorsarHull,
    LightningHull,
    MioplazmHull,
    PigamarHull,
    QuorlHull,
    RenegalHull,
    RepairHull,
    ShieldHull,
    UnbreakableHull,
    UshastikHull,
}
