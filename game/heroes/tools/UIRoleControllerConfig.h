#pragma once
#include "engine/scene/Component.h"
struct UIRoleontrollerConfigData;

// An author's tool that writes the records "RolePrefabConfig_<n>" from figures that were wired by hand. Its children
// are hero models named "Role<n>", each with a UIRoleController, and weapon models "weapon<n>_1" to "weapon<n>_3",
// each with a WeaponEnchantController. The driver's command "author TEMPLATE Parse" runs it.
class UIRoleControllerConfig : public Component {
public:
    void Parse();         // writes a record for each hero model, into the folder of downloaded tables
    void ClearRenderQ();  // removes all render queues and particle scale fixers
    // Paths must be unique, so these report siblings with one name. The second also numbers them.
    void Format() { checkModels(false); }
    void FormatAndRename() { checkModels(true); }

    static void describe(Description<UIRoleControllerConfig>& d);

private:
    std::string GetObjectPath(Ref<Node> object) const;  // from the model that it lies in
    std::vector<std::string> pathsOf(const std::vector<Ref<Node>>& objects) const;
    void parseHero(const Node& model, UIRoleontrollerConfigData& record) const;
    void ParseWeaponEnchant(int number, UIRoleontrollerConfigData& record) const;
    void checkModels(bool rename) const;
    void CheckGameChildValidate(const Node& parent, bool rename) const;
};
