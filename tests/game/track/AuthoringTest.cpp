#include "engine/draw/Model.h"
#include "game/run/road/CombineMapRandom.h"
#include "game/run/road/MapCheck.h"
#include "game/run/road/MapRandom.h"
#include "game/run/road/RoadManager.h"
#include "tests/game/run/LevelFixture.h"

TEST_CASE_FIXTURE(LevelFixture, "joined sequences still draw from their own libraries and packages") {
    Node& joined = make(R"(<node> <CombineMapRandom mapRandoms="a b"/>
        <node name="a"> <MapRandom> <scene> <map type="library"/> </scene> <library maps="1_1"/> <package maps="2_2"/> </MapRandom> </node>
        <node name="b"> <MapRandom> <scene SceneID="2"> <map type="library"/> <map type="package"/> <map mapID="9"/> </scene>
          <library maps="3_3"/> <package maps="4_4,5_5"/> </MapRandom> </node> </node>)");
    joined.component<CombineMapRandom>()->Combine();
    std::string laid;
    for (int i = 0; i < 6; ++i) {
        const MapConfig next = joined.component<MapRandom>()->GetNextMapContent();
        laid += textOf("{}:{} ", next.sceneID, next.mapID);
    }
    CHECK(laid == "1:1 2:3 2:4 2:5 2:9 1:1 ");
}

TEST_CASE_FIXTURE(LevelFixture, "the check of road pieces names each mistake") {
    scene.templates.load("world/roads/bad", R"(<node> <EnemyGroup enemys="g"/> <node name="g" at="0 0 5">
        <node name="empty"> <EnemyControl/> </node>
        <node name="still"> <EnemyControl> <enemy type="crow"/> <enemy type="bomb"/> </EnemyControl> </node>
        <node name="other"> <EnemyControl enemysName="StoneEnemy"> <enemy type="crow"> <way/> </enemy> </EnemyControl> </node>
        </node> </node>)");
    RoadManager::self->scene1 = {"bad"};
    RoadManager::self->scene2.clear();
    const MapCheck& check = *make("<node><MapCheck scene='bad spare'/></node>").component<MapCheck>();
    check.Check();
    check.CheckScene();
    const std::string expected[] = {"地图bad障碍g的坐标不为0", "地图bad障碍empty的怪物个数为0", "地图bad障碍still的怪物动作组合个数为0",
                                    "地图bad障碍other的怪物名称不一致", "spare没有被使用"};
    REQUIRE(log.lines.size() == std::size(expected));
    for (std::size_t i = 0; i < log.lines.size(); ++i)
        CHECK(log.lines[i].find(expected[i]) != std::string::npos);
    log.lines.clear();
}

TEST_CASE_FIXTURE(LevelFixture, "a piece gives other textures to the models that it names by their place") {
    Node& piece = make(R"(<node> <RoadTexture> <swap index="1" texture="pictures/rune"/> <swap index="2"/> </RoadTexture>
        <node name="a"> <Model/> </node> <node name="b"> <Model/> </node> <node name="c"> <Model picture="pictures/own"/> </node> </node>)");
    std::string pictures;
    piece.eachBelow<Model>([&](Model& model) { pictures += model.picture + ";"; });
    CHECK(pictures == ";pictures/rune;pictures/own;");
}
