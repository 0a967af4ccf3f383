/*
 * Accepts the outcome of a fight and changes nothing with it.
 */
namespace Varnok;

public sealed partial class Manage
{
    public void BattleEnd(bool isLeftWin, bool isRecData) { }
}
