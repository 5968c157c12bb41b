// What every screen is made of.
global using Vexils.Game.Art;
global using Vexils.Game.Ui;
global using Vexils.Game.Ui.Kit;
global using Vexils.Game.Ui.Kit.Buttons;
global using Vexils.Game.Ui.Kit.Readouts;
global using Vexils.Game.Ui.Lettering;
global using Vexils.Game.Ui.Loading;
global using Vexils.Game.Ui.Settings;
global using Vexils.Game.Ui.Shell;
global using Vexils.Game.Ui.Windows;
global using static Vexils.Game.Start.Services;
