"""Most triangles of a figure. One that is made with more is thinned to them: `model.budget = budgets.PET`."""
HERO = 4200
PET = 1700                             # in each stage
ENEMY = 1400
BOSS = 2300
