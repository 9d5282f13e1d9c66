#pragma once
#include "engine/scene/Component.h"

// Two wordings of a label, and the channels that get the special one.
struct ChannelText {
    std::vector<std::string> chanelIds;
    std::string specialText, normalText;
    static void describe(Description<ChannelText>& d);
};

// Gives the label on its node the wording of this edition's channel, each time it is shown.
class UIChanelButtonText : public Component {
public:
    void enabled() override;
    static void describe(Description<UIChanelButtonText>& d);

private:
    ChannelText mChannelText;
};
