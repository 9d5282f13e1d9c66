/*
 * Keeps an on/off state, whose changes by click or code go through setValue(), so handlers run
 * when the picture and mark are already up to date.
 */
#include "engine/widgets/Toggle.h"
#include "engine/scene/Description.h"

void Toggle::created() {
    showValue();
    Button::created();
}
void Toggle::setValue(bool value) {
    // Also stops a handler that sets the same value again from calling itself endlessly.
    if (state == value)
        return;
    state = value;
    showValue();
    changed.call(*this);
}
void Toggle::showValue() {
    if (mark)
        mark->setActive(state);
    setPicture(state ? onPicture : offPicture);
}
void Toggle::click() {
    if (!isEnabled())
        return;
    Button::click();
    setValue(!state);
}
void Toggle::describe(Description<Toggle>& d) {
    d.field("value", &Toggle::state);
    FIELDS(d, onPicture, offPicture, mark, changed);
}
