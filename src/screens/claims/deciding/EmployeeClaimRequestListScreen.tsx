import { useState } from 'react';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList } from '@/components/lists/PagedList';
import { useMonthlyFilter } from '@/components/lists/useMonthlyFilter';
import { BackButton } from '@/components/press/BackButton';
import { DecisionButtons } from '@/components/press/DecisionButtons';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { acceptClaimRequestAction, rejectClaimRequestAction } from '@/state/actions/claims';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { type Claim, isPending } from '@/state/user/claims';
import { ClaimsFilters } from '../ClaimsFilters';
import { claimStatuses, claimsOf, listedDays } from '../claimsFilter';
import { isOpen, SelfClaimRequestItem2 } from '../SelfClaimRequestItem2';
import { AcceptClaim, type Payment, RejectClaim } from './ClaimDecision';
import { useEmployeeClaims } from './useEmployeeClaims';

/** What employees have spent and ask back, for those who decide about it. */
export function EmployeeClaimRequestListScreen() {
  const dispatch = useAppDispatch();
  const { filter: filters, setFilter: setFilters, turn, opening } = useMonthlyFilter(claimsOf);
  const { filter, status, setStatus, list } = useEmployeeClaims(filters);
  const { acceptSelectedClaimRequest, rejectSelectedClaimRequest } = useAppSelector(({ user }) => user);
  const [accepted, setAccepted] = useState<Claim | null>(null);
  const [rejected, setRejected] = useState<Claim | null>(null);

  const accept = (claim: Claim, { amount, payroll_at, include_in_payroll: isInPayroll }: Payment) =>
    new Promise<void>((callback, onFailed) => {
      const list = [filter, status] as const;
      const sender = { callback, onFailed };
      dispatch(
        acceptClaimRequestAction(claim.id, ...list, payroll_at, isInPayroll, null, amount, claim, sender),
      );
    });
  const reject = (claim: Claim) =>
    dispatch(rejectClaimRequestAction(claim.id, filter, status, null, true, claim));

  return (
    <Screen
      header={
        <MainHeader
          title="Employee Claims"
          leftButton={<BackButton />}
          rightButton={
            <ClaimsFilters
              filters={filters}
              opening={opening}
              setFilters={setFilters}
              selectedFilter={status}
            />
          }
        />
      }
    >
      <Tabs options={claimStatuses} value={status} onChange={setStatus} />
      <PagedList
        list={list}
        period={listedDays(filters, status)}
        onTurn={turn}
        renderItem={({ item }) => (
          <SelfClaimRequestItem2
            data={item}
            actions={
              isOpen(item) && (
                <DecisionButtons
                  accept={isPending(item) ? textKey('approve') : textKey('edit')}
                  isAccepting={acceptSelectedClaimRequest.includes(item.id)}
                  isRejecting={rejectSelectedClaimRequest.includes(item.id)}
                  onAccept={() => setAccepted(item)}
                  onReject={() => setRejected(item)}
                />
              )
            }
          />
        )}
      />
      {accepted && (
        <AcceptClaim
          claim={accepted}
          accept={(payment) => accept(accepted, payment)}
          dismiss={() => setAccepted(null)}
        />
      )}
      {rejected && (
        <RejectClaim claim={rejected} reject={() => reject(rejected)} dismiss={() => setRejected(null)} />
      )}
    </Screen>
  );
}
