#pragma once
#include "engine/base/Vec.h"
#include <vector>

class DrawList;
struct Rows;

// How the coins of a run are drawn: they turn, each a little later than the one before it, and many that
// lie together are one draw.
class CoinLook {
public:
    CoinLook();
    ~CoinLook();
    bool precious = false;  // larger and with a crown, while each counts twice
    void turn(float dt);
    void add(const DrawList& list, Point coin);  // one that may be seen …
    void draw(DrawList& list);                   // … and all of them
private:
    struct Seen {
        Vec3 at;
        float distance;
    };  // from the eye
    void drawShadows(DrawList& list);
    void drawBunch(DrawList& list, const Seen* first, int number);
    std::vector<Seen> seen;
    std::vector<Rows> places;
    std::size_t placed = 0;
    float angle = 0;  // degrees
};
