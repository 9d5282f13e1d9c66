#pragma once

// The enemies of the road: index of ObjectPool::enemys.
enum class ECtrlEnemyType { Type_Enemy_Crow, Type_Enemy_Bomb, Type_Enemy_Plane, Type_Enemy_Fly, Type_Enemy_Stone, Type_Bomb };
constexpr const char* namesOf(ECtrlEnemyType) { return "crow bomber plane fly stone bomb"; }
