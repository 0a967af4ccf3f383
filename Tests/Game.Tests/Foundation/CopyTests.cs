/*
 * Pins down what G_Fun.Copy duplicates and what it shares, first on a graph of nodes, then on a
 * game record. Two references to one object must lead to one copy, whether through a field, a
 * dictionary or a circle, while array elements, the Label and the delegate remain the original
 * objects.
 */
namespace Varnok.Tests;

/// <summary>Copies of records with everything that hangs on them.</summary>
public class CopyTests
{
    readonly Session session = Session.Open();

    sealed class Node
    {
        public string name = "";
        public Node? one, other;
        public List<Node?> list = [];
        public Node[] array = [];
        public Dictionary<string, Node> byName = [];
        public Label? label;
        public Action? action;
    }

    [Fact]
    public void Shared_parts_stay_shared_and_circles_stay_circles()
    {
        var part = new Node { name = "part" };
        var root = new Node { name = "root", one = part, other = part, list = [null], array = [part], label = new Label(), action = () => { } };
        // The root now lies in its own list, so a copier that forgot what it had visited would
        // never end.
        root.list.Add(root);
        root.byName["part"] = part;

        var copy = G_Fun.Copy(root);

        Assert.NotSame(part, copy.one);
        Assert.Equal("part", copy.one!.name);
        Assert.Same(copy.one, copy.other);
        Assert.Same(copy.one, copy.byName["part"]);
        Assert.Null(copy.list[0]);
        Assert.Same(copy, copy.list[1]);
        Assert.Same(part, copy.array[0]); // an array's elements are not copied
        Assert.Same(root.label, copy.label);
        Assert.Same(root.action, copy.action);
    }

    [Fact]
    public void A_copied_person_owns_its_bag()
    {
        var person = new M_PData { Name = "韩雪" };
        person.m_dicGoodsNum["灵石"] = new GoodsInfoData { baseN = "灵石", num = 5 };
        var copy = G_Fun.Copy(person);
        // The 5 survives only if the goods entry was copied too, not just the dictionary around
        // it.
        copy.m_dicGoodsNum["灵石"].num = 1;
        Assert.Equal(5, person.m_dicGoodsNum["灵石"].num);
        Assert.Equal("韩雪", copy.Name);
        Assert.Same(session, Session.Current);
    }
}
