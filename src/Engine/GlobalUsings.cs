// The rooms of the engine that everything on a screen speaks of. The game and the tests share this file.
global using Vexils.Engine;
global using Vexils.Engine.Drawing;
global using Vexils.Engine.Scenes;
global using Vexils.Engine.Timing;
global using Vexils.Engine.Windowing;
