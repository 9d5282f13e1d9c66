#include "game/heroes/tools/UIRoleControllerConfig.h"
#include "game/core/FileUtil.h"
#include "game/heroes/rules/UIRoleontrollerConfigData.h"
#include "tests/game/heroes/HeroFixture.h"

namespace {
using Paths = std::vector<std::string>;

struct Workbench : HeroFixture {
    Ref<Node> bench;

    Workbench() {
        scene.templates.load("bench", R"(<node> <UIRoleControllerConfig/>
          <node name="Role7"> <RenderQ/>
            <UIRoleController wingAnima="back/wing">
              <weapon objWeapon="hand/stick"/>
              <weapon objWeapon="hand/axe" effect="hand/axe/glint"> <stage effectList="hand/axe/fire"/> </weapon>
            </UIRoleController>
            <node name="back"> <node name="wing"> <ClipPlayer/> <RenderQueueSetter renderQueue="2990"/> </node> </node>
            <node name="hand"> <node name="stick"/>
              <node name="axe"> <node name="glint"/> <node name="glint"/> <node name="glint"/>
                <node name="fire"> <ParticleFixScale oriScaleValue="2"/> </node>
              </node>
            </node>
          </node>
          <node name="weapon7_2"> <WeaponEnchantController EffectList="fire"/> <node name="fire"> <RenderQ renderQueue="3005"/> </node> </node>
        </node>)");
        bench = scene.templates.copy("bench", scene.stage.root(), false);
    }
    UIRoleControllerConfig& tool() { return *bench->component<UIRoleControllerConfig>(); }
    UIRoleontrollerConfigData written() {
        tool().Parse();
        UIRoleontrollerConfigData record;
        REQUIRE(FileUtil::parseToConfig(files.text(FileUtil::downloaded("RolePrefabConfig_7")), record));
        return record;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Workbench, "the tool writes where a figure keeps its parts") {
    const UIRoleontrollerConfigData record = written();
    CHECK(Paths{record.mWeapon1Path, record.mWeapon2Path, record.mWeapon3Path, record.wingAnimaPath}
          == Paths{"hand/stick", "hand/axe", "", "back/wing"});
    CHECK(record.weapon2PathEffect == Paths{"hand/axe/glint"});
    CHECK(record.weapon2EnchantPathList.at(0).paths == Paths{"hand/axe/fire"});
    CHECK(record.weapon2EnchantEffectPaths == Paths{"fire"});
    CHECK(record.weapon2EnchantRenderQPaths.at(0).depth == 3005);
    CHECK(record.renderQPaths.at(0).path == "back/wing");
    CHECK(record.particleScalePaths.at(0).oriScaleValue == 2);

    tool().ClearRenderQ();
    CHECK(written().renderQPaths.empty());
    CHECK(written().particleScalePaths.empty());
}

TEST_CASE_FIXTURE(Workbench, "the tool reports siblings with one name, and numbers them when asked") {
    tool().Format();
    CHECK(told("重名对象 :hand/axe/glint") == 2);
    CHECK(!bench->below("glint_1"));
    tool().FormatAndRename();
    for (const char* name : {"glint", "glint_1", "glint_2"})
        CHECK(bench->below(name));
}
