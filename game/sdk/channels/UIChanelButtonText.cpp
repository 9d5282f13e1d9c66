#include "game/sdk/channels/UIChanelButtonText.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include <algorithm>

void UIChanelButtonText::enabled() {
    const bool special = std::ranges::count(mChannelText.chanelIds, GameDataManager::getValstr(G_DataType::Channel_ID)) > 0;
    node().component<Label>()->setText(special ? mChannelText.specialText : mChannelText.normalText);
}

void ChannelText::describe(Description<ChannelText>& d) { FIELDS(d, chanelIds, specialText, normalText); }
void UIChanelButtonText::describe(Description<UIChanelButtonText>& d) { FIELDS(d, mChannelText); }
