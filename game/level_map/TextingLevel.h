#pragma once
#include "engine/scene/Component.h"
class Sprite;

// A dotted line from its node to another place: the path between two levels. Dots are made as they are
// needed and kept for the next line.
class TextingLevel : public Component {
public:
    static constexpr float DISTANCE_BETWEEN_DOT = 50;
    static float GetAngle(Vec2 start, Vec2 end);  // degrees by which a row that runs to the left must turn

    void RefreshLine(Vec2 end);  // red
    void createDot(Vec2 from, Vec2 end, std::string_view dotName);
    void turnTo(float angle);  // the dots stay upright
    void paint(std::string_view dotName);

    int count() const { return shown; }
    Sprite& dot(int i) const { return *dot_effect.at(std::size_t(i)); }
    static void describe(Description<TextingLevel>& d);

private:
    Ref<Node> effectContainer, dotTemplate;
    std::vector<Ref<Sprite>> dot_effect;
    int shown = 0;
};
