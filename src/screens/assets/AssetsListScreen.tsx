/*
 * Shows two lists under two tabs, assigned assets and the user's own requests, and lets them make
 * or cancel a request. A new one is written in AssetsFormModal, a cancellation is confirmed in a
 * dialog first; both end in requests.restart. A saved request also brings the requests tab to the
 * front.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { GET_ASSET_TYPES, GET_MY_ASSETS, GET_MY_ASSIGNED_ASSETS } from '@/api/documents/workplace-services';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { SwalModal } from '@/components/float/ConfirmDialog';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { AddNew } from '@/components/press/AddNew';
import { BackButton } from '@/components/press/BackButton';
import { Tabs } from '@/components/press/Tabs';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import { AssetRequestCard, type RequestedAsset } from './AssetRequestCard';
import { AssetsCard } from './AssetsCard';
import { AssetsFormModal, assetRequests } from './AssetsFormModal';
import { cancelAssetRequest } from './cancelAssetRequest';

/**
 * Serves as the value of the tab and as the key of its list, like the one below.
 */
const ASSIGNED = 'assigned';
const REQUESTS = 'requests';

const tabs = [
  { value: ASSIGNED, label: textKey('assigned assets') },
  { value: REQUESTS, label: textKey('asset requests') },
];

/** What the company has handed to the user, and what they have asked for. */
export function AssetsListScreen() {
  const { t } = useTranslation();
  const [tab, setTab] = useState(ASSIGNED);
  const [isAsking, setAsking] = useState(false);
  // The request whose cancellation is being confirmed; undefined keeps the dialog away.
  const [unwanted, setUnwanted] = useState<RequestedAsset>();

  // A request can be written from either tab. Without this, somebody on the assigned assets
  // wouldn't see the one they have just made.
  useSaved(assetRequests, () => setTab(REQUESTS));

  // The list has variables while its tab is open and null otherwise; the one below does the same
  // the other way round, so one of the two has a question to ask at a time.
  const assigned = usePagedList(
    GET_MY_ASSIGNED_ASSETS,
    (answer) => answer.viewMyAssignItems,
    tab === ASSIGNED ? {} : null,
  );
  const requests = usePagedList(
    GET_MY_ASSETS,
    (answer) => answer.viewMyAssetRequests,
    tab === REQUESTS ? {} : null,
  );
  // Held by the screen and not by the dialog, which is mounted anew each time it opens.
  const types = useAnswer(
    GET_ASSET_TYPES,
    {},
    { keeps: true, title: textKey('error retriving assets types') },
  );
  // Restarts after a refusal as well: the request may have been decided meanwhile, and its card
  // should then lose the button.
  const cancelling = useChange(cancelAssetRequest, {
    after: requests.restart,
    afterRefusal: true,
    title: textKey('error'),
    about: ({ description }) => description,
  });

  // The two lists stand in the same place of the tree, so without their keys React would carry the
  // state of one over into the other. In the dialog the name is put in by a function, because a
  // plain string would have patterns such as '$&' replaced: an asset type called 'A$&B' would come
  // out garbled. A request without a type gives an empty name.
  return (
    <Screen
      header={
        <MainHeader
          title="my assets"
          leftButton={<BackButton />}
          rightButton={
            <HasPrivileges reqireMain={[PRIVILEGES.SUBMIT_ASSET_REQUEST]} allowBP>
              <AddNew label="new asset request" onPress={() => setAsking(true)} />
            </HasPrivileges>
          }
        />
      }
    >
      <Tabs options={tabs} value={tab} onChange={setTab} />
      {tab === ASSIGNED ? (
        <PagedList
          key={ASSIGNED}
          isToRead
          list={assigned}
          renderItem={({ item }) => <AssetsCard {...item} />}
        />
      ) : (
        <PagedList
          key={REQUESTS}
          list={requests}
          renderItem={({ item }) => (
            <AssetRequestCard
              request={item}
              isCancelling={cancelling.isRunning(item)}
              onCancel={() => setUnwanted(item)}
            />
          )}
        />
      )}
      {unwanted && (
        <SwalModal
          isModalVisible
          title={t('cancel {{name}} asset').replace('{{name}}', () => unwanted.assetType?.name ?? '')}
          msg="you won't be able to revert this action"
          submit={() => cancelling.run(unwanted)}
          dismiss={() => setUnwanted(undefined)}
        />
      )}
      {isAsking && (
        <AssetsFormModal types={types} refetch={requests.restart} dismiss={() => setAsking(false)} />
      )}
    </Screen>
  );
}
