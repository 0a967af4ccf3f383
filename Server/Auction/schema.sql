-- The auction house. c = character.id.

CREATE TABLE IF NOT EXISTS lot (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,  -- who sells it
  house INTEGER NOT NULL DEFAULT 0,   -- 1 when the house offers it in his name
  key TEXT NOT NULL,                  -- of the bag it comes from and goes to
  goods TEXT NOT NULL,
  name TEXT NOT NULL,                 -- of the catalogue
  kind TEXT NOT NULL,                 -- 武器, 防具, 饰品, 修炼 or 其他
  of_set INTEGER NOT NULL DEFAULT 0,
  num INTEGER NOT NULL,
  start INTEGER NOT NULL,
  max INTEGER NOT NULL,
  top INTEGER REFERENCES character ON DELETE SET NULL,        -- who bids the most
  rounds INTEGER NOT NULL DEFAULT 0,
  quick INTEGER NOT NULL DEFAULT 0,
  fees REAL NOT NULL DEFAULT 0,       -- paid for it so far
  put INTEGER NOT NULL,
  ends INTEGER NOT NULL,
  ended INTEGER                       -- when it was settled
) STRICT;
CREATE INDEX IF NOT EXISTS lot_open ON lot (ends, id) WHERE ended IS NULL;
DROP INDEX IF EXISTS lot_name; -- before there was one that knows the whole order
CREATE INDEX IF NOT EXISTS lot_price ON lot (name, max DESC, id, of_set) WHERE ended IS NULL;
CREATE INDEX IF NOT EXISTS lot_seller ON lot (c);

CREATE TABLE IF NOT EXISTS bid (
  lot INTEGER NOT NULL REFERENCES lot ON DELETE CASCADE,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  m INTEGER NOT NULL,
  t INTEGER NOT NULL
) STRICT;
CREATE INDEX IF NOT EXISTS bid_lot ON bid (lot, m);

CREATE TABLE IF NOT EXISTS watch (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  lot INTEGER NOT NULL,
  t INTEGER NOT NULL,
  PRIMARY KEY (c, lot)
) STRICT;
CREATE INDEX IF NOT EXISTS watch_lot ON watch (lot);

CREATE INDEX IF NOT EXISTS lot_top ON lot (top) WHERE ended IS NULL;

CREATE VIEW IF NOT EXISTS lot_seen AS SELECT lot.id, lot.c, house, key, goods, lot.name, lot.kind, of_set, num, start, max, top, rounds, quick, fees, put, ends, ended, character.name AS seller
  FROM lot JOIN character ON character.id = lot.c;
