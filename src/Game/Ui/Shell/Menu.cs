namespace Vexils.Game.Ui.Shell;

/// <summary>A clear sheet as large as the window. Screens derive from it, and layers are such sheets.</summary>
public class Menu : Widget
{
    public Menu() => (Width, Height) = (Length.Fill, Length.Fill);
}
