import { describe, expect, it } from 'vitest';
import { localServiceOf, readSettings } from './readSettings';

describe('settings', () => {
  it('take every address from the host that serves the application when none is given', () => {
    expect(readSettings({}, 'https://hr.example.test/')).toMatchObject({
      apiUrl: 'https://hr.example.test',
      demoUrl: 'https://hr.example.test/demo',
      localesUrl: 'https://hr.example.test/locales',
      analyticsUrl: '',
    });
  });

  it('take what is given, and read an empty text as nothing', () => {
    const given = {
      apiUrl: 'https://api.example.test/',
      demoUrl: ' ',
      mapKey: 'k1',
      pushSenderId: undefined,
    };
    expect(readSettings(given, 'http://here')).toMatchObject({
      apiUrl: 'https://api.example.test',
      demoUrl: 'http://here/demo',
      mapKey: 'k1',
      pushSenderId: '',
    });
  });

  it.each([
    ['192.168.1.20:8081', 'http://192.168.1.20:4000'],
    ['exp://192.168.1.20:8081/--/path', 'http://192.168.1.20:4000'],
    ['http://10.0.2.2:8081/index.bundle?platform=android&dev=true', 'http://10.0.2.2:4000'],
    ['localhost', 'http://localhost:4000'],
    [undefined, 'http://localhost:4000'],
  ])('find the local service beside the script of %s', (scriptHost, address) => {
    expect(localServiceOf(scriptHost)).toBe(address);
  });
});
