# Which library each folder belongs to, lowest first. A folder may include what stands in its own
# library or above it in this list; tests/check_includes.py reads it and fails on an include that goes up.
# A subfolder `rules` (tables, data and rules without a screen) is listed on its own.
set(LIBRARY_engine    engine)
set(LIBRARY_core      game/core)
set(LIBRARY_ui        game/ui)
set(LIBRARY_sdk       game/sdk)
set(LIBRARY_ads       game/ads)
set(LIBRARY_rules     game/heroes/rules game/weapons/rules game/pets/rules game/level_map/rules game/growth/rules
                      game/vip/rules game/events/rules game/run_screens/rules game/shop/rules game/activities/rules
                      game/battle/rules)
set(LIBRARY_screens   game/facade game/heroes game/weapons game/pets game/level_map game/growth game/vip game/events
                      game/run_screens game/story game/shop game/activities game/title game/prompts game/dialogs
                      game/loading game/sounds game/modules game/battle_screens)
set(LIBRARY_older     game/older)
set(LIBRARY_basics    game/basics)
set(LIBRARY_runner    game/runner)
set(LIBRARY_battle    game/battle)
set(LIBRARY_track     game/track)
set(LIBRARY_enemies   game/enemies)
set(LIBRARY_run       game/run)
set(LIBRARY_boot      game/boot)
set(LIBRARIES engine core ui sdk ads rules screens older basics runner battle track enemies run boot)
