-- Equals of a week were told apart by how strong they were when somebody asked, after it was over too.
ALTER TABLE entry ADD COLUMN strength INTEGER NOT NULL DEFAULT 0;
UPDATE entry SET strength = (SELECT power FROM character WHERE id = c);
