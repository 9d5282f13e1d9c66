#pragma once

// The tags, object names and layers by which things of a run know each other. Templates write the same texts.
struct Constants {
    // Tags. A road's markers:
    static constexpr const char* TAG_START = "start";
    static constexpr const char* TAG_END = "end";  // a checkpoint; named "end1", "end2" it chooses a branch
    static constexpr const char* TAG_MECH = "Mech";
    // of what moves:
    static constexpr const char* TAG_PLAYERCOLLIDER = "playercollider";  // the hero's body
    static constexpr const char* TAG_SKILL = "Skill";                    // a hit of a hero's skill
    static constexpr const char* TAG_SUPERSKILL = "SuperSkill";
    static constexpr const char* TAG_SKILL_PET_ATTACK = "skill_pet_attack";
    static constexpr const char* TAG_BULLET = "bullet";
    static constexpr const char* TAG_CHAST = "chast";    // who is chased
    static constexpr const char* TAG_FOLLOW = "follow";  // the companion hero
    static constexpr const char* TAG_ATTACK = "Attack";  // his reach
    static constexpr const char* TAG_SCHOOLBUS = "schoolbus";
    static constexpr const char* TAG_PROP = "prop";  // counts as a collected item

    // Road enemies: the names of their templates, of the copies, and their tags.
    static constexpr const char* CROW = "CrowEnemy";
    static constexpr const char* BOMB_CARRIER = "BombEnemy";
    static constexpr const char* PLANE = "PlaneEnemy";
    static constexpr const char* STONE_MAN = "StoneEnemy";
    static constexpr const char* FLYER = "FlyEnemy";
    static constexpr const char* FALLING_BOMB = "Bomb";  // no tag
    static constexpr const char* BOMBER = "BigPlane";    // nor have the bomber and its bombs
    static constexpr const char* LANE_BOMB = "Bomb_Air";

    // Nodes that rules look for.
    static constexpr const char* NAME_PLAYER = "Player";               // the hero; his seat in the mech
    static constexpr const char* NAME_HERO_COLLIDER = "heroCollider";  // where a road enemy can be hit
    static constexpr const char* NAME_COLLIDER = "collider";           // below an enemy's attack: its loot comes out of it
    static constexpr const char* NAME_SCROLL = "Scroll1";

    static constexpr float NUM_ATTACK_MULTIPLE = 1.5f;  // of a hit with double attack
};

// Layers say who notices whom, and what a ray or a camera looks for. By name, as templates write them:
//
//     Player       the hero with his controller, and his figure: all that the super skill's camera keeps
//     PlayerBody   his body, tagged "playercollider"; hidden while he is transformed
//     Skill        what his skills, pets and bullets hit with
//     Marker       zones and markers on the road that act on whoever enters: they meet the hero alone, and once
//     Track        obstacles, pickups, springboards: they meet hero, body, skills and the chased one, and look at the tag
//     Chase        who is chased
//     Enemy        the contact volumes of enemies: they meet hero, body, skills and the bus
//     Figure       road enemies as long as they can be seen: the super skill's blow meets them however far away they are
//     Reach        what the hero and his companion can strike; meets enemies only
//     Bus          the escort bus
//     Jump         all that a finger can hit; met by rays only
//     PVEBoss      the same in a battle
//     Ground       solids that carry the hero or stop him
//     UI2          what belongs to the older screens
//
// Their names and meetings are set before the program starts, in Constants.cpp.
