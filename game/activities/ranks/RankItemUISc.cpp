#include "game/activities/ranks/RankItemUISc.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemID.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/sdk/RankManager.h"

static constexpr int MEDALS = 3;

// The service sends no portraits, so each name gets one of the heroes' faces, always the same.
static int faceOf(const std::string& name) {
    unsigned sum = 0;
    for (const char letter : name)
        sum += std::uint8_t(letter);
    return ItemID::Role1 + int(sum % unsigned(max(RoleConfig::RoleCount(), 1)));
}

void RankItemUISc::BindInfo(const TarnellUserInfo& info) {
    const bool own = info.rank == RankManager::instance->mUserInfo.rank;
    const bool medal = info.rank >= 1 && info.rank <= MEDALS;
    spRank->setPicture(medal ? textOf("rank_{}", info.rank) : "");
    labRank->setText(medal ? "" : std::to_string(info.rank));
    spFace->setPicture(textOf("hero_head_{}", own ? GameDataManager::getCurrentRoleId() : faceOf(info.nickName)));
    labName->setText(info.nickName);
    labScore->setText(info.score);
    spOwn->setActive(own);
}

void RankItemUISc::describe(Description<RankItemUISc>& d) { CHILDREN(d, labRank, labName, labScore, spRank, spFace, spOwn); }
