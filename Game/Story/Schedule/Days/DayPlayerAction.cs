namespace Varnok;

/// <summary>What somebody plans for a day, by quarter.</summary>
public sealed class DayPlayerAction
{
    public OrderedDictionary<string, PASaveD> m_dicPA = [];

    /// <summary>It is over: it can neither be changed nor lived again.</summary>
    public bool isLived;

    public bool IsFull => m_dicPA.Count == TimeBase.actionTimeTitle.Length;
}

/// <summary>The action that fills a quarter. What it brings is drawn when the quarter comes.</summary>
public sealed class PASaveD
{
    public string name = "";
    public PASelType uSelType;
    /// <summary>The player has chosen it himself, and does it ever since.</summary>
    public bool isChosen;
    /// <summary>What he usually does at that hour wasn't possible.</summary>
    public bool isInstead;
    /// <summary>The story of this event has been heard.</summary>
    public bool isTold;

    /// <summary>Its row in the table; none when that has gone since.</summary>
    public PlayerAction? Action => ManageAction.GI().getPAByName(name);
    /// <summary>How the pages of the day call it.</summary>
    public string Title => Action?.getName() ?? name;
    public bool IsSold => uSelType == PASelType.出售;
    /// <summary>It can be done on any day. A market, a feast or a tale is over with its own.</summary>
    public bool IsForEveryDay => Action is { condi_type: MATimePADataType.EveryDay, isGenPA: false };
}
