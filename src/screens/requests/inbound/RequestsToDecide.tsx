import { type ReactElement, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { inboundRequestsQuery } from '@/api/documents/request-review';
import type { VariablesOf } from '@/api/graphql';
import type { RequestRecord } from '@/api/records';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { RequestCard } from '../card/RequestCard';
import { AcceptReqWithEdit } from './AcceptReqWithEdit';
import { InboundRequestsAction } from './InboundRequestsAction';
import { type RequestDialog, RequestDialogs } from './RequestDialogs';
import { useDeciding } from './useDeciding';

interface RequestsToDecideProps {
  /** Which requests are listed. */
  input: VariablesOf<typeof inboundRequestsQuery>['input'];
  /** Scrolls with the cards, above them. */
  header?: ReactElement;
  /** Fetches what else shows what became of a request. */
  onDecided?: () => unknown;
}

/** Requests of others, with all that it takes to decide on them. */
export function RequestsToDecide({ input, header, onDecided }: RequestsToDecideProps) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<{ dialog: RequestDialog; request: RequestRecord } | null>(null);
  const requests = usePagedList(inboundRequestsQuery, (answer) => answer.users_requests, { input });
  const refetch = () => {
    onDecided?.();
    return requests.restart();
  };
  const deciding = useDeciding({ refetch, openDialog: (dialog, request) => setOpen({ dialog, request }) });

  return (
    <>
      <PagedList
        list={requests}
        empty={t('no requests')}
        header={header}
        period={input?.dateRange}
        contentStyle={!header && styles.list}
        renderItem={({ item }) => (
          <RequestCard
            {...item}
            handelViewComments={() => setOpen({ dialog: 'comments', request: item })}
            actions={
              <InboundRequestsAction
                request={item}
                deciding={deciding}
                refetchLoading={requests.loading === 'first'}
              />
            }
          />
        )}
      />
      {open && (
        <RequestDialogs
          {...open}
          accept={(files) => deciding.accept({ ...open.request, files })}
          refetch={refetch}
          close={() => setOpen(null)}
        />
      )}
      <AcceptReqWithEdit handleFetchRequests={refetch} />
      {deciding.question}
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 10 } });
