namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>The news of each version, or a guide (入门教程, 进阶教程).</summary>
    public void ShowUpdate(Window? go, string type) => Stage.Add(new UpdateWin { m_oFromGo = go }).Init(type);
}
