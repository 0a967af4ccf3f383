namespace Varnok;

// The people of a place, as their list has just been written.
public sealed partial class EM_Control
{
    /// <summary>Carries the list out on a copy of the map: first <see cref="Dismiss"/>, then <see cref="Gather"/>.</summary>
    /// <param name="before">The map as it is.</param>
    /// <param name="here">The place.</param>
    /// <param name="names">Who is to stand there.</param>
    /// <param name="events">What brings each of them.</param>
    sealed class Cast(MapFiles before, (int x, int y) here, List<string> names, List<string> events)
    {
        readonly Dictionary<string, ExplorePosC_One_D> staying = [];

        /// <summary>The map as it will be, once somebody keeps it.</summary>
        public MapFiles After { get; } = before.Copy();

        /// <summary>Everybody who stands there now.</summary>
        public List<ExplorePosC_One_D> Standing { get; } = [];

        /// <summary>The conditions of events that are on from now on.</summary>
        public List<string> Begun { get; } = [];

        /// <summary>Those who leave, and what was written for them with them.</summary>
        public List<string> Lost { get; } = [];

        /// <summary>Whoever stood there stays, or leaves his words to another event or name, or goes with them.</summary>
        public void Dismiss()
        {
            foreach (var person in before.PersonsAt(here))
            {
                int row = names.IndexOf(person.name!);
                if (row >= 0 && (events[row] == NoEvent || events[row] == EventOf(person) && After.Actions.ContainsKey(person.id!)))
                {
                    staying[person.name!] = person;
                    continue;
                }
                After.Persons.Remove(person.id!);
                if (row >= 0 && EM_ChangeData.GI()!.Was(row) == person.name) Rename(person, person.name + Joint + events[row]);
                else if (SuccessorOf(person) is { } other && !After.Actions.ContainsKey(other + Joint + EventOf(person)))
                {
                    string told = other + Joint + EventOf(person);
                    Rename(person, told);
                    After.PassOn(told, person.name!, other);
                }
                else
                {
                    if (before.IsWritten(person.id!)) Lost.Add(person.name!);
                    After.Remove(person.id!);
                }
            }
        }

        /// <summary>Everybody on the list takes his place. False, and a word to the maker, when an event happens elsewhere already.</summary>
        public bool Gather()
        {
            foreach (var (name, what) in names.Zip(events))
            {
                if (!staying.TryGetValue(name, out var person) && what != NoEvent)
                {
                    string id = name + Joint + what;
                    if (After.Persons.TryGetValue(id, out var same))
                    {
                        UIManage.GI().Refuse("已经存在此事件");
                        if (After.At(same.m_vPos) is { } there) ChatWindow.GI().Report($"{name}为“{what}”站在{there.name}。这边的事要另起一个名字。");
                        return false;
                    }
                    if (!After.Actions.ContainsKey(id))
                    {
                        BeginTale(After, name, id);
                        Begun.Add(Flag + id);
                    }
                    person = NewPerson(name, id, here);
                }
                if (person != null) Standing.Add(person);
            }
            return true;
        }

        /// <summary>What he tells belongs to another event, which is on or off like his.</summary>
        void Rename(ExplorePosC_One_D person, string id)
        {
            After.Rename(person.id!, id);
            if (IsOn(person)) Begun.Add(Flag + id);
        }

        /// <summary>Whose name was written over his, beside the same event.</summary>
        string? SuccessorOf(ExplorePosC_One_D person) => Enumerable.Range(0, names.Count)
            .Where(row => EM_ChangeData.GI()!.Was(row) == person.name && events[row] == EventOf(person)).Select(row => names[row]).FirstOrDefault();
    }

    static ExplorePosC_One_D NewPerson(string name, string id, (int x, int y) here)
    {
        var person = new ExplorePosC_One_D { id = id, name = name, ShowCondiK = [Flag + id], ShowCondiV = [-1] };
        person.SetPos(here);
        return person;
    }

    /// <summary>A new event: the person offers one answer, which closes the card.</summary>
    static void BeginTale(MapFiles map, string name, string id)
    {
        string first = id + Joint + NewName;
        map.Actions[first] = new() { id = first, rewardName = [MapTables.Close], rewardNum = [1], rewardRand = [0], rewardType = [0] };
        map.Actions[id] = new() { id = id, name = name, priorityName = [Flag + id], priority = 1, actionText = [NewName], resultTo = [first] };
    }
}
