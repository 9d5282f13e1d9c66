#pragma once
#include "engine/scene/Component.h"
#include <vector>
class Shout;
class Sprite;

// The waves of a defence as a track at the edge of the display. Before the last wave it shows a warning, and raises
// LastDefenseEvent when the warning is over; the wave waits for that.
class DefenseModel : public Component {
public:
    void Show();  // takes the number of waves from the cell Task_Total
    void Hide();
    void changeMyPoint(float number);  // 0 at the first wave, 1 at the second; fractions lie between them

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
