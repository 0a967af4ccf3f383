-- Fights whose end counts. One without an end is fought to it at the next start. l, r, c = character.id.
CREATE TABLE IF NOT EXISTS fight (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  kind INTEGER NOT NULL,
  board INTEGER NOT NULL,
  l INTEGER REFERENCES character ON DELETE SET NULL,
  r INTEGER REFERENCES character ON DELETE SET NULL,
  l_ft INTEGER NOT NULL,       -- how strong both sides were
  r_ft INTEGER NOT NULL,
  stake TEXT NOT NULL,         -- what its end has to know
  seed INTEGER NOT NULL,
  start TEXT NOT NULL,         -- both sides as they came; empty once it is over
  t INTEGER NOT NULL,
  l_win INTEGER,
  rec TEXT,                    -- all that happened, to see it again
  done INTEGER
) STRICT;
CREATE INDEX IF NOT EXISTS fight_l ON fight (l);
CREATE INDEX IF NOT EXISTS fight_r ON fight (r);
CREATE INDEX IF NOT EXISTS fight_open ON fight (id) WHERE done IS NULL;

-- Somebody waits for a duel.
CREATE TABLE IF NOT EXISTS offer (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  until INTEGER NOT NULL
) STRICT;

-- Companions who hold a city of the other realm for somebody.
CREATE TABLE IF NOT EXISTS garrison (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  name TEXT NOT NULL,
  pos TEXT NOT NULL,
  PRIMARY KEY (c, name)
) STRICT;

-- Families that hold the city where they live: since when, and who has besieged them last.
CREATE TABLE IF NOT EXISTS siege (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  since INTEGER NOT NULL,
  by INTEGER REFERENCES character ON DELETE SET NULL,
  t INTEGER NOT NULL DEFAULT 0
) STRICT;

-- Children whose tale in the other realm is over.
CREATE TABLE IF NOT EXISTS beaten (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE
) STRICT;
