// The rooms of the engine that everything on a screen speaks of. The game and the tests share this file.
global using Vexils.Engine;
global using Vexils.Engine.Drawing;
global using Vexils.Engine.Input;
global using Vexils.Engine.Scenes;
global using Vexils.Engine.Text;
global using Vexils.Engine.Timing;
global using Vexils.Engine.Tweening;
global using Vexils.Engine.Widgets;
global using Vexils.Engine.Widgets.Controls;
global using Vexils.Engine.Widgets.Layout;
global using Vexils.Engine.Widgets.Painting;
global using Vexils.Engine.Windowing;
global using Vexils.Engine.Cameras;
global using Vexils.Engine.Rendering;

// The drawing library has types of these names too; ours are meant.
global using Material = Vexils.Engine.Rendering.Material;
global using Mesh = Vexils.Engine.Rendering.Mesh;
global using Ray = Vexils.Engine.Cameras.Ray;
global using Transform = Vexils.Engine.Scenes.Transform;
