#include "game/ui/kit/DialogFrame.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

static constexpr float RIBBON_ENDS = 170, SHORTEST_RIBBON = 320, RIBBON_INSET = 120;  // the last keeps it clear of the close button
static constexpr Vec2 CLOSE_INSET{20, 14};

struct RibbonLook {
    const char* picture;
    Colour outline;
};
static constexpr RibbonLook LOOKS[] = {{"ribbon_blue", {0.05f, 0.2f, 0.45f}},
                                       {"ribbon_red", {0.39f, 0.06f, 0.13f}},
                                       {"ribbon_yellow", {0.43f, 0.2f, 0.02f}},
                                       {"ribbon_green", {0.08f, 0.28f, 0.1f}},
                                       {"ribbon_purple", {0.22f, 0.09f, 0.45f}}};

void DialogFrame::created() {
    const RibbonLook& look = LOOKS[int(tone)];
    ribbon->setPicture(look.picture);
    labTitle->outline = look.outline;
    if (labTitle->text().empty())
        labTitle->setText(title);
    btnClose->setActive(closable && btnClose->active());
    setSize(size);
}

void DialogFrame::lateStep(float) {
    if (labTitle->text() != title)
        fitRibbon();
}

void DialogFrame::fitRibbon() {
    title = labTitle->text();
    const float longest = max(size.x - RIBBON_INSET, SHORTEST_RIBBON);
    labTitle->size = {longest - RIBBON_ENDS / 2, ribbon->size.y};
    ribbon->size.x = clamp(labTitle->printed().x + RIBBON_ENDS, SHORTEST_RIBBON, longest);
    ribbon->node().setActive(!title.empty());
}

void DialogFrame::setSize(Vec2 value) {
    size = value;
    const Area edges = area();
    ribbon->node().setLocalPosition({edges.centre().x, edges.high.y, 0});
    btnClose->setLocalPosition({edges.high.x - CLOSE_INSET.x, edges.high.y - CLOSE_INSET.y, 0});
    fitRibbon();
}

void DialogFrame::describe(Description<DialogFrame>& d) {
    FIELDS(d, title, tone, closable);
    CHILDREN(d, ribbon, labTitle, btnClose);
}
