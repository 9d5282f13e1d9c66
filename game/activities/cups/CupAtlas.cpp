#include "game/activities/cups/CupAtlas.h"
#include "engine/base/Settings.h"
#include "engine/scene/Description.h"
#include "game/modules/DynamicAtlas.h"

void CupAtlas::started() {
    if (const std::string url = Settings::current().text("cup_atlas_url"); !url.empty())
        mDynCupAtals = DynamicAtlas::Create(url, "CupAtlasOline");
}

void CupAtlas::describe(Description<CupAtlas>& d) { d.plain(); }
