// What every screen is made of.
global using Vexils.Game.Ui;
global using Vexils.Game.Ui.Lettering;
