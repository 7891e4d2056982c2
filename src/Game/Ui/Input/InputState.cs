/*
 * Gives each touch state its own bit, so states can be combined.
 */
namespace Game.Ui;

[Flags]
public enum InputState { None = 0, Click = 1, Press = 2, UnPress = 4, DBClick = 8, Drag = 16, All = 255 }
