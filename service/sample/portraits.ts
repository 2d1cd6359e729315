import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Company } from '../company';

/** Gives a profile picture to everybody of whom there is one: the kiosk knows them by it. */
export function hangPortraits(company: Company) {
  for (const person of company.people) {
    const file = `${person.name.toLowerCase().replaceAll(' ', '-')}.jpg`;
    const path = join(__dirname, '..', 'faces', file);
    if (existsSync(path)) person.pictureId = company.keepFile(readFileSync(path), file, 'image/jpeg').id;
  }
}
