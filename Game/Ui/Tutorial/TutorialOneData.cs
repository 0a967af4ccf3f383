namespace Varnok;

/// <summary>What a step of the tutorial is: words (对话), a button to tap (按钮), or one to tap twice (双击按钮).</summary>
public enum TutorialOneDataE { 对话, 按钮, 双击按钮 }

/// <summary>
/// Where the arrow stands: by itself where there is room, or left, right, above, below or on its target.
/// </summary>
public enum ArrowDirectionE { Default, Left, Right, Up, Down, Center }

/// <summary>What a step does besides, or instead.</summary>
public enum TutorialEventE { Default, ChoosePlayer_JumpTo, ChoosePlayer_WaitEnd, BottomMenu_BG_JumpTo, PlayerTask_Event }

/// <summary>One step of the tutorial.</summary>
public sealed class TutorialOneData
{
    public int id;
    public TutorialOneDataE type;
    public TutorialEventE eventE;
    public ArrowDirectionE eArrowDirection;
    /// <summary>Height of the words above the middle of the page; 0 lets them find their own.</summary>
    public int contentPosY;
    /// <summary>Tag of the button to tap.</summary>
    public string btn_name = "";
    /// <summary>Whoever can't remember this afterwards is sent back to the button.</summary>
    public string until = "";
    /// <summary>The words; beside a button too.</summary>
    public string content = "";
    /// <summary>What the event is told.</summary>
    public string eventTag = "";
    /// <summary>The page stays light behind it.</summary>
    public bool isUnShowBG;
}
