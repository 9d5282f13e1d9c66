#pragma once

// With what the hero hits the holiday boss.
enum class BossAttackType { ATK_YJBS, ATK_SKILL, ATK_TOUCH };
