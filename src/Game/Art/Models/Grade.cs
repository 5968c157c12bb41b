namespace Vexils.Game.Art.Models;

/// <summary>How finely a model is meshed: from a speck in the distance to one that fills the screen.</summary>
public enum Grade { Coarse, Small, Flight, Near, Fine }
