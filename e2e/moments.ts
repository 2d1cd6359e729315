import type { Found } from './device';
import type { Visitor } from './visitor';

const monthName = (month: string) =>
  new Date(`2024-${month}-01T12:00`).toLocaleString('en-GB', { month: 'long' });

/** By way of the year's list and the month's, whichever month the calendar shows. */
async function pickDay(person: Visitor, calendar: Found, day: string) {
  const [year = '', month = '', date] = day.split('-');
  await person.control(/^\d{4}$/, calendar).click();
  // The titles above stay, and may read like the choice.
  await person.control(year, calendar).last().click();
  await person.control(monthName(month), calendar).last().click();
  const named = new RegExp(`, ${Number(date)} ${monthName(month)} ${year}$`);
  if (date) await person.presses(named, calendar);
}

async function pickTime(person: Visitor, dial: Found, time: string) {
  const [hour = 0, minute] = time.split(':').map(Number);
  const half = person.control(/^[ap]m$/i, dial);
  const hasHalves = (await half.count()) > 0;
  await person.types('hours', String(hasHalves ? hour % 12 || 12 : hour), dial);
  await person.types('minutes', String(minute), dial);
  if (hasHalves && (await half.textContent())?.toLowerCase() !== (hour < 12 ? 'am' : 'pm'))
    await half.click();
}

/** Picks a day, a month, a time or a day with a time in the open dialog, and confirms. */
export async function pickMoment(person: Visitor, dialog: Found, moment: string) {
  const [day] = moment.match(/\d{4}-\d\d(-\d\d)?/) ?? [];
  const [time] = moment.match(/\d\d:\d\d/) ?? [];
  if (day) await pickDay(person, dialog, day);
  if (time) await pickTime(person, dialog, time);
  await person.presses('Confirm', dialog);
}
