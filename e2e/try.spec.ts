import { expect, test, employee } from './fixtures';
test('opens', async ({ person, service }) => {
  const page = person.page;
  page.on('console', (m) => console.log(m.type(), m.text()));
  page.on('pageerror', (m) => console.log(m));
  await person.opens();
  await page.waitForTimeout(1500);
  await page.screenshot({ path: '/tmp/service/login.png' });
  await person.logsIn(employee);
  await page.waitForTimeout(1500);
  await page.screenshot({ path: '/tmp/service/home.png' });
  console.log(await page.evaluate(() => document.body.innerText), service.requests.map(r => r.operation ?? r.path));
});
