namespace Vexils.World.Config.Tables.Specials;

/// <summary>What bonus points of each kind are worth to a ship that chooses its equipment.</summary>
public sealed class ShipBonus
{
    public BonusItemIntSet skillValue = new(BonusItem.Skill1, BonusItem.Skill6);
    public BonusItemIntSet slotValue = new(BonusItem.SlotRadar, BonusItem.SlotForsage);
    public int hull;
    public float fuelTank;
    public int jump;
    public float radar;
    public float[] scaner = [];
    public float[] droid = [];
    public float[] hook = [];
    public int[] defGenerator = [];
    public int energyWeapon;
    public int splinterWeapon;
    public float[] missileWeapon = [];
    public int[] weaponRadius = [];
    public float hookRadius;
    public float[] shipMass = [];
    public float[] slotRadar = [];
    public float[] slotScaner = [];
    public float[] slotDroid = [];
    public float[] slotHook = [];
    public float[] slotDef = [];
    public float slotWeapon;
    public int slotArt;
    public float[] skills = [];
}
