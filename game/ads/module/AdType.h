#pragma once
// The kinds of advert. Each has a pool of units.
enum class AdType { Null = -1, AD, Video, Banner, ScreenVideo, NativeModel, NatveRendering, OpenScreen, InformationFlow, FloatIcon };

// How a request for an advert ended. PLAYING means that one is on the screen: this one, or the one before it.
enum class AdStatus { VIP, NO_ADVANCE, RATE_SKIP, NO_CONFIG, NO_READY, ERROR, PLAYING, PALY_TIMES_LIMIT, READY };

const char* kindName(AdType type);    // the enumerator's name, for keys and log lines
const char* advertName(AdType type);  // its name in analytics events
