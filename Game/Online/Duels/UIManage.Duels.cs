/*
 * Puts the duel page up first, then fills it through Init.
 */
namespace Varnok;

public sealed partial class UIManage
{
    public void ShowYueZhanWin(int power, int rank, WS_FreeHD_YueZhanRC state) =>
        FromScreen(new TiaoZhanMa()).Init(power, rank, state);
}
