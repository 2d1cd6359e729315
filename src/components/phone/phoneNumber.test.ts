import { expect, test, vi } from 'vitest';
import { latinDigits } from '@/foundation/amounts';
import { countriesIn, searchCountries } from './countries';
import { dialledNumber, phoneUserName, withNumber } from './phoneNumber';

test.each([
  ['Egypt drops one leading 0', 'eg', '01001234567', '+201001234567'],
  ['and only one', 'eg', '0010', '+20010'],
  ['Egypt without it', 'eg', '1001234567', '+201001234567'],
  ['others keep theirs', 'sa', '0501234567', '+9660501234567'],
  ['an area code belongs to the code', 'as', '6331234', '+16846331234'],
  ['countries that share a code', 'kz', '7010000000', '+77010000000'],
  ['with blanks between its digits', 'eg', '0101 234 5678', '+201012345678'],
  ['with dashes and brackets', 'sa', '(050) 123-4567', '+9660501234567'],
  ['filled in by the device', 'eg', '+20 100 123 4567', '+201001234567'],
  ['with the 0 that is dialled at home only', 'eg', '+20 (0)100 123 4567', '+201001234567'],
  ['as one dials it from abroad', 'sa', '00966 50 123 4567', '+966501234567'],
])('user name: %s', (_, country, number, userName) => {
  expect(phoneUserName({ country, number })).toBe(userName);
});

test.each([
  ['another country’s code changes the country', 'eg', '+966 50 123', 'sa'],
  ['also the chosen one’s neighbour', 'ca', '+1 246 250', 'bb'],
  ['a shared code leaves the one that has it', 'kz', '+7 701', 'kz'],
  ['else the largest has it', 'eg', '+1 (416) 555', 'us'],
  ['an unfinished code says nothing', 'eg', '+96', 'eg'],
  ['nor does a number without a code', 'eg', '0966 123', 'eg'],
])('%s', (_, country, number, found) => {
  expect(withNumber({ country, number: '' }, number)).toEqual({ country: found, number });
});

test.each([
  ['as one calls it', '01001234567', '01001234567'],
  ['with signs between its digits', '(0100) 123-4567', '01001234567'],
  ['pasted with its country code', '+20 100 123 4567', '1001234567'],
  ['pasted as one dials it from abroad', '00201001234567', '1001234567'],
  ['of another country', '+966501234567', undefined],
  ['without digits', ' ', undefined],
  ['that is a remark', 'call me at 5', undefined],
])('an Egyptian number %s', (_, number, dialled) => {
  expect(dialledNumber({ country: 'eg', number })).toBe(dialled);
});

test.each([
  ['٠١٢٣٤٥٦٧٨٩', '0123456789'],
  ['۰۱۲۳۴۵۶۷۸۹', '0123456789'],
  ['०९ ০৯', '09 09'],
  ['+20 (10) a', '+20 (10) a'],
])('digits of %s', (typed, latin) => {
  expect(latinDigits(typed)).toBe(latin);
});

test.each([
  ['egy', ['eg']],
  ['+966', ['sa']],
  ['1684', ['as']],
  ['xyz', []],
])('countries found by %s', (text, codes) => {
  const found = searchCountries(countriesIn('en-US'), text).map(({ code }) => code);
  expect(found).toEqual(codes);
});

test('countries stand in the order of the language, without a comparison that is slow on phones', () => {
  const slow = vi.spyOn(String.prototype, 'localeCompare');
  const names = countriesIn('en-US').map(({ name }) => name);
  expect(names.filter((name) => /^(Cos|Côt|Cro)/.test(name))).toEqual([
    'Costa Rica',
    'Côte d’Ivoire',
    'Croatia',
  ]);
  expect(slow).not.toHaveBeenCalled();
  slow.mockRestore();
});

test('countries are named in the language of the user', () => {
  expect(countriesIn('ar-EG').find(({ code }) => code === 'eg')?.name).toBe('مصر');
});
