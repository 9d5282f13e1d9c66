#pragma once
class DatasClass;

// Tells the log what the level map's tables name and no other table has: one line each, with the
// table, the row and the field. Such a thing is passed over in play.
void checkLevels(const DatasClass& data);
