import type { Company } from '../company';
import { lettersOf } from './letters';

const asked = { personId: '1', language: 'en' };

/** Mona's letters: one is wanted, one can be fetched, one was refused. */
export function addSampleLetters(company: Company) {
  lettersOf(company).requests.push(
    {
      ...asked,
      id: '1',
      typeId: '3',
      destination: 'Embassy of Norway',
      status: 'rejected',
      decidedById: '3',
    },
    { ...asked, id: '2', typeId: '1', destination: 'Nile Bank', status: 'accepted', decidedById: '3' },
    { ...asked, id: '3', typeId: '2', destination: 'City library', language: 'ar', status: 'pending' },
  );
}
