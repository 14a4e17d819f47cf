#pragma once
#include "art/hero/wanderer.h"

// How each hand builds the wanderers: Orvo folds a big head in a paper hat, Tesk carves a long coat
// below a pointed hood, Pelk sews a rag doll in a poncho, and Kavra paints who they are. All else,
// poses and outfits, they have in common.
namespace art {

struct Tailor {
  double head, neck, hips;  // how high they are, of a build's own heights
  Point skull;              // of its radii
  double trunk;             // of its thickness
  double supple, bearing;   // how much of a pose's lean he follows, and his own lean in degrees
  double scarf, scarf_end;  // of its length, and its thickness at the end
  double folds;             // px that a paper scarf goes to and fro
  bool tassels;             // one at the scarf's end
  bool covered;             // his coat hides his arms down to the hands
  Figure (*head_and_hat)(const Body&);
  Figure (*coat)(const Body&, Point hem, Point collar, double wide);
};
const Tailor& tailor_of(Style style);

Build built(const Build& build, const Tailor& tailor);
// A hood around a face: below what an outfit puts on his head, too.
Figure hooded(const Body& body);

}  // namespace art
