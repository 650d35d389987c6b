using kvo.client;
using kvo.client.battle;
using kvo.client.net;
using kvo.engine.driver;

namespace kvo.app.workshop;

/// <summary>Straight into a battle, without the pages that lead there.</summary>
sealed partial class PlayedGame
{
    /// <summary>With the player's selected deck. He must be at home.</summary>
    public void Fight(int quest)
    {
        ServerAccessManager.Instance.StartQuest(quest, cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 1),
            rentalOwner: null,
            reply =>
                GameScene.CallGameScene(quest, playStory: false, reply.txid, reply.sub_skill_list, isReplay: false,
                useReplayUnit: false, playPreAdv: false), null);
        var scene = Driver.WaitFor<GameScene>();
        Driver.WaitUntil(() => scene.Battle != null, "the battle has begun");
    }
}
