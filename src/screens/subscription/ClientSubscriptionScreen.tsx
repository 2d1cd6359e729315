/*
 * Shows the company's subscriptions under two tabs, both as lists of the same card. The chosen tab
 * decides which component is mounted, and each component asks for its own data, so the previous
 * subscriptions aren't asked for until their tab is opened.
 */
import { useState } from 'react';
import { useAnswer } from '@/components/answers/useAnswer';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { SubscriptionCard } from './SubscriptionCard';
import { currentSubscription, previousSubscriptions } from './subscriptionDocuments';

const CURRENT = 'current';

const tabs = [
  { value: CURRENT, label: textKey('current subscription') },
  { value: 'previous', label: textKey('previous subscriptions') },
];

/** What the company pays for this service, now and before. */
export function ClientSubscriptionScreen() {
  const [tab, setTab] = useState(CURRENT);
  return (
    <Screen header={<MainHeader title="subscription info" />}>
      <Tabs options={tabs} value={tab} onChange={setTab} />
      {tab === CURRENT ? <CurrentSubscription /> : <PreviousSubscriptions />}
    </Screen>
  );
}

function CurrentSubscription() {
  const { answer, loading, error, refresh } = useAnswer(currentSubscription, {});
  const current = answer?.payment_tracking_company_current_subscription;
  // A single subscription is dressed as a list so that PagedList can handle loading, errors and
  // refreshing here too: one row when there is one, none when the answer is empty or not there
  // yet. Any loading counts as the first, since no further pages exist.
  const list = {
    rows: current ? [current] : [],
    loading: loading ? ('first' as const) : null,
    error,
    refresh,
  };
  return <PagedList isToRead list={list} renderItem={({ item }) => <SubscriptionCard {...item} />} />;
}

function PreviousSubscriptions() {
  // The function picks the paged part out of the answer; `first` asks for 20 subscriptions a page.
  const subscriptions = usePagedList(
    previousSubscriptions,
    (answer) => answer.payment_tracking_company_previous_subscriptions,
    { first: 20 },
  );
  return (
    <PagedList isToRead list={subscriptions} renderItem={({ item }) => <SubscriptionCard {...item} />} />
  );
}
