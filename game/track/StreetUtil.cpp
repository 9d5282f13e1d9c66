#include "game/track/StreetUtil.h"
#include "engine/scene/Description.h"
#include "game/track/RoadUtil.h"

const RoadUtil* StreetUtil::lastPiece() const { return chosen && !chosen->pieces.empty() ? chosen->pieces.back().get() : nullptr; }
void StreetUtil::Reset() {
    chosen = nullptr;
    isStreet = false;
    roads1.pieces.clear();
    roads2.pieces.clear();
}
void StreetUtil::describe(Description<StreetUtil>& d) { FIELDS(d, side1, side2); }
