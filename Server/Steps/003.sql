-- When somebody came up was guessed from his age: a house that had waited before it came counted as old.
ALTER TABLE character ADD COLUMN arrived INTEGER NOT NULL DEFAULT 0;
UPDATE character SET arrived = iif(born < (SELECT made FROM account WHERE id = character.account), born + 864000, born);
