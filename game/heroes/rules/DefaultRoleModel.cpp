/*
 * Picks a flat picture by the hero's id and switches its node on.
 */
#include "game/heroes/rules/DefaultRoleModel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/TextureWidget.h"
#include "game/core/ItemID.h"

void DefaultRoleModel::BindRole(HeroId hero) {
    roleId = hero;
    // Role1 itself already counts as a hero, and the avatar is numbered by modelOf, not by the
    // hero id.
    textLogo->setPicture(hero.value >= ItemID::Role1 ? textOf("Avatar/brellow_{}", modelOf(hero).value) : "petegg/roleGift");
    ShowAsTexture();
}

void DefaultRoleModel::ShowAsTexture() { textLogo->node().setActive(true); }

void DefaultRoleModel::describe(Description<DefaultRoleModel>& d) { CHILDREN(d, textLogo); }
