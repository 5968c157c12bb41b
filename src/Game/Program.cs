/*
 * Hands control to Launch.Run, which is the program's whole entry.
 */
using Vexils.Game.Start;

Launch.Run();
