import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { announcementsListQuery } from '@/api/documents/workplace-services';
import { useChange } from '@/components/answers/useChange';
import { SwalModal } from '@/components/float/ConfirmDialog';
import { IconField } from '@/components/form/IconField';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { useSent } from '@/components/hooks/useSent';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { openAbove } from '@/components/navigate';
import { AddNew } from '@/components/press/AddNew';
import { GlyphButton } from '@/components/press/GlyphButton';
import { SearchButton } from '@/components/press/SearchButton';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import type { AnnouncementsRoutes, ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { AnnouncementCard } from './AnnouncementCard';
import { changeAnnouncement, type DraftStep } from './changeAnnouncement';

const tabs = [
  { value: 'Drafted', label: textKey('Drafted') },
  { value: 'Published', label: textKey('Published') },
] as const;

const writing = { reqireMain: [PRIVILEGES.ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT], allowBP: true };

const questions = { publish: textKey('Publish Annoucement'), delete: textKey('Delete Annoucement') };

/** What the company announces, and the drafts of those who write it. */
export function AnnouncementsListScreen({
  route: { params },
}: ScreenProps<AnnouncementsRoutes['AnnouncementsListScreen']>) {
  const { t } = useTranslation();
  const isWriter = useAppSelector(({ auth }) => passesGate(auth.userProfile, writing));
  const [status, setStatus] = useState<(typeof tabs)[number]['value']>(isWriter ? 'Drafted' : 'Published');
  const [isSearching, setSearching] = useState(false);
  const [typed, setTyped] = useState('');
  const [title, setTitle] = useState('');
  const [asked, setAsked] = useState<DraftStep | null>(null);
  const announcements = usePagedList(announcementsListQuery, (answer) => answer.announcements, {
    first: 20,
    type: 'Company',
    title,
    status,
  });
  const changing = useChange(changeAnnouncement, {
    after: announcements.restart,
    afterRefusal: true,
    title: 'error',
    about: (draft) => draft.title,
  });

  useSent(params, (sent) => setStatus(sent.status));

  function search(text: string) {
    setTyped(text);
    setTitle(text);
  }
  useInView(
    () => {},
    () => search(''),
  );

  return (
    <Screen
      header={
        <MainHeader
          title="announcements"
          leftButton={
            <SearchButton
              isOpen={isSearching}
              isHolding={isSearching || title !== ''}
              onPress={() => setSearching(!isSearching)}
            />
          }
          rightButton={
            isWriter && (
              <AddNew label="new announcement" onPress={() => openAbove('AnnouncementsFormScreen')} />
            )
          }
        />
      }
    >
      <Tabs options={tabs} value={status} onChange={setStatus} />
      {isSearching && (
        <View style={styles.search}>
          <IconField
            placeholder="Search By Name"
            autoFocus
            returnKeyType="search"
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={() => setTitle(typed)}
            onClear={() => search('')}
            start={<GlyphButton name="search" label="apply" onPress={() => setTitle(typed)} />}
          />
        </View>
      )}
      <PagedList
        list={announcements}
        empty={t('no announcements')}
        renderItem={({ item }) => (
          <AnnouncementCard
            announcement={item}
            isLocked={changing.running}
            isBusy={changing.isRunning({ ...item, step: 'publish' })}
            onStep={(step) => setAsked({ ...item, step })}
          />
        )}
      />
      {asked && (
        <SwalModal
          isModalVisible
          title={questions[asked.step]}
          msg={`${asked.title ?? ''}\n${t("you won't be able to revert this action")}`}
          submit={() => changing.run(asked)}
          dismiss={() => setAsked(null)}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 15, marginBottom: 10 } });
