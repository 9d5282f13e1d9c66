#pragma once
#include "engine/data/ArchiveCache.h"
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/core/PlayerUtils.h"

// One download of a bundle, on a node of its own that outlives scene changes and is destroyed at the end.
// Bundles are cached by address and version, and the version is saved under `versionKey`.
class NimModuleDownRef : public Component {
public:
    struct Request {
        std::string url, versionKey;
        int firstVersion = 1;
        SavedForm form = SavedForm::BoundForModules;  // of the saved version
    };
    // Gets the finished load, which has no archive if the download failed. If it throws, that is logged and, while
    // online, the saved version is raised, so that the next try fetches a fresh copy.
    using Opener = ::Callback<const ArchiveLoad&>;

    static void start(Node& owner, const std::string& name, Request request, Opener open);
    static int versionOf(const Request& request);
    static void setVersion(const Request& request, int version);
    static bool isCached(const Request& request);
    static void describe(Description<NimModuleDownRef>& d);

private:
    Routine download(Request request, Opener open);
};
