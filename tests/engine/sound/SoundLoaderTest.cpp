#include "engine/sound/SoundLoader.h"
#include "engine/data/Files.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Sound.h"
#include "tests/engine/TestFolder.h"
#include <algorithm>
#include <array>
#include <doctest/doctest.h>
#include <span>

// The sounds of one scene are freed while those of the next are decoded. Both threads once changed one list then, without a lock:
// sounds were left out of it, and the heap could break.
TEST_CASE("sounds can be freed while others are decoded") {
    const TestFolder folder;
    Files files{{"", folder.path, folder.path}};
    Mixer mixer;
    std::array<Sound, 800> sounds;
    for (Sound& sound : sounds)
        sound.file = "art/missing.ogg";  // which is done at once
    const std::span before = std::span(sounds).first(400), next = std::span(sounds).last(400);
    for (int change = 0; change < 10; ++change) {
        {
            SoundLoader loader(mixer);
            for (Sound& sound : before)
                loader.request(sound);
            loader.wait(before.back());
            for (Sound& sound : next)
                loader.request(sound);
            for (Sound& sound : before)
                loader.free(sound);
        }
        REQUIRE(std::ranges::none_of(sounds, &Sound::prepared));
    }
}
