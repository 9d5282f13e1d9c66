#include "game/events/holiday/BossPicture.h"
#include "engine/draw/Image.h"
#include "engine/scene/Description.h"
#include "engine/widgets/TextureWidget.h"
#include "game/events/rules/DownloadImageManager.h"

void BossPicture::enabled() {
    const Ref<DownloadImageManager> store = DownloadImageManager::instance;
    const Image* picture = !store ? nullptr : slot < 0 ? store->GetSpringBossSingleTexture() : store->GetSpringBossTexture(slot);
    download->node().setActive(picture);
    native->setActive(!picture);
    if (picture)
        download->setPicture(*picture);
}

void BossPicture::describe(Description<BossPicture>& d) {
    FIELDS(d, slot);
    CHILDREN(d, download, native);
}
