-- What people do in the worlds. c = character.id.

-- Spirit stones that wait for somebody: from his children (子嗣), the auctions (拍卖), or for jade (仙玉).
CREATE TABLE IF NOT EXISTS share (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  kind TEXT NOT NULL,
  open REAL NOT NULL,
  PRIMARY KEY (c, kind)
) STRICT;

-- Trade of a day. Its fees are shared out on the next one.
CREATE TABLE IF NOT EXISTS turnover (
  day INTEGER PRIMARY KEY,
  stones REAL NOT NULL DEFAULT 0,
  fees REAL NOT NULL DEFAULT 0,
  jade REAL NOT NULL DEFAULT 0,
  shared INTEGER NOT NULL DEFAULT 0
) STRICT;

CREATE TABLE IF NOT EXISTS trader (
  day INTEGER NOT NULL,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  PRIMARY KEY (day, c)
) STRICT;

-- What somebody remembers; menus ask for it (副本_…).
CREATE TABLE IF NOT EXISTS flag (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  text TEXT NOT NULL,
  PRIMARY KEY (c, text)
) STRICT;

-- What a person on the map is looking for, until it is brought.
CREATE TABLE IF NOT EXISTS errand (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  node TEXT NOT NULL,          -- part of the map and number of the menu's node
  item TEXT NOT NULL,
  num INTEGER NOT NULL,
  PRIMARY KEY (c, node)
) STRICT;

-- What somebody has made in a week, for the boards of the crafts.
CREATE TABLE IF NOT EXISTS work (
  week INTEGER NOT NULL,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  type TEXT NOT NULL,
  score INTEGER NOT NULL,
  t INTEGER NOT NULL,          -- of the last point: of two equals the earlier one stands higher
  paid INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (week, c, type)
) STRICT;
