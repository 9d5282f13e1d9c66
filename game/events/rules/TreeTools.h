#pragma once

enum class ETreeToolType { TreeToolBucket = 1, TreeToolMagnifier, TreeToolSpade };          // lying on the road
enum class ETreeToolEffectType { Type_None = 1, Type_Bucket, Type_Magnifier, Type_Spade };  // used on the tree
