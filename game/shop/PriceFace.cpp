/*
 * Adds a word to a price tag and centres the whole again whenever the word is set.
 */
#include "game/shop/PriceFace.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/kit/CentredRow.h"

void PriceFace::show(Row<PayConfigItem> price, std::string_view word) {
    // PriceTag::show would hide the whole node for null and the word with it, so here just the
    // logo and the figure go.
    if (price)
        PriceTag::show(price);
    spLogo->node().setActive(bool(price));
    labPrice->node().setActive(bool(price));
    setWord(word);
}
void PriceFace::show(int itemId, int count, std::string_view word) {
    PriceTag::show(itemId, count);
    setWord(word);
}
void PriceFace::setWord(std::string_view word) {
    labWord->setText(word);
    node().component<CentredRow>()->layOut();
}

void PriceFace::describe(Description<PriceFace>& d) { CHILDREN(d, labWord); }
