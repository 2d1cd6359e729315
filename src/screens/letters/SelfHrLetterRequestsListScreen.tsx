import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { successOf } from '@/api/errors';
import { askService } from '@/components/answers/askService';
import { useChange } from '@/components/answers/useChange';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useIsInView } from '@/components/hooks/useInView';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { Glyph } from '@/components/looks/Glyph';
import { BackButton } from '@/components/press/BackButton';
import { Button } from '@/components/press/Buttons';
import { Tabs } from '@/components/press/Tabs';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES } from '@/foundation/privileges';
import { openLink } from '@/platform/links';
import { useAppSelector } from '@/state/hooks';
import { HrLetterRequestItem } from './HrLetterRequestItem';
import { LetterForm, letterWishes } from './LetterForm';
import { exportIssuedLetterPdf, type LetterRequest, myLetterRequests } from './letterDocuments';
import { lettersOf, PENDING } from './requestLetter';

const tabs = [
  { value: PENDING, label: textKey('pending') },
  { value: 'accepted', label: textKey('approved') },
  { value: 'rejected', label: textKey('rejected') },
];

async function addressOfLetter({ id }: LetterRequest) {
  const answer = await askService(exportIssuedLetterPdf, { id: id ?? '' });
  return successOf(answer.exportIssuedLetterPdf).file ?? '';
}

interface LettersProps {
  /** A new request is being written as the screen opens. */
  isAsking?: boolean;
}

/** The letters that the user asked HR for, by how far they came. */
function Letters({ isAsking: wasAsking = false }: LettersProps) {
  const userId = useAppSelector(({ auth }) => auth.userProfile.id ?? '');
  const [status, setStatus] = useState(PENDING);
  const [isAsking, setAsking] = useState(wasAsking);
  const [unopened, setUnopened] = useState<{ id: string | null; address: string }>();
  const isInView = useIsInView();

  useSaved(letterWishes, setStatus);

  const letters = usePagedList(
    myLetterRequests,
    (answer) => answer.myLetterRequests,
    lettersOf(userId, status),
    { keeps: true },
  );
  const fetching = useChange(
    async (letter: LetterRequest) => {
      const address = await addressOfLetter(letter);
      if (!isInView()) return;
      // Browsers open a page only shortly after a press: a letter that took longer waits for another one.
      await openLink(address).catch(() => setUnopened({ id: letter.id, address }));
    },
    { title: 'warning', tellsItself: true },
  );

  return (
    <Screen header={<MainHeader title="hr documents" leftButton={<BackButton />} />}>
      <Tabs options={tabs} value={status} onChange={setStatus} />
      <HasPrivileges reqireMain={[PRIVILEGES.SUBMIT_LETTER_REQUEST]}>
        <Button
          title="new letter request"
          icon={<Glyph name="plus" color="#fff" />}
          onPress={() => setAsking(true)}
          style={styles.add}
        />
      </HasPrivileges>
      <PagedList
        list={letters}
        renderItem={({ item }) => (
          <HrLetterRequestItem
            item={item}
            isFetching={fetching.isRunning(item)}
            unopened={unopened?.id === item.id ? unopened.address : undefined}
            onFetch={() => fetching.run(item)}
          />
        )}
      />
      {isAsking && <LetterForm types={letters} refetch={letters.restart} onCancel={() => setAsking(false)} />}
    </Screen>
  );
}

export const SelfHrLetterRequestsListScreen = () => <Letters />;

/** The same with the form open. */
export const SelfHrLetterRequestsFormScreen = () => <Letters isAsking />;

const styles = StyleSheet.create({ add: { marginHorizontal: 15, marginBottom: 10 } });
