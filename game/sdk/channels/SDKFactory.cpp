#include "game/sdk/channels/SDKFactory.h"
#include "game/sdk/channels/ChannelAdapters.h"

std::unique_ptr<SDKInstance> SDKFactory::CreateSDKInstance(SDKType type) {
    switch (type) {
    case SDKType::Pallor: return std::make_unique<PallorSDKInstance>();
    case SDKType::Osker: return std::make_unique<OskerSDKInstance>();
    case SDKType::Trindle: return std::make_unique<TrindleSDKInstance>();
    case SDKType::Yarrow: return std::make_unique<YarrowSDKInstance>();
    case SDKType::Dorv: return std::make_unique<DorvSDKInstance>();
    case SDKType::Veltis: return std::make_unique<VeltisSDKInstance>();
    case SDKType::Nubbin: return std::make_unique<NubbinSDKInstance>();
    case SDKType::Brisa: return std::make_unique<BrisaSDKInstance>();
    default: return std::make_unique<SDKInstance>();
    }
}
