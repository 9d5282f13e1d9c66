#pragma once
#include "engine/scene/Component.h"

// A place for a find, on one of its children. If it lists finds, it draws one each time it is shown. Hidden, it gives
// the find back.
//
//   <ItemListener> <find itemType="red" percentage="30"/> <find itemType="blue" percentage="100"/> </ItemListener>
class ItemListener : public Component {
public:
    struct SkillType {
        enum class ItemsType { Type_Mysterybox, Type_Stone_Red, Type_Stone_Green, Type_Stone_Cyan, Type_Stone_Yellow, Type_Stone_Blue };
        ItemsType itemType = ItemsType::Type_Mysterybox;
        int percentage = 0;  // with those before it
        static void describe(Description<SkillType>& d);
    };
    std::vector<SkillType> skillType;

    void Initalization();                                    // a scroll, on any child
    void CreateItem(int child, std::string_view name = {});  // without a name, one of `skillType`
    std::string_view GetItemName() const;                    // empty: the draw brought nothing
    void enabled() override;
    void disabled() override { giveBack(); }
    static void describe(Description<ItemListener>& d);

private:
    void giveBack();

    Ref<Node> curItem;
};
constexpr const char* namesOf(ItemListener::SkillType::ItemsType) { return "box red green cyan yellow blue"; }
