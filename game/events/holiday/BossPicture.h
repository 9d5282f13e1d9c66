#pragma once
#include "engine/scene/Component.h"

class TextureWidget;

// A place on the holiday boss's screens. Each time it is shown it takes the platform's picture for its slot into the
// child "download" if one has come, and else shows the child "native".
class BossPicture : public Component {
public:
    void enabled() override;
    static void describe(Description<BossPicture>& d);

private:
    int slot = -1;  // below 0: the icon of the map's button
    Ref<TextureWidget> download;
    Ref<Node> native;
};
