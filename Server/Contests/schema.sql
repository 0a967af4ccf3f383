-- Contests, debates and the ladder. c = character.id; a week begins on Monday.

-- Who has entered a contest, and how he fares. The boards are those of the game.
CREATE TABLE IF NOT EXISTS entry (
  week INTEGER NOT NULL,
  board INTEGER NOT NULL,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  sect INTEGER REFERENCES sect ON DELETE CASCADE,  -- for which he fights in the sects' war
  wins INTEGER NOT NULL DEFAULT 0,
  lost INTEGER NOT NULL DEFAULT 0,
  place INTEGER,               -- when the week was over, and among how many
  entrants INTEGER,
  paid INTEGER NOT NULL DEFAULT 0,
  strength INTEGER NOT NULL DEFAULT 0,  -- when he entered or fought last: it tells equals apart
  PRIMARY KEY (week, board, c)
) STRICT;
CREATE INDEX IF NOT EXISTS entry_open ON entry (week) WHERE place IS NULL;

-- Sects that fight in the war of a week.
CREATE TABLE IF NOT EXISTS war (
  week INTEGER NOT NULL,
  sect INTEGER NOT NULL REFERENCES sect ON DELETE CASCADE,
  place INTEGER,
  PRIMARY KEY (week, sect)
) STRICT;

-- How somebody debates: attribute points spent, and which arts he uses.
CREATE TABLE IF NOT EXISTS debate (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  name TEXT NOT NULL,          -- himself, or one of his companions
  points TEXT NOT NULL,
  arts TEXT NOT NULL,
  PRIMARY KEY (c, name)
) STRICT;

-- Six places that are empty each morning.
CREATE TABLE IF NOT EXISTS ladder (
  world INTEGER NOT NULL REFERENCES world,
  day INTEGER NOT NULL,
  place INTEGER NOT NULL,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  PRIMARY KEY (world, day, place),
  UNIQUE (world, day, c)
) STRICT;
