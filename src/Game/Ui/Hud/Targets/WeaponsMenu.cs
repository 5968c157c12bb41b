using Vexils.Game.Art.Things;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>The player's weapons, to be aimed at one target one by one or all at once.</summary>
public sealed class WeaponsMenu : Column
{
    private readonly Player player = GameController.Instance.player!;
    private readonly ITargetObject target;
    private readonly List<(Weapon Weapon, PennantButton Button)> attackButtons = [];
    private readonly PennantButton allWeaponsButton;

    public WeaponsMenu(ITargetObject target)
    {
        (this.target, Width, Gap, Margin) = (target, Length.Fill, 4, (12, 0, 0, 4));
        foreach (var weapon in player.ship.GetEquipedWeapons())
        {
            var button = AddButton(weapon.GetShortName(), Armoury.IconOf(weapon.type), () =>
                Switch(weapon));
            button.Hint = weapon.propName;
            attackButtons.Add((weapon, button));
        }

        allWeaponsButton = AddButton("UI_Target_AllWeapons".Translate(), Icon.Attack, AttackAllWeapons)
            .AsSpot(SpotName.Attack, target);
        ShowAims();
    }

    protected override void OnEnabled() => ShowAims();

    private PennantButton AddButton(string text, Icon icon, Action press) =>
        AddChild(new PennantButton(text, icon, PennantKind.Straight)
        {
            Width = Length.Fill, Height = Sizes.SmallButtonHeight, Click = press + ShowAims,
        });

    /// <summary>A weapon that is aimed elsewhere is freed first, and aimed by a second press.</summary>
    private void Switch(Weapon weapon)
    {
        if (player.GetWeaponTarget(weapon) is null)
            Orders.SetOrderWeaponTarget(weapon, target);
        else
            Orders.SetOrderClearWeaponsTargets([weapon]);
    }

    private void AttackAllWeapons()
    {
        bool wereAimed = allWeaponsButton.Face.IsSelected;
        if (!Orders.SetOrderClearAttack() || wereAimed)
            return;
        foreach (var (weapon, _) in attackButtons)
            Orders.SetOrderWeaponTarget(weapon, target);
    }

    private void ShowAims()
    {
        foreach (var (weapon, button) in attackButtons)
        {
            var aim = player.GetWeaponTarget(weapon);
            button.Face.IsSelected = aim == target;
            button.Face.Detail = weapon.Broken() ? "UI_Target_Broken".Translate()
                : aim is not null && aim != target ? "UI_Target_AimedElsewhere".Translate()
                : "";
        }

        allWeaponsButton.Face.IsSelected = Orders.IsPlayerTarget(target)
            && attackButtons.All(line => line.Weapon.Broken() || line.Button.Face.IsSelected);
    }
}
