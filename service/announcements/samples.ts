import { addDays, at } from '../clock';
import type { Company } from '../company';
import { pageWith } from '../sample/page';
import { type Announcement, announcementsOf } from './announcements';

const omar = '3';

/** The newest first, each with the days since it was written. */
const samples: [number, Pick<Announcement, 'title' | 'body'> & Partial<Announcement>][] = [
  [
    0,
    {
      title: 'Summer party',
      body: 'We meet at the harbour on the last Thursday of the month. Families are welcome.',
      description: 'Ask for the number of guests before this goes out.',
    },
  ],
  [
    3,
    {
      title: 'New coffee machines',
      body: 'Every floor of the head office has one from today on.',
      audience: { offices: ['1'] },
      publishedAt: '09:30',
    },
  ],
  [
    12,
    {
      title: 'Opening hours in the holidays',
      body: 'The offices close at 15:00 on the day before each holiday.\nShifts that began before are not affected.',
      publishedAt: '11:00',
    },
  ],
];

/** The oldest one has a file. */
export function addSampleAnnouncements(company: Company) {
  for (const [age, { publishedAt, ...announcement }] of samples) {
    const day = addDays(company.today(), -age);
    announcementsOf(company).push({
      id: company.nextId(),
      authorId: omar,
      audience: {},
      createdAt: at(day, '09:00'),
      publishedAt: publishedAt && at(day, publishedAt),
      ...announcement,
    });
  }
  const hours = Buffer.from(pageWith('Before each holiday the offices close at 15:00'));
  const oldest = announcementsOf(company).at(-1);
  if (oldest) oldest.fileId = company.keepFile(hours, 'opening hours.pdf', 'application/pdf').id;
}
