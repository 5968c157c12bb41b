using System.Security.Cryptography;
using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Models;

/// <summary>All that a model is made from: a sculpture, the box that holds it, and a coat for each paint.</summary>
public sealed record Casting(Sculpture Sculpture, Bounds Bounds, Func<int, Coat> CoatOf)
{
    /// <summary>Raise it when meshing changes, so that meshes on disk are made anew.</summary>
    private const int MeshingVersion = 2;

    private const float CoarseCell = .06f, SmallCell = .04f, FlightCell = .022f, NearCell = .0125f, FineCell = .007f;

    /// <summary>Shades across edges, for skin and cloth.</summary>
    public bool IsSoft { get; init; }

    /// <summary>Plates a unit; 0 for stone and everything that grew.</summary>
    public float Plates { get; init; }

    /// <summary>Takes from a twentieth of a second to several, so it belongs on a worker.</summary>
    public MeshData[] Cast(Grade grade)
    {
        float cell = grade switch { Grade.Fine => FineCell, Grade.Near => NearCell, _ => FlightCell };
        var corners = DualContouring.Build(Sculpture, Bounds, cell, IsSoft);
        if (grade < Grade.Flight)
            corners = Coarsening.Coarsen(corners, grade == Grade.Coarse ? CoarseCell : SmallCell);
        return Welding.Weld(corners, CoatOf);
    }

    /// <summary>
    /// A name that changes with any solid or colour, so that no cache can outlive an edit. Solids can't be read,
    /// only asked, so each is asked for its distance from places all around.
    /// </summary>
    public string Fingerprint()
    {
        var facts = new MemoryStream();
        using var writer = new BinaryWriter(facts);
        writer.Write($"{MeshingVersion} {Bounds.Low} {Bounds.High} {IsSoft} {Plates}");
        foreach (var part in Sculpture.Parts)
        {
            writer.Write($"{part.Paint} {CoatOf(part.Paint)} {part.IsCut} {part.IsMirrored} {part.Blend}");
            for (int i = 0; i < 27; i++)
            {
                var share = new Vector3(i % 3 + .43f, i / 3 % 3 + .57f, i / 9 + .51f) / 3;
                writer.Write(part.Distance(Bounds.Low + Bounds.Size * share));
            }
        }
        return Convert.ToHexStringLower(SHA256.HashData(facts.ToArray()), 0, 12);
    }
}
