using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Hud.Targets;

public sealed partial class UITargetActions
{
    private WeaponsMenu? weapons;

    private static PennantButton? AutoAttack(ITargetObject target, string key, PennantKind kind)
    {
        if (!Orders.CouldAttack(target))
            return null;
        var button = Order(key, Icon.Automatic, () => Orders.SetOrderAttackAuto(target), kind);
        button.Hint = "UI_Target_TipAuto".Translate();
        return button.AsSpot(SpotName.AutoAttack, target);
    }

    private static PennantButton CasualAttack(ITargetObject target, PennantKind kind)
    {
        if (Orders.IsPlayerTarget(target))
        {
            var hold = Order("DisableAttack_Key", Icon.Attack, Orders.TakeBackCourse);
            hold.Face.IsSelected = true;
            return hold;
        }

        var attack = Order("Attack_Key", Icon.Attack, () => Orders.SetOrderCasualAttack(target), kind);
        attack.Hint = "UI_Target_TipAttack".Translate();
        return attack.AsSpot(SpotName.Attack, target);
    }

    private void AddAttack(ITargetObject target, PennantKind kind, PennantButton? beside)
    {
        AddRow(Attack(target, kind), beside);
        AddWeaponsMenu();
    }

    private void AddWeaponsMenu()
    {
        if (weapons is not null)
            Add(weapons);
    }

    private PennantButton? Attack(ITargetObject target, PennantKind kind) =>
        !Orders.CouldAttack(target) ? null
        : GameSettings.IsCasualAttackMode() ? CasualAttack(target, kind)
        : AttackByWeapon(target, kind);

    /// <summary>Opens the list of weapons; closing it calls the attack on this target off.</summary>
    private PennantButton AttackByWeapon(ITargetObject target, PennantKind kind)
    {
        var menu = weapons = new WeaponsMenu(target) { IsActive = Orders.IsPlayerTarget(target) };
        var button = Pennant("Attack_Key".Translate(), Icon.Attack, kind);
        (button.Hint, button.Face.IsSelected) = ("UI_Target_TipWeapons".Translate(), menu.IsActive);
        button.Click = () =>
        {
            if (menu.IsActive)
                Orders.RemoveFromTargets(target);
            button.Face.IsSelected = menu.IsActive = !menu.IsActive;
        };
        return button.AsSpot(SpotName.Attack, target);
    }
}
