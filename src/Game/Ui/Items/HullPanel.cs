namespace Vexils.Game.Ui.Items;

/// <summary>A hull, alone or against another, with the places that it has for equipment.</summary>
public sealed class HullPanel : ItemPanel
{
    private readonly HullPlaces places = new();

    public HullPanel() => Extra.Add(new Rule(), places);

    public void Show(Hull hull, Ship ship)
    {
        base.Show(hull, ship);
        places.Show(hull, hull);
    }

    public override void Compare(Equipment? fitted, Equipment offered, Ship ship)
    {
        base.Compare(fitted, offered, ship);
        places.Show((Hull)fitted!, (Hull)offered);
    }
}
