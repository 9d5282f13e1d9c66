"""Most triangles of a figure. One that is made with more is thinned to them: `model.budget = budgets.PET`."""
HERO = 4200
PET = 2600                             # in each stage; a screen shows one from close by
ENEMY = 1400
BOSS = 3600
