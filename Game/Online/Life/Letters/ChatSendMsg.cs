/*
 * Checks what the player typed against the page's channel and his remaining count, then sends it
 * while the page keeps a draft of it.
 */
namespace Varnok;

/// <summary>Sends what the player wrote to the channel that he reads.</summary>
public sealed class ChatSendMsg : BtnC
{
    readonly ChatPage page;

    public ChatSendMsg(ChatPage page)
    {
        (this.page, Window, m_oInput.Window, Text, cb) = (page, page, page, "发送", Send);
    }

    public Input m_oInput { get; } = new() { Hint = "写一句", MaxLength = 100 };

    void Send()
    {
        // These two channels skip the daily count.
        bool isAmongFew = page.m_oE is ChatMode.ShiTu or ChatMode.ZongMen;
        if (string.IsNullOrWhiteSpace(m_oInput.Text)) UIManage.GI().Refuse("发送内容不能为空。");
        else if (!isAmongFew && page.m_oE != ChatMode.World) UIManage.GI().Refuse("请切换到世界频道再发送。");
        else if (!isAmongFew && Manage.GI().m_uChatTimes < 1 && !KV.GI().isTest) UIManage.GI().Refuse("发送次数已经用完。");
        else
        {
            // The draft is stored before the box is emptied, so the words are never without a
            // copy. Of the two callbacks one drops the draft, the other puts it back, if the box
            // is still empty.
            string text = m_oInput.Text;
            page.PutAside(text);
            m_oInput.Text = "";
            ManageWS.WS_FreeSendChatMsg(text, page.m_oE, page.m_oTo_ID, () => page.Forget(text), page.TakeUp);
        }
    }
}
