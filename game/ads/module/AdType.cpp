/*
 * Turns an advert kind into text by using the enumerator's value as an index, so both tables must
 * keep the order of the enum.
 */
#include "game/ads/module/AdType.h"

const char* kindName(AdType type) {
    static constexpr const char* NAMES[] = {"AD",         "Video",           "Banner",   "ScreenVideo", "NativeModel", "NatveRendering",
                                            "OpenScreen", "InformationFlow", "FloatIcon"};
    return type >= AdType::AD && type <= AdType::FloatIcon ? NAMES[int(type)] : "Null";
}

const char* advertName(AdType type) {
    // The table ends at OpenScreen: InformationFlow and FloatIcon get the fallback text here, as
    // Null does.
    static constexpr const char* NAMES[] = {"ScreenAd", "Video", "Banner", "ScreenVideo", "NativeModel", "NativeRender", "OpenAd"};
    return type >= AdType::AD && type <= AdType::OpenScreen ? NAMES[int(type)] : "unkown";
}
