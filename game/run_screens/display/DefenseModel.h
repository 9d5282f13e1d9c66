#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Shout;
class Sprite;

// The waves of a defence as a track at the edge of a run's display. Before the last one it warns the player,
// and that wave waits for LastDefenseEvent, which comes when he has had the time to read.
class DefenseModel : public Component {
public:
    void Show();  // with as many waves as the cell Task_Total says
    void Hide();
    void changeMyPoint(float number);  // 0 at the first wave, 1 at the second, and all between

    static void describe(Description<DefenseModel>& d);

private:
    float heightOf(float number) const;
    void showWarning();
    void sendEvent();
    Ref<Node> track, myPoint, pointContainer;
    Ref<Sprite> passed;
    Ref<Shout> warning;
    std::vector<Ref<Sprite>> points;
    int completeRound = 0;
};
