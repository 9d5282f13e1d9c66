#pragma once
#include "engine/scene/Component.h"
#include "game/activities/rules/ActivityButtonsManager.h"

class TextureWidget;

// A button of the channel: it starts the channel's login or opens a page of the services.
class ActivityButton : public Component {
public:
    void init(const ActivityButtonConfig& config);
    void setIcon(const std::string& iconName);
    void OnClick() { ABCfg.act(); }
    static void describe(Description<ActivityButton>& d);

private:
    ActivityButtonConfig ABCfg;
    Ref<TextureWidget> imgTexture;
};
