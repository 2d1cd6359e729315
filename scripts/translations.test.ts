import { expect, test } from 'vitest';
import { Languages } from '@/foundation/constants';
import { languages, type Table } from './texts.mjs';
import { keysIn } from './translationKeys';
import { checkTranslations, findFaults, repeatedKeys } from './translations';

test('every text of the application stands in every language', () => {
  expect(languages).toEqual(Languages.map(({ code }) => code));
  expect(checkTranslations().faults).toEqual([]);
});

test('names the table and the key of every fault', () => {
  const save = {
    'en-US': 'Save',
    'ar-EG': 'حفظ',
    'ur-PK': 'محفوظ کریں',
    'bn-BD': 'সেভ করুন',
    'hi-IN': 'सेव करें',
  };
  const tables: { feature: string; table: Table }[] = [
    { feature: 'kit', table: { save, 'late by {{tier}}': { ...save, 'en-US': 'Late by {{tier}}' } } },
    { feature: 'pay', table: { save: { ...save, 'en-US': 'Keep' }, month: { ...save, 'ar-EG': '١٢ شهر' } } },
    { feature: 'roster', table: { save, pick: { 'en-US': 'Pick' } } },
    { feature: 'service', table: { 'Sick Leaves': save } },
  ];
  const used = new Map(
    ['save', 'late by {{tier}}', 'month', 'gone'].map((key) => [key, 'src/screens/a.tsx']),
  );

  expect(findFaults({ tables, used })).toEqual({
    faults: [
      'locales/kit.json: "late by {{tier}}" has other placeholders in ar-EG than in English',
      'locales/kit.json: "late by {{tier}}" has other placeholders in ur-PK than in English',
      'locales/kit.json: "late by {{tier}}" has other placeholders in bn-BD than in English',
      'locales/kit.json: "late by {{tier}}" has other placeholders in hi-IN than in English',
      'locales/pay.json: "save" has other texts in locales/kit.json',
      'locales/pay.json: "month" is written with the letters of another language in ar-EG: ١٢ شهر',
      'locales/roster.json: "save" has other texts in locales/pay.json',
      'locales/roster.json: "pick" has no ar-EG',
      'locales/roster.json: "pick" has no ur-PK',
      'locales/roster.json: "pick" has no bn-BD',
      'locales/roster.json: "pick" has no hi-IN',
      'src/screens/a.tsx: "gone" stands in no table of locales/',
    ],
    unused: ['locales/roster.json: "pick" is no longer used'],
  });
  expect(repeatedKeys('{ "save": {}, "send": {}, "save": {} }')).toEqual(['save']);
});

test('finds the keys wherever a source writes them', () => {
  const source = `
    import { TextInput } from 'react-native';
    import { Card } from '@/components/looks/Card';
    import { MainHeader } from '../MainHeader';
    const rows = [{ name: textKey('my requests') }];
    function Save({ label = 'save', busy }) {
      const { t } = useTranslation();
      showAlert(localizeFns('error'), i18n.t(busy ? 'please wait' : (reason ?? \`no message\`)));
      return (
        <Card title="sign in" name="not a text" placeholder={busy && 'loading'} label="--">
          <TextInput placeholder="of another library" />
          <MainHeader title="New Request" />
          {t(rows[0].name)}
        </Card>
      );
    }`;
  expect(keysIn(source)).toEqual([
    'my requests',
    'save',
    'error',
    'please wait',
    'no message',
    'sign in',
    'loading',
    'new request',
  ]);
});
