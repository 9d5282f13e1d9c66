#include "game/older/heroes/CompareRow.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

void CompareRow::show(const std::string& now, const std::string& next, const std::string& increase) {
    current->setText(now);
    ahead->setText(next);
    gain->setText(increase);
}
void CompareRow::show(int now, int next, std::string_view unit) {
    const std::string value = textOf("{}{}", now, unit);
    show(value, value, next == now ? "" : textOf("{:+}{}", next - now, unit));
}
void CompareRow::setTitle(std::string_view words) { title->setText(words); }

void CompareRow::describe(Description<CompareRow>& d) { CHILDREN(d, title, current, ahead, gain); }
