#include "game/ui/CountUp.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

void CountUp::count(int last, int first) {
    from = first;
    to = last;
    restart();
}
void CountUp::apply(float t) { node().component<Label>()->setText(textOf("{}{}", prefix, from + (long long)((double(to) - from) * t))); }
void CountUp::describe(Description<CountUp>& d) { FIELDS(d, prefix); }
