/*
 * Shows the user's own bonuses or deductions under two tabs, without any actions on the cards. The
 * chosen tab goes into the query as its variable and also picks which list of the profile is
 * shown. The answer is then put into the shape PagedList takes, with all rows at once and loading
 * as either 'first' or null.
 */
import { useState } from 'react';
import { getMyBonusQuery } from '@/api/documents/pay';
import { useAnswer } from '@/components/answers/useAnswer';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { PagedList } from '@/components/lists/PagedList';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { withoutGaps } from '@/foundation/withoutGaps';
import { ownTabs } from './adjustmentTabs';
import { BonusCard } from './BonusCard';

/** All that the user was ever given or is to lose, in one list. */
export function MyAdjustments({ startsWithBonus }: { startsWithBonus: boolean }) {
  const [isBonus, setBonus] = useState(startsWithBonus);
  const { answer, loading, error, askedAt, refresh } = useAnswer(
    getMyBonusQuery,
    { isBonus },
    { renews: true },
  );
  // Both are undefined until there is an answer, and also when it has no profile.
  const { bonuses, deductions } = answer?.profile ?? {};
  const rows = withoutGaps(isBonus ? bonuses : deductions);

  // Puts the tab back to the one the screen was opened with.
  useInView(
    () => {},
    () => setBonus(startsWithBonus),
  );

  return (
    <Screen header={<MainHeader title="adjustments" leftButton={<BackButton />} />}>
      <Tabs options={ownTabs} value={isBonus} onChange={setBonus} />
      <PagedList
        list={{ rows, loading: loading ? 'first' : null, error, askedAt, refresh }}
        renderItem={({ item }) => <BonusCard bonusData={item} isBonus={isBonus} isMyAdjustments />}
      />
    </Screen>
  );
}
