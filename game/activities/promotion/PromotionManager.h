#pragma once
#include "engine/scene/Component.h"
#include "game/activities/promotion/PromotionDataVO.h"
#include "game/ads/publishing/GameShowData.h"
#include "game/core/Callback.h"

// Holds a list of the publisher's other games for screens that want to show one. It lives in the boot scene.
class PromotionManager : public Component {
public:
    static inline Ref<PromotionManager> instance;
    std::string testData;  // in test mode, a JSON list that stands in for the publisher's

    static bool Is_ShowPromotion();  // saved
    static void setShowPromotion(bool show);
    static bool CheckIsPromotion() { return Is_ShowPromotion(); }

    void Initialize() { LoadData(); }
    void LoadData();                                                    // one entry
    void InitializeAll();                                               // all of them, once, if promotions are shown
    Promotion GetPromontion(PromotionType type, bool hasDetail) const;  // a random one that has those pictures; null without any
    void StartDownImg(Promotion tempData, CallBack_Void callback);      // in place of the list
    static void OpenUrl(PromotionPos pos, const Promotion& vo);

    void created() override { instance = this; }
    static void describe(Description<PromotionManager>& d);

private:
    void LoadDataCallback(const std::vector<GameShowData>* list);
    void loadTestData();
    Routine downloadAll(std::vector<Promotion> entries);

    std::vector<Promotion> data;
    bool isLoadData = false;
};
