namespace Vexils.World.Config.Kinds.Actors;

/// <summary>Twelve illnesses, twelve stimulants and radiation sickness.</summary>
public enum Illness
{
    None,

    Slepoy,
    Bred,
    Fanatizm,
    Aids,
    Luatan,
    Narco,
    Kontuz,
    Rastagen,
    Molusosus,
    Velunosha,
    Seciyanka,
    Molizon,

    DirudSiga,
    Xamas,
    StarPil,
    Tech,
    Vizelistrata,
    Dgogar,
    Ragobam,
    Shaxmandu,
    Kesh,
    TradeMark,
    Dublplex,
    Doveritel,

    EIllRadiation,
}
