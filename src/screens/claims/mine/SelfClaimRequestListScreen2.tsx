import { useState } from 'react';
import { client } from '@/api/client';
import { cancelClaimRequestMutation, myClaimRequestQuery } from '@/api/documents/claims';
import { successOf } from '@/api/errors';
import { CLAIM, inputOf } from '@/api/wrappers/claims';
import { useChange } from '@/components/answers/useChange';
import { useQuestion } from '@/components/float/useQuestion';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { colors } from '@/components/looks/styles';
import { AddBelow } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { Tabs } from '@/components/press/Tabs';
import { inMoney } from '@/foundation/amounts';
import { useHasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import type { Claim } from '@/state/user/claims';
import { ClaimsFilters } from '../ClaimsFilters';
import { claimStatuses, claimsOf, everyPayment, listedDays } from '../claimsFilter';
import { isOpen, SelfClaimRequestItem2 } from '../SelfClaimRequestItem2';
import { NewClaim } from './NewClaim';
import { newClaims } from './useNewClaim';

const toClaim = { reqireMain: [PRIVILEGES.APPLY_FOR_CLAIM_REQUESTS] };

async function cancelClaim({ id }: Claim) {
  const { data } = await client.mutate({ mutation: cancelClaimRequestMutation, variables: { id } });
  successOf(data?.cancel_claim);
}

/** What the user has spent for the company and asks back, one status at a time. */
export function SelfClaimRequestListScreen2() {
  const [status, setStatus] = useState<number>(CLAIM.pending);
  const { filter, setFilter, updateFilter, turn, opening } = useMonthlyFilter(claimsOf);
  const [isFiling, setFiling] = useState(false);
  const mayClaim = useHasPrivileges(toClaim);

  const claims = usePagedList(myClaimRequestQuery, (answer) => answer.my_claims, {
    input: inputOf({ filter, status, paidFilter: filter.paidFilter }),
  });
  const { ask, dialog } = useQuestion();
  const cancelling = useChange(cancelClaim, { after: claims.restart, afterRefusal: true, title: 'warning' });

  async function cancel(claim: Claim) {
    const { user, reason, amount, currency } = claim;
    const subject = [user?.name, reason, inMoney(amount, currency?.symbol)];
    if (await ask(textKey("you won't be able to revert this action"), subject)) await cancelling.run(claim);
  }

  function show(chosen: number) {
    setStatus(chosen);
    updateFilter((present) => ({ ...present, paidFilter: everyPayment }));
  }
  useSaved(newClaims, show);

  return (
    <Screen
      header={
        <MainHeader
          title="My Claims"
          leftButton={<BackButton />}
          rightButton={
            <ClaimsFilters
              filters={filter}
              opening={opening}
              setFilters={setFilter}
              selectedFilter={status}
            />
          }
        />
      }
      buttons={mayClaim && <AddBelow title="add new claim" onPress={() => setFiling(true)} />}
    >
      <Tabs options={claimStatuses} value={status} onChange={show} />
      <PagedList
        list={claims}
        period={listedDays(filter, status)}
        onTurn={turn}
        renderItem={({ item }) => (
          <SelfClaimRequestItem2
            data={item}
            actions={
              isOpen(item) && (
                <Button
                  title="cancel"
                  backgroundColor={colors.track}
                  loading={cancelling.isRunning(item)}
                  onPress={() => void cancel(item)}
                />
              )
            }
          />
        )}
      />
      {dialog}
      {isFiling && <NewClaim refetch={() => void claims.restart()} onClose={() => setFiling(false)} />}
    </Screen>
  );
}
