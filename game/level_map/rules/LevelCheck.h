#pragma once
class DatasClass;

// Logs each reference in the level map's tables to a row that doesn't exist, with the table, the row and
// the field. The game ignores such references.
void checkLevels(const DatasClass& data);
