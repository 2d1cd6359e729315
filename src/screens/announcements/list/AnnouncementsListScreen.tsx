/*
 * Shows announcements under two tabs, with a search by title, and carries out what a card asks
 * for. The tab and the applied title make up the question to the service. A step from a card is
 * first stored in asked, which opens a dialog; on its submit the matching change runs, and the
 * list starts over afterwards. Drafts saved in the form are followed through announcementEntries,
 * which the form shares with this screen.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { announcementsListQuery } from '@/api/documents/workplace-services';
import { useChange } from '@/components/answers/useChange';
import { SwalModal } from '@/components/float/ConfirmDialog';
import { useIsSaving, useSaved } from '@/components/form/entries';
import { IconField } from '@/components/form/IconField';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { useInView } from '@/components/hooks/useInView';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { openAbove } from '@/components/navigate';
import { AddNew } from '@/components/press/AddNew';
import { GlyphButton } from '@/components/press/GlyphButton';
import { SearchButton } from '@/components/press/SearchButton';
import { Tabs } from '@/components/press/Tabs';
import { textKey } from '@/foundation/i18n';
import { PRIVILEGES, passesGate } from '@/foundation/privileges';
import { useAppSelector } from '@/state/hooks';
import { announcementEntries } from '../form/announcementEntries';
import { announcementsUnder, type Status } from '../wording';
import { AnnouncementCard } from './AnnouncementCard';
import { type Announcement, type Step, takeStep } from './draftSteps';

/**
 * The values go to the service as the status, so they must stay as they are; the labels are what
 * gets translated.
 */
const tabs: { value: Status; label: string }[] = [
  { value: 'Drafted', label: textKey('Drafted') },
  { value: 'Published', label: textKey('Published') },
];

/**
 * The same gate as around the buttons of a card. The two have to change together, or a writer
 * would land on drafts without being able to do anything with them.
 */
const writing = { reqireMain: [PRIVILEGES.ADD_EDIT_DELETE_COMPANY_ANNOUNCEMENT], allowBP: true };

/**
 * Keyed by Step, so that asked.step picks the title of the dialog directly.
 */
const questions = { publish: textKey('Publish Annoucement'), delete: textKey('Delete Annoucement') };

/** What the company announces, and the drafts of those who write it. */
export function AnnouncementsListScreen() {
  const { t } = useTranslation();
  const isWriter = useAppSelector(({ auth }) => passesGate(auth.userProfile, writing));
  // The profile decides the first tab once, on the first render; later changes of it don't move
  // the user to another tab.
  const [status, setStatus] = useState<Status>(isWriter ? 'Drafted' : 'Published');
  const [isSearching, setSearching] = useState(false);
  // What stands in the field. It becomes title, and so reaches the service, on submit or on the
  // apply button, not at each letter.
  const [typed, setTyped] = useState('');
  const [title, setTitle] = useState('');
  // Step and draft are kept together, so the dialog can't name one draft and act on another. Null
  // means that nothing is being asked.
  const [asked, setAsked] = useState<{ step: Step; draft: Announcement } | null>(null);
  const announcements = usePagedList(
    announcementsListQuery,
    (answer) => answer.announcements,
    announcementsUnder(status, title),
  );
  // Shared by both steps. The list restarts after a refusal too, since the draft may by then stand
  // differently from what was shown.
  const following = {
    after: announcements.restart,
    afterRefusal: true,
    title: 'error',
    about: (draft: Announcement) => draft.title,
  };
  // One change for each step, under the names of Step, so that steps[asked.step] finds it. While
  // either runs, all cards are locked, but the spinner shows on the draft concerned.
  const steps = {
    publish: useChange(takeStep('publish'), following),
    delete: useChange(takeStep('delete'), following),
  };
  // Saving goes on outside this screen, in the form; a draft being saved there shows as busy here.
  const isSaving = useIsSaving(announcementEntries);

  // A saved entry brings its Status along, which becomes the open tab: a draft published from the
  // form is shown under 'Published'.
  useSaved(announcementEntries, setStatus);

  // Sets field and question at once. Clearing through setTyped alone would leave the list narrowed
  // by a title that is no longer to be seen.
  function search(text: string) {
    setTyped(text);
    setTitle(text);
  }
  // The first callback has nothing to do; the second drops the search. Whether the field is open
  // stays as it was.
  useInView(
    () => {},
    () => search(''),
  );

  // Closing the search field doesn't undo the search: isHolding keeps the button marked while a
  // title is still applied, for instance 'Party' with the field closed. A draft without a title
  // leaves the first line of the dialog's message empty.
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
            isDraft={status === 'Drafted'}
            isLocked={steps.publish.running || steps.delete.running}
            isBusy={steps.publish.isRunning(item) || steps.delete.isRunning(item) || isSaving(item.id)}
            onStep={(step) => setAsked({ step, draft: item })}
          />
        )}
      />
      {asked && (
        <SwalModal
          isModalVisible
          title={questions[asked.step]}
          msg={`${asked.draft.title ?? ''}\n${t("you won't be able to revert this action")}`}
          submit={() => steps[asked.step].run(asked.draft)}
          dismiss={() => setAsked(null)}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 15, marginBottom: 10 } });
