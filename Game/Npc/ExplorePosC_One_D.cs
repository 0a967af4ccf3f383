using Newtonsoft.Json;

namespace Varnok;

/// <summary>One entry of somebody's schedule: from which day on he stands where, and under which conditions.</summary>
public class ExplorePosC_One_D
{
    /// <summary>The coordinates of an entry without a cell.</summary>
    public const int Nowhere = -1000;

    public int _id;
    /// <summary>The person; "player" is the player.</summary>
    public string? name;
    public string? id;
    /// <summary>What tapping the person opens instead of his card: 土壤, 挑战 and so on.</summary>
    public string? cp_tag;
    /// <summary>The cell, and the neighbouring one towards which the person blocks the way.</summary>
    public int[]? pos, stopToPos;
    /// <summary>The first day; a person whose day is 9999 has left the map.</summary>
    public int uDay = 1;

    /// <summary>Running the entry retires it.</summary>
    public bool isRemove;
    /// <summary>The person may stand at several places at once.</summary>
    public bool isMultiple;
    /// <summary>The entry counts on its own day only.</summary>
    public bool isPassDayRemove;
    /// <summary>Nobody knows beforehand that the person will be there.</summary>
    public bool isUnannounced;
    /// <summary>
    /// The person holds the player until he has been dealt with; of several the one of the highest priority speaks.
    /// </summary>
    public bool isStopAction;
    public int StopPriority;
    /// <summary>The entry stays hidden until it was run.</summary>
    public bool isRunShow;
    /// <summary>Entries of the same person that running this one retires.</summary>
    public List<string>? RemovePos;
    /// <summary>Who acts together with the person.</summary>
    public List<string> roleNames = [];

    /// <summary>The entry counts when all of the first hold, and not when all of the second do.</summary>
    public List<string>? ShowCondiK, UnShowCondiK;
    public List<int>? ShowCondiV, UnShowCondiV;

    /// <summary>Question and luck of the shared illusion realm.</summary>
    public string? dt_id;
    public int yq_num;

    [JsonIgnore] public (int x, int y) m_vPos = (Nowhere, Nowhere), m_vStopToPos = (Nowhere, Nowhere);

    /// <summary>Takes over the cells as written.</summary>
    public void init()
    {
        if (pos is [int x, int y])
        {
            m_vPos = (x, y);
            if (stopToPos is [int toX, int toY]) m_vStopToPos = (toX, toY);
        }
        if (ShowCondiK != null && ShowCondiK.Count != ShowCondiV?.Count)
            GameLog.Current.Error("ShowCondiK.Count != ShowCondiV.Count");
        if (UnShowCondiK != null && UnShowCondiK.Count != UnShowCondiV?.Count)
            GameLog.Current.Error("UnShowCondiK.Count != UnShowCondiV.Count");
    }

    public void SetPos((int x, int y) cell)
    {
        m_vPos = cell;
        pos = [cell.x, cell.y];
    }
}
