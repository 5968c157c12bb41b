// What every screen is made of.
global using Vexils.Game.Ui;
global using Vexils.Game.Ui.Kit;
global using Vexils.Game.Ui.Kit.Buttons;
global using Vexils.Game.Ui.Kit.Readouts;
global using Vexils.Game.Ui.Lettering;
