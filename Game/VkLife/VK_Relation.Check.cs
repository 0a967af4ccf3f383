/*
 * Looks up each action name of the relation kinds among the relation-action table's keys; a miss
 * is only logged, so the remaining names are still checked.
 */
namespace Varnok;

public sealed partial class VK_Relation
{
    /// <summary>Checks the actions, once the relation-action table is loaded.</summary>
    public void initOver()
    {
        foreach (var kind in m_oData.data.Values)
            foreach (var action in kind.action)
                if (!VK_Relation_Action.GI().getDic().ContainsKey(action))
                    GameLog.Current.Error($"VK_RelationOneD init {action} {kind.name}: {File} offers an action that the relation-action table does not have.");
    }
}
