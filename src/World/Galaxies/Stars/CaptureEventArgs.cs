namespace Vexils.World.Galaxies.Stars;

public delegate void StarCapturedAction(CaptureEventArgs args);

public sealed record CaptureEventArgs(Star star);
