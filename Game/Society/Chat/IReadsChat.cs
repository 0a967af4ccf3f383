namespace Varnok;

/// <summary>A page on which somebody reads a channel.</summary>
public interface IReadsChat
{
    ChatMode m_oE { get; }

    /// <summary>With whom one speaks alone; 0 for everybody.</summary>
    int m_oTo_ID { get; }

    /// <summary>Shows a channel; with <paramref name="isOnlyFlush"/> only what is known.</summary>
    void Show(ChatMode e, bool isOnlyFlush);

    /// <summary>The numbers of unread lines have changed.</summary>
    void UpdataNum();

    /// <summary>So has the number of times one may still speak.</summary>
    void FlushTimes();
}
