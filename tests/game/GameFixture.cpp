#include "tests/game/GameFixture.h"

void GameFixture::frame(double seconds) {
    downloads.deliver();
    scene.stage.frame(seconds);
    clock.pass(seconds);
    preferences.commitFrame();
}
void GameFixture::tableText(const std::string& name, const std::string& xml) {
    files.write("files/XML/" + name + ".xml", xml);
    FileUtil::ReloadConfig(name);
}
