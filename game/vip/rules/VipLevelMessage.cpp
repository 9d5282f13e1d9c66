#include "game/vip/rules/VipLevelMessage.h"
#include "engine/scene/Description.h"

void VipLevelMessage::describe(Description<VipLevelMessage>& d) {
    d.field("level", &VipLevelMessage::level).field("name", &VipLevelMessage::name).field("price", &VipLevelMessage::price)
        .field("time", &VipLevelMessage::time).field("Daily_Props_Str", &VipLevelMessage::Daily_Props_Str)
        .field("Act_Attributes_Str", &VipLevelMessage::Act_Attributes_Str).field("Show_Attributes_Str", &VipLevelMessage::Show_Attributes_Str)
        .field("IconName", &VipLevelMessage::IconName);
}
