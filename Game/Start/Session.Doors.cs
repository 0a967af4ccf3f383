/*
 * Holds the session's references to two windows, each null until assigned.
 */
namespace Varnok;

public sealed partial class Session
{
    internal StartMenu? StartScreen { get; set; }
    internal MiniWin? SmallList { get; set; }
}
