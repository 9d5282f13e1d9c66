#include "game/older/helpers/IosImageSizeSet.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Description.h"

static constexpr float LEAST_RATIO = 1.3f, RATIO_OF_PHONES = 1.7f;

void IosImageSizeSet::fit() {
    const float width = float(Screen::current().width()), height = float(Screen::current().height());
    const float ratio = Is_Horizontal ? width / height : height / width;
    const bool tablet = ratio >= LEAST_RATIO && ratio < RATIO_OF_PHONES;
    Node& picture = rectImage ? *rectImage : node();
    picture.setLocalScale(tablet ? m_IPadScale : m_NormalScale);
    if (Is_SetPos)
        picture.setLocalPosition(tablet ? m_IPadPos : m_NormalPos);
}

void IosImageSizeSet::describe(Description<IosImageSizeSet>& d) {
    FIELDS(d, Is_SetPos, rectImage, m_IPadScale, m_IPadPos, m_NormalScale, m_NormalPos, Is_OnEnable, Is_Horizontal);
}
