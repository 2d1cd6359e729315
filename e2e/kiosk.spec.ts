import { dayShift } from '../service/testCompany';
import { faceOf, introduce } from './faces';
import { breakConnection, expect, test, type Visitor } from './fixtures';
import { desk, fillOffice } from './office';

const stranger = faceOf(999);

async function opensKiosk(person: Visitor) {
  await person.startsAs(desk);
  await person.part('tab', { name: 'Smart roster' }).click();
}

/** Steps before the kiosk and looks into its camera. */
async function shows(person: Visitor, face: ReturnType<typeof faceOf>) {
  await person.presses('capture');
  await person.takesPhoto(face);
  await person.sees('What action would you like to take?');
}

test('a face with two shifts chooses one, an unknown one asks for nothing', { tag: '@ios' }, async ({
  person,
  service,
}) => {
  const [samir] = fillOffice(service, 2);
  samir?.shifts.push({ ...dayShift, id: '2', configuration: 'ScheduleDetailEmployee', workplaceIds: [] });
  introduce(service.company, ['101', '102']);
  await opensKiosk(person);
  await shows(person, faceOf(101));
  await person.presses('sign in short');
  await expect(person.control('sign in short')).toHaveCount(2);
  expect(service.sent('signInRoster')).toEqual([
    expect.objectContaining({ face: expect.stringMatching(/./), extension: 'jpeg', liveness: null }),
  ]);
  expect(Object.keys(service.sent('signInRoster')[0] ?? {})).not.toContain('userId');

  await person.control('sign in short').last().click();
  const success = person.dialog('Sign in Success');
  await expect(success).toContainText('Samir 1');
  await expect(success).toHaveCount(0);
  expect(service.sent('signIn')).toMatchObject([
    { userId: '101', applicableTypeConfigId: '2', applicableTypeConfiguration: 'ScheduleDetailEmployee' },
  ]);

  await person.presses('Take another picture');
  await shows(person, stranger);
  await person.presses('Request');
  await person.isTold('something went wrong', 'This face is not known');
  await person.isOn('smart roster');
});

test('forty people one after the other are told what became of them', async ({ person, service }) => {
  test.slow();
  const staff = fillOffice(service);
  const strangers = ['110', '125'];
  introduce(
    service.company,
    staff.map(({ id }) => id).filter((id) => !strangers.includes(id)),
  );
  await opensKiosk(person);

  for (const { id, name } of staff) {
    if (id === '117') service.answerOnce('signInPerQuickRoaster', breakConnection());
    await shows(person, faceOf(id));
    await person.presses('sign in short');
    if (strangers.includes(id)) {
      await person.isTold('something went wrong', 'This face is not known');
    } else {
      if (id === '117') {
        await person.isTold('something went wrong');
        await person.presses('sign in short');
      }
      const success = person.dialog('Sign in Success');
      await expect(success).toContainText(name);
      await success.getByText(name).click();
    }
    await person.presses('Take another picture');
  }
  const signedIn = service.company.attendance.map(({ personId }) => personId);
  expect(signedIn).toEqual(staff.map(({ id }) => id).filter((id) => !strangers.includes(id)));
});
