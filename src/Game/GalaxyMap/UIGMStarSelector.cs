using Vexils.Game.Space;
using Vexils.Game.Ui.Hud;

namespace Vexils.Game.GalaxyMap;

/// <summary>A charted star on the map: its name, and the marks of what goes on in it.</summary>
public sealed class UIGMStarSelector : Widget
{
    private const float NameDrop = 21, MarkedNameDrop = 36;

    private readonly Label label;
    private bool battleZone, attackTarget, isJamming;

    public UIGMStarSelector(Star star)
    {
        (this.star, Name, Place, Width, Height) = (star, star.name, MapPlaces.Of(star), 0, 0);
        Light = EquipPrefabHelper.KindOf(star).Inks[1];
        Radius = EquipPrefabHelper.KindOf(star).Radius * 19;
        Add(label = new PlainLabel(star.name) { Floats = true, Pivot = Anchor.Centre, Outline = Palette.Outline });
    }

    public Star star { get; }

    /// <summary>In the map's units.</summary>
    public Vector2 Place { get; }

    public Colour Light { get; }

    public float Radius { get; }

    /// <summary>Whose flag flies here.</summary>
    public Owner? Holder { get; private set; }

    /// <summary>For a star whose name would lie on a neighbour below it.</summary>
    public bool IsNameAbove { get; set; }

    /// <summary>Only an analyser tells where a fleet is bound for.</summary>
    public static bool IsThreatened(Star star, Player player) =>
        !star.status.battle && star.IsAttackTarget() && player.ship.IsArtefactExplotable(ItemType.ArtefactAnalyzer);

    public void Refresh(Player player)
    {
        (IsActive, Holder, label.Text) = (star.VisibleOnMap, Allegiance.OfStar(star), star.name);
        (battleZone, attackTarget) = (star.status.battle, IsThreatened(star, player));
        isJamming = star.techLevelStation?.IsJammerTurnedOn() == true;
    }

    /// <param name="isMarked">The name makes way for the ring around the star.</param>
    public void Stress(bool isStressed, bool isMarked)
    {
        label.Style = isStressed ? Fonts.Strong(TextSize.Note) : Fonts.Plain(TextSize.Label);
        label.Colour = isStressed ? Palette.Bone : Palette.Bone.Mix(Palette.Dim, .5f);
        label.Y = (isMarked ? MarkedNameDrop : NameDrop) * (IsNameAbove ? -1 : 1);
    }

    protected override void Draw(Canvas canvas)
    {
        var centre = Bounds.Corner;
        float rise = IsNameAbove ? 8 : -8;
        if (battleZone)
            canvas.DrawIcon(Icon.Attack, centre + new Vector2(24, rise), 20, Palette.Hostile, weight: .3f);
        if (attackTarget)
            canvas.DrawIcon(Icon.Eye, centre + new Vector2(24, rise), 20, Palette.Warning, weight: .3f);
        if (isJamming)
            canvas.DrawIcon(Icon.Shield, centre + new Vector2(-24, rise), 18, Palette.Cubits, weight: .3f);
    }
}
