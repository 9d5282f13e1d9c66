#include "game/runner/PlayerView.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/CameraGlide.h"
#include "game/runner/cameras/smoothfollow.h"
#include <algorithm>

PlayerView::View& PlayerView::of(const Component& by) {
    const auto known = std::ranges::find(views, &by, &View::by);
    return known == views.end() ? views.emplace_back(&by) : *known;
}

void PlayerView::lead(const Component& by, Vec3 offsets) {
    of(by).offsets = offsets;
    apply();
}
void PlayerView::leadBelow(const Component& by, Vec3 offsets) {
    if (std::ranges::find(views, &by, &View::by) == views.end())
        views.insert(views.begin(), View{&by});
    lead(by, offsets);
}
void PlayerView::lookAt(const Component& by, Vec3 point) {
    of(by).head = point;
    placeHead();
}
void PlayerView::giveBack(const Component& by) {
    std::erase_if(views, [&by](const View& view) { return view.by == &by; });
    apply();
}
void PlayerView::Reset() {
    views.clear();
    apply();
}

const Vec3* PlayerView::offsets() const {
    for (auto view = views.rbegin(); view != views.rend(); ++view)
        if (view->offsets)
            return &*view->offsets;
    return nullptr;
}

void PlayerView::apply() {
    placeHead();
    if (smoothfollow::self)
        smoothfollow::self->chooseTarget();
}

void PlayerView::placeHead() {
    const Ref<Node> head = hero().m_headTransform;
    if (!head)
        return;
    Vec3 place = hero().initHeadPos;
    for (const View& view : views)
        place = view.head.value_or(place);
    if (place == head->localPosition())
        return;
    head->setLocalPosition(place);
    if (smoothfollow::self && !smoothfollow::self->isInPose())  // There it looks at no point of him, and he may leap back from afar.
        smoothfollow::self->glide->begin();
}

void PlayerView::describe(Description<PlayerView>& d) { d.plain(); }
