#include "game/activities/channel/ActivityButton.h"
#include "engine/scene/Description.h"
#include "engine/widgets/TextureWidget.h"

static constexpr const char* DefalutTexurePath = "Texture/ChannelIcon/";

void ActivityButton::init(const ActivityButtonConfig& config) {
    ABCfg = config;
    setIcon(config.iconName);
}
void ActivityButton::setIcon(const std::string& iconName) { imgTexture->setPicture(DefalutTexurePath + iconName); }

void ActivityButton::describe(Description<ActivityButton>& d) {
    CHILDREN(d, imgTexture);
    MESSAGES(d, OnClick);
}
