/*
 * Shows the drafts page by page, narrowed to a work group if one is chosen, and deletes a draft
 * after asking. The chosen group goes into listed, which feeds both the paged query and
 * deleteDraft, so a deletion looks for its draft in the same list that the user sees. A press on a
 * card leads through askToDelete to deleting, which restarts the list afterwards. A schedule drawn
 * in the form for new ones can reset the filter.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GET_FIXED_SCHEDULE_DRAFTS } from '@/api/documents/schedules';
import { FetchAgain } from '@/components/answers/FetchAgain';
import { useAnswer } from '@/components/answers/useAnswer';
import { useChange } from '@/components/answers/useChange';
import { useSaved } from '@/components/form/entries';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { PagedList, usePagedList } from '@/components/lists/PagedList';
import { BackButton } from '@/components/press/BackButton';
import { SelectModal } from '@/components/select/SelectModal';
import { withoutGaps } from '@/foundation/withoutGaps';
import { showAlert } from '@/platform/alert';
import { AddScheduleButton } from '../AddScheduleButton';
import { scheduleEntries } from '../new/scheduleEntries';
import { type Draft, DraftCard, startOf } from './DraftCard';
import { deleteDraft } from './deleteDraft';

/** The schedules that are being planned, by work group. */
export function DraftSchedulesList() {
  const { t } = useTranslation();
  // Null while no group is chosen, at first as well as after clearing.
  const [workGroupId, setWorkGroupId] = useState<string | null>(null);
  const listed = { includeWorkGroups: false, workGroupId };
  const drafts = usePagedList(GET_FIXED_SCHEDULE_DRAFTS, (answer) => answer.draftSchedules, listed);
  // Asked apart, the groups stay while the drafts of another one are on their way.
  const groups = useAnswer(GET_FIXED_SCHEDULE_DRAFTS, { includeWorkGroups: true }, { keeps: true });
  // The draft itself is the argument, and isRunning is asked with the same item below, so a card
  // shows its own deletion and not that of another.
  const deleting = useChange((draft: Draft) => deleteDraft(draft, listed), {
    after: drafts.restart,
    title: 'error',
  });
  // The form passes on the work group for which it drew. With "5" chosen, a schedule for "5" keeps
  // the filter, but one for "8" clears it, since the new draft would be missing from the list of
  // "5".
  useSaved(scheduleEntries, (drawnFor) => {
    if (drawnFor !== workGroupId) setWorkGroupId(null);
  });

  function askToDelete(draft: Draft) {
    // Two lines tell which draft is meant, the group's name and the start. A missing name is
    // filtered out, so no blank line comes first.
    const whole = [draft.workGroup?.name, startOf(draft, t)].filter(Boolean).join('\n');
    showAlert(t('Are you sure you want to delete this draft?'), whole, [
      { text: t('Cancel'), style: 'cancel' },
      { text: t('Delete'), style: 'destructive', onPress: () => void deleting.run(draft) },
    ]);
  }

  return (
    <Screen
      header={
        <MainHeader title="fixed drafts" leftButton={<BackButton />} rightButton={<AddScheduleButton />} />
      }
    >
      <View style={styles.filter}>
        {!drafts.error && <FetchAgain of={groups} />}
        <SelectModal
          data={withoutGaps(groups.answer?.workGroups)}
          optionLabel="name"
          optionVal="id"
          placeholder="select work group"
          searchable
          loading={groups.loading}
          value={workGroupId}
          onChange={setWorkGroupId}
          onClear={() => setWorkGroupId(null)}
        />
      </View>
      <PagedList
        list={drafts}
        renderItem={({ item }) => (
          <DraftCard
            draft={item}
            isDeleting={deleting.isRunning(item)}
            isOutdated={drafts.loading === 'first'}
            onDelete={() => askToDelete(item)}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ filter: { marginHorizontal: 15, marginVertical: 10 } });
