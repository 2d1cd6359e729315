import { expect, test } from 'vitest';
import { Languages } from '../src/foundation/constants';
import { keysIn } from './translationKeys';
import { checkTranslations } from './translations';

test('every text of the application stands in every language', () => {
  const { languages, faults } = checkTranslations();
  expect(languages).toEqual(Languages.map(({ code }) => code).sort());
  expect(faults).toEqual([]);
});

test('finds the keys wherever a source writes them', () => {
  const source = `
    import { TextInput } from 'react-native';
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
