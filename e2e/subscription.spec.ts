import { makePerson } from '../service/company';
import { type Subscription, subscriptionsOf } from '../service/subscription/subscription';
import { expect, test } from './fixtures';

const omar = makePerson({
  id: '86',
  name: 'Omar Fathy',
  locale: 'ar-EG',
  rights: ['ACCESS_SUBSCRIPTION_INFORMATION_AS_A_CLIENT'],
});

const march: Subscription = {
  id: '100',
  from: '2024-03-01',
  to: '2024-03-31',
  packageName: 'Payroll',
  tier: '120employees',
  period: 'monthly',
  rate: 1250.5,
  payments: [
    { id: '1', amount: 1000, dueAt: '2024-03-05', status: '1' },
    { id: '2', amount: 250.5, dueAt: '2024-03-20', status: 'pending' },
  ],
};

test.use({ isTranslated: true });

test('what the company pays, now and before', { tag: '@ios' }, async ({ person, service }) => {
  service.company.people = structuredClone([omar]);
  const previous = Array.from({ length: 45 }, (_, place) => ({
    ...march,
    id: String(place),
    packageName: `Package ${place + 1}`,
  }));
  Object.assign(subscriptionsOf(service.company), { current: march, previous });
  await person.startsAs(omar);
  await person.presses('القائمة');
  await person.presses('بيانات الاشتراك');
  await person.sees('Payroll');
  await person.sees(/1250\.5 \/ الشهر/);
  await person.sees(/1,000.\$/);
  await person.sees('مدفوع');
  await person.sees(/250\.5.\$/);
  await person.sees('قيد الانتظار');

  await person.presses('الاشتراكات السابقة');
  await person.sees('Package 1');
  const asked = () => service.sent('payment_tracking_company_previous_subscriptions').map(({ page }) => page);
  const last = person.text('Package 45');
  await person.scrollsTo(last);
  expect(asked()).toEqual([1, 2, 3]);
});
