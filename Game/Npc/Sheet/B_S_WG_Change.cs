using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>One slot for an art of the battle.</summary>
public sealed partial class B_S_WG_Change : BtnC
{
    public const int Slots = 5;

    public B_S_WG_Change(int slot)
    {
        idx = slot;
        Name = "技能" + (slot + 1);
    }

    public int idx { get; }

    /// <summary>It holds the basic attack (普攻), for good.</summary>
    public bool isPG => idx == Slots - 1;

    /// <summary>What lies there waits: in a fight the first slots and the basic attack count. A life has no fights to choose in.</summary>
    public static bool IsSpare(int slot) => slot is >= M_PData.ChosenSlots and < Slots - 1 && !Manage.IsLife;

    /// <summary>The next art that is tapped goes here.</summary>
    [ObservableProperty]
    public partial bool IsChosen { get; internal set; }
}
